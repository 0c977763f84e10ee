namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Two pieces of chicken get their coat of sauce.</summary>
sealed class Dipping : Panel<ChickenProsciuttoGame>
{
    readonly Vessel Bowl;
    readonly Item Raw, Sauced;

    public Dipping(ChickenProsciuttoGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlRed, -60, -250, 460);
        Bowl.Holds(Palette.Orange).Stand();
        Raw = new(this, Vessels.PlateWhite, 560, -320, 560);
        Sauced = new(this, Vessels.PlatePink, -620, -320, 540);
        foreach (var (i, piece) in game.Chicken.Index()) piece.PutOn(Raw, 40 * i - 20, 55 + 60 * i);
        ComeLater(Bowl, Raw, Sauced);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -330, guest: 250);
        await Enter(Bowl, Sauced, Raw);
        await Each(Game.Chicken.Reverse(), left => OneOf(left.Take(1)).DroppedOn(Bowl).Saying(Voices.DipIt), async piece =>
        {
            await piece.DipInto(Bowl, Mains.ChickenBreastMarinated, Interface.OilDrop.Recoloured(Palette.Honey, Palette.Orange));
            await (piece == Game.Chicken[1] ? piece.JumpOnto(Sauced, -20, 55) : piece.JumpOnto(Sauced, 30, 115));
        });
        await Leave(Bowl, Raw);
        await Sauced.SlideTo(0);
        Cheer(Sauced);
        await Next();
    }
}
