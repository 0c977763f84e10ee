namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Five pieces of meat for a hungry elephant of tin, on which Pipkin rides. With each of them a lion comes nearer, and his mane gets larger.</summary>
sealed class Grinding(KebabBurgerGame game) : Panel<KebabBurgerGame>(game)
{
    /// <summary>There is more tent than ring.</summary>
    protected internal override View View => new(-250, new(1.4f), 1);

    protected override async Task Steps()
    {
        var bowl = new Vessel(this, Ware.SmallBowlCoral, -590, -365, 410, order: 3);
        var mince = bowl.Heap(Mains.MincedMeat, 0.95f);
        var grinder = new Grinder(this, -130, -10, bowl, mince);
        var plate = new Item(this, Vessels.PlateYellow, 500, -340, 560);
        Item[] meat = [.. new (float X, float Y)[] { (-85, 95), (90, 95), (-150, 45), (5, 35), (160, 45) }
            .Select(place => new Item(plate, Pictures.MeatSlice, place.X, place.Y, 215, order: 2))];
        ComeLater(grinder, bowl, plate);
        Alongside(Game.Pipkin.GetOn(grinder, new(235, 330), 0.62f, order: -4));
        (Game.Guest.IsVisible, Game.Guest.Position) = (true, Game.Guest.Position with { X = 740 });
        var mane = Passing(Game.Mane(Palette.Orange));
        await Enter(grinder, bowl);
        await plate.Enter();
        await grinder.TurnedOn();
        await Each(meat, left => OneOf(left).DroppedOn(grinder).Saying(Voices.Meat).Quietly(left.Count < meat.Length), async piece =>
        {
            Game.Guest.SlideTo(Game.Guest.Rest.X - 46);
            await grinder.Grind(piece);
            mane.ScaleTo(mane.Scale.X + 0.12f, 0.5f, ease: Ease.Back);         // such ears are a fan
        });
        grinder.Fly(Game.Pipkin);
        Alongside(Game.Guest.Swallow(new Image(this, Mains.Meatball, -590, -250, 120)));
        plate.Leave();
        await grinder.TurnedOff();
        await Next(bowl);
    }

    protected internal override void TidyUp() => Game.Pipkin.ComeBack(Game, -640);
}
