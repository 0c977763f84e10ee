namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Two pieces of chicken get their coat of sauce.</summary>
sealed class Dipping(ChickenProsciuttoGame game) : Panel<ChickenProsciuttoGame>(game)
{
    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.BowlRed, -60, -250, 460);
        bowl.Holds(Palette.Orange).Stand();
        var raw = new Item(this, Vessels.PlateWhite, 560, -320, 560);
        var sauced = new Item(this, Vessels.PlatePink, -620, -320, 540);
        foreach (var (i, piece) in Game.Chicken.Index()) piece.PutOn(raw, 40 * i - 20, 55 + 60 * i);
        ComeLater(bowl, raw, sauced);
        Stand(pipkin: -330, guest: 250);
        await Enter(bowl, sauced, raw);
        await Each(Game.Chicken.Reverse(), left => OneOf(left.Take(1)).DroppedOn(bowl).Saying(Voices.DipIt), async piece =>
        {
            await piece.DipInto(bowl, Mains.ChickenBreastMarinated, Interface.OilDrop.Recoloured(Palette.Honey, Palette.Orange));
            await (piece == Game.Chicken[1] ? piece.JumpOnto(sauced, -20, 55) : piece.JumpOnto(sauced, 30, 115));
        });
        await Leave(bowl, raw);
        await sauced.SlideTo(0);
        Cheer(sauced);
        await Next();
    }
}
