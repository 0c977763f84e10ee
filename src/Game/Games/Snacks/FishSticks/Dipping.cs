namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>Three fish fingers get their coat of batter, and come onto the plate. The boat slops over, each time more, and the cat has to see to that.</summary>
sealed class Dipping(FishSticksGame game) : Panel<FishSticksGame>(game)
{
    static readonly Picture drop = Interface.OilDrop.Recoloured(Palette.Honey, Palette.Cream);

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, FishSticksGame.Boat, 60, -250, 480);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var plate = new Item(this, Vessels.PlateWhite, 640, -310, 520);
        foreach (var (i, stick) in Game.Sticks.Index()) stick.PutOn(plate, 10 * i - 10, 40 + 52 * i);
        _ = new Thief(this, Game.Guest, plate, Game.Sticks);
        ComeLater(bowl, plate);
        Stand(pipkin: -330, guest: 440);
        await bowl.Enter();
        Alongside(Fetch(-560, -310, scale: 0.75f));
        await plate.Enter();
        var (places, dipped) = (new Places(Dish, FishSticksGame.Places), 0);
        await Each(Game.Sticks.Reverse(), left => OneOf(left.Take(1)).DroppedOn(bowl).Saying(Voices.DipIt), async stick =>
        {
            await stick.DipInto(bowl, Mains.FishFingerBreaded, drop);
            bowl.Wobble(4 * ++dipped);
            Alongside(InARow(Enumerable.Range(0, dipped), 0.15f, _ => Game.Guest.Swallow(new Image(bowl, drop, 60, 130, 58) { LetsPressesThrough = true })));
            await places.Lay(stick);
        });
        Leave(bowl, plate);
        Dish.SlideTo(x: 0);
        await Next();
    }
}
