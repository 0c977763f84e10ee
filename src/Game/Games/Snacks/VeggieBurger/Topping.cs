namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Six slices out of four bowls, in the child's own order.</summary>
sealed class Topping(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    static readonly (Picture Slice, int Count, Picture Layer, float Thick, float X, float Y)[] kinds =
    [
        (Vegetables.TomatoSlice, 2, Mains.LayerTomato, 0.09f, -760, -110), (Vegetables.OnionSlice, 2, Mains.LayerOnion, 0.07f, -560, -290),
        (Vegetables.CucumberSlice, 1, Mains.LayerCucumber, 0.08f, 760, -110), (Vegetables.CapsicumYellowSlice, 1, Mains.LayerPepper, 0.08f, 560, -290),
    ];

    protected override async Task Steps()
    {
        Dictionary<Image, (Picture Layer, float Thick)> slices = [];
        Vessel[] bowls = [.. kinds.Select(kind => new Vessel(this, VeggieBurgerGame.FlowerPot, kind.X, kind.Y, 310))];
        foreach (var (bowl, kind) in bowls.Zip(kinds))
            for (var i = 0; i < kind.Count; i++)
                slices.Add(new(bowl.Inside, kind.Slice, 80 * i - 40 * (kind.Count - 1), 74, 130, order: i) { Turn = 12 - 24 * i }, (kind.Layer, kind.Thick));
        ComeLater(bowls);
        Serve(0, -330);
        await Enter(bowls);
        await Each(slices.Keys, left => OneOf(left).DroppedOn(Game.Burger).Saying(Voices.DecorateIt),
            slice =>
            {
                if (slice.Picture == Vegetables.OnionSlice && !Game.Snail.HasTyre) Alongside(Game.Snail.GetTyre(slice.Place));
                return Game.Burger.LayAs(slices[slice].Layer, slice, slices[slice].Thick);
            });
        Leave(bowls);
        await Next();
    }
}
