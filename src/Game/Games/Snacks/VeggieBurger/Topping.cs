namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Butterflies carry six petals off, which are slices. The child holds the burger under one after the other, and down it comes.</summary>
sealed class Topping(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    static readonly Vector2 table = new(0, -330);
    static readonly (Picture Slice, Picture Layer, float Thick, Vector2 Pot, Vector2[] Sky)[] kinds =
    [
        (Vegetables.TomatoSlice, Mains.LayerTomato, 0.09f, new(-800, -330), [new(-300, 150), new(-250, 350)]),
        (Vegetables.OnionSlice, Mains.LayerOnion, 0.11f, new(-500, -310), [new(-30, 200), new(10, 375)]),
        (Vegetables.CucumberSlice, Mains.LayerCucumber, 0.08f, new(800, -330), [new(270, 345)]),
        (Vegetables.CapsicumYellowSlice, Mains.LayerPepper, 0.08f, new(500, -310), [new(235, 160)]),
    ];
    bool isCatching;

    /// <summary>There is more sky than garden.</summary>
    protected internal override View View => new(-190, new(1.35f), 0.75f);

    protected override async Task Steps()
    {
        Dictionary<Airborne, (Picture Layer, float Thick)> slices = [];
        Vessel[] pots = [.. kinds.Select(kind => new Vessel(this, VeggieBurgerGame.FlowerPot, kind.Pot.X, kind.Pot.Y, 310))];
        foreach (var (pot, kind) in pots.Zip(kinds))
        {
            _ = new Flower(pot, Flower.Of(kind.Slice));
            foreach (var place in kind.Sky) slices.Add(new(this, pot, kind.Slice, Game.Burger, place), (kind.Layer, kind.Thick));
        }
        ComeLater(pots);
        Game.Frog.Position = new(835, 30);           // the fence is lower, too
        Stand(pipkin: -620, guest: 580);             // nothing flutters before a face
        Serve(table.X, table.Y);
        await Enter(pots);
        await InARow(slices.Keys, 0.06f, static slice => slice.TakeOff());
        Leave(pots);
        isCatching = true;
        // Where the burger is under one of them, that is meant.
        await Each(slices.Keys, left => Dish.DroppedOn(OneOf(left.Where(slice => slice.IsOverBurger || !left.Any(static other => other.IsOverBurger))))
            .Saying(Voices.DecorateIt).ShownAtOnce(), slice =>
            {
                var (layer, thick) = slices[slice];
                if (layer == Mains.LayerOnion && !Game.Snail.HasTyre) Alongside(Game.Snail.GetTyre(slice.Place));
                return Game.Burger.LayAs(layer, slice, thick);
            });
        await Next();
    }

    protected internal override void TidyUp()
    {
        isCatching = false;
        Game.Frog.Position = VeggieBurgerGame.AtFence;
        Game.Snail.Mount();
    }

    // What nobody holds up stands on the table, and whoever holds it up sees all of it.
    protected override void Advance(float seconds)
    {
        if (isCatching) Dish.Position = Vector2.Min(Dish.Position, new(float.MaxValue, 440 - Game.Burger.High));
        if (isCatching && !Game.Loop.Pointer.IsDown) Dish.Position = Vector2.Lerp(Dish.Position, table, Ease.Follow(8 * seconds));
    }
}
