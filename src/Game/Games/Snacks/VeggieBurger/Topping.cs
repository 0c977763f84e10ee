namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Six slices are pulled out of four flower pots, in the child's own order.</summary>
sealed class Topping(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    const float Wide = 130;
    static readonly Spray crumbs = Plant.Clods with { Width = (36, 18), Speed = (200, 500) };
    static readonly (Picture Slice, int Count, Picture Layer, float Thick, float X, float Y)[] kinds =
    [
        (Vegetables.TomatoSlice, 2, Mains.LayerTomato, 0.09f, -760, -110), (Vegetables.OnionSlice, 2, Mains.LayerOnion, 0.07f, -560, -290),
        (Vegetables.CucumberSlice, 1, Mains.LayerCucumber, 0.08f, 760, -110), (Vegetables.CapsicumYellowSlice, 1, Mains.LayerPepper, 0.08f, 560, -290),
    ];

    protected override async Task Steps()
    {
        Dictionary<Rooted, (Picture Layer, float Thick)> slices = [];
        Vessel[] bowls = [.. kinds.Select(kind => new Vessel(this, VeggieBurgerGame.FlowerPot, kind.X, kind.Y, 310))];
        foreach (var (bowl, kind) in bowls.Zip(kinds))
            for (var i = 0; i < kind.Count; i++)
            {
                var slice = new Rooted(bowl.Inside, 80 * i - 40 * (kind.Count - 1), 74, Wide, -Wide / 2, new(bowl.Inside, crumbs, 0, 30, order: 9), i);
                _ = new Image(slice.Body, kind.Slice, width: Wide) { Turn = 12 - 24 * i };
                slices.Add(slice, (kind.Layer, kind.Thick));
            }
        ComeLater(bowls);
        Serve(0, -330);
        await Enter(bowls);
        await Each(slices.Keys, left => OneOf(left).DroppedOn(Game.Burger).Saying(Voices.DecorateIt),
            slice =>
            {
                slice.ComeOut();
                if (slices[slice].Layer == Mains.LayerOnion && !Game.Snail.HasTyre) Alongside(Game.Snail.GetTyre(slice.Place));
                return Game.Burger.LayAs(slices[slice].Layer, slice, slices[slice].Thick);
            });
        Leave(bowls);
        await Next();
    }

    protected internal override void TidyUp() => Game.Snail.Mount();
}
