namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>The burger stands on a beanstalk, and slices have taken root beside it. Each that the child picks lets both grow: the burger by a layer, the stalk by a leaf.</summary>
sealed class Topping(VeggieBurgerGame game) : Panel<VeggieBurgerGame>(game)
{
    const float Low = -215, Leaf = 46;               // where the burger stands at first, and how much higher each slice lifts it
    static readonly (Picture Slice, Picture Layer, float Thick, float X, int Count)[] kinds =
    [
        (Vegetables.TomatoSlice, Mains.LayerTomato, 0.09f, -835, 2), (Vegetables.OnionSlice, Mains.LayerOnion, 0.11f, -600, 2),
        (Vegetables.CucumberSlice, Mains.LayerCucumber, 0.08f, 600, 1), (Vegetables.CapsicumYellowSlice, Mains.LayerPepper, 0.08f, 835, 1),
    ];

    Image? stalk;

    /// <summary>There is more sky than garden.</summary>
    protected internal override View View => new(-230, new(1.35f), 0.95f);

    protected override async Task Steps()
    {
        var pot = new Vessel(this, VeggieBurgerGame.FlowerPot, 0, -385, 430);
        pot.Heap(Pantry.CocoaHeap, 0.95f).Stand();
        const float sky = 1200;                      // none of it is seen below the earth
        stalk = new(new Crop(pot.Inside, 0, pot.Middle.Y - 10 + sky / 2, 800, sky, order: Layers.Surface), Pictures.Beanstalk, width: 400);
        var can = new Item(this, Pictures.WateringCan, -335, -300, 270, order: 6);
        var shower = new Particles(can, Sprays.Falling(Interface.WaterDrop) with { Width = (30, 18), Area = new(35, 10), Rate = 50 }, 105, 60, order: -1);
        can.WhenTouched = () => Alongside(Water());
        Dictionary<Image, (Vessel Bed, Picture Layer, float Thick)> slices = [];
        foreach (var (slice, layer, thick, x, count) in kinds)
        {
            var bed = new Vessel(this, VeggieBurgerGame.FlowerPot, x, -390, 228);
            bed.Heap(Pantry.CocoaHeap, 0.95f).Stand();
            for (var i = 0; i < count; i++)
            {
                var aside = 36 * (2 * i + 1 - count);
                slices.Add(new(bed.Inside, slice, aside, bed.Middle.Y + 48, 135, Layers.Surface + i) { Turn = -aside / 4f }, (bed, layer, thick));
            }
        }
        Vessel[] beds = [.. slices.Values.Select(static slice => slice.Bed).Distinct()];
        ComeLater([pot, can, .. beds]);
        Game.Frog.Position = new(835, 20);           // the fence is lower, too
        Stand(pipkin: -740, guest: 560);
        Serve(0, Low);
        await Enter([pot, can, .. beds]);
        var grown = 0;
        await Each(slices.Keys, left => Any([OneOf(left).DroppedOn(Game.Burger), .. left.Select(slice => slices[slice].Bed.PressedFor(() => slice).TakesBack())])
            .Saying(Voices.DecorateIt).Quietly(left.Count < slices.Count), slice =>
            {
                var (_, layer, thick) = slices[slice];
                Alongside(Water());
                Play(Effects.Whistle, speed: 0.8f + 0.1f * grown);
                Alongside(Dish.MoveTo(0, Low + ++grown * Leaf, 0.45f, ease: Ease.Back).Yields());
                if (layer == Mains.LayerOnion && !Game.Snail.HasTyre) Alongside(Game.Snail.GetTyre(slice.Place));
                foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Glance(Game.Burger.ToScene(0, Game.Burger.High));
                return Game.Burger.LayAs(layer, slice, thick);
            });
        Leave([can, .. beds]);
        await Next();

        async Task Water()
        {
            Play(Effects.PourWater);
            can.TurnTo(-28, 0.15f);
            shower.Burst(24);
            await After(0.35f);
            can.TurnTo(0, 0.25f);
        }
    }

    // It carries the burger, wherever that is.
    protected override void Advance(float seconds) => stalk?.Position = stalk.Parent!.ToLocal(Dish.Place) - new Vector2(0, stalk.Height / 2 + 10);

    protected internal override void TidyUp()
    {
        Game.Frog.Position = VeggieBurgerGame.AtFence;
        Game.Snail.Mount();
    }
}
