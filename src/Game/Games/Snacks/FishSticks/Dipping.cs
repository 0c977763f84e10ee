namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Three fish fingers get their coat of batter, and come onto the plate.</summary>
sealed class Dipping : Panel<FishSticksGame>
{
    static readonly Picture drop = Interface.OilDrop.Recoloured(Palette.Honey, Palette.Cream);
    readonly Vessel Bowl;
    readonly Item Plate;

    public Dipping(FishSticksGame game) : base(game)
    {
        Bowl = new(this, FishSticksGame.Boat, 60, -250, 480);
        Bowl.Holds(Vessels.BowlFillBatter).Stand();
        Plate = new(this, Vessels.PlateWhite, 640, -310, 520);
        for (var i = 0; i < Game.Sticks.Length; i++) Game.Sticks[i].PutOn(Plate, 10 * i - 10, 40 + 52 * i);
        _ = new Thief(this, game.Guest, Plate, Game.Sticks);
        ComeLater(Bowl, Plate);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -330, guest: 440);
        await Bowl.Enter();
        Alongside(Fetch(-560, -310, scale: 0.75f));
        await Plate.Enter();
        var places = new Places(Dish, FishSticksGame.Places);
        await Each(Game.Sticks.Reverse(), left => OneOf(left.Take(1)).DroppedOn(Bowl).Saying(Voices.DipIt), async stick =>
        {
            await stick.DipInto(Bowl, Mains.FishFingerBreaded, drop);
            await places.Lay(stick);
        });
        Leave(Bowl, Plate);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
