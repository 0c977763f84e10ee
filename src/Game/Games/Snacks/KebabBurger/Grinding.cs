namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Five pieces of meat for a hungry machine. With each of them somebody else comes nearer, and has the last.</summary>
sealed class Grinding(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.BowlTeal, -330, -306, 400, order: 3);
        var mince = bowl.Heap(Mains.MincedMeat, 0.95f);
        var grinder = new Grinder(this, -100, -80, mince);
        var plate = new Item(this, Vessels.PlateYellow, 500, -340, 560);
        Item[] meat = [.. new (float X, float Y)[] { (-85, 95), (90, 95), (-150, 45), (5, 35), (160, 45) }
            .Select(place => new Item(plate, Mains.MeatBlock, place.X, place.Y, 210, order: 2))];
        foreach (var (i, piece) in meat.Index())     // what tastes good in it lies on it, and goes in with it
        {
            var flat = new Thing(piece, 0, 34, order: 1) { Scale = new(1, 0.5f) };
            var (herb, width, turn) = i % 2 == 0 ? (Vegetables.BasilLeaf, 95, 65) : (Vegetables.OnionSlice, 110, 0);
            _ = new Image(flat, herb, width: width) { Turn = turn, LetsPressesThrough = true };
        }
        ComeLater(grinder, bowl, plate);
        Stand(pipkin: -640);
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, Game.Guest.Position with { X = 730 });
        await Enter(grinder, bowl);
        await plate.Enter();
        await grinder.TurnedOn();
        await Each(meat, left => OneOf(left).DroppedOn(grinder).Saying(Voices.Meat).Quietly(left.Count < meat.Length), async piece =>
        {
            Game.Guest.SlideTo(Game.Guest.Rest.X - 46);
            await grinder.Grind(piece);
        });
        Alongside(Game.Guest.Swallow(new Image(this, Mains.Meatball, -330, -190, 120)));
        plate.Leave();
        await grinder.TurnedOff();
        await Next(bowl);
    }
}
