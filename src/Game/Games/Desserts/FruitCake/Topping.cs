namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Each friend brings something in a teacup: cones, cream, sprinkles, and waffles with fruit on them. One after the other waltzes up to the cake.</summary>
sealed class Topping : Panel
{
    static readonly Drawing[] fruit = [Sweets.Strawberry, Sweets.Cherry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.OrangeSlice];
    static readonly Vector2[] places = [new(505, -70), new(672, -120), new(825, -195)];
    readonly Turntable floor;
    readonly FullCup[] cups;
    readonly WishingStar star;

    public Topping(FruitCakeGame game) : base(game)
    {
        const float plate = 75;
        floor = new(this, 1780) { Position = new(0, -285) };
        var waffles = new Garnish(Dish, 112, (-172, 258), (172, 258), (-90, 224), (90, 224), (0, 212)) { Lowest = plate, ComesTogether = true };
        var cones = new Garnish(Dish, 200, (-88, 625), (88, 625), (0, 612)) { ComesTogether = true, Stands = OnItsTier };
        var cream = new Garnish(Dish, 112, (-186, 352), (186, 352), (-105, 328), (105, 328)) { Lowest = plate, ComesTogether = true };
        Layer[] sprinkles = [new(Dish, 0, 430, 300, order: Layers.Surface), new(Dish, 0, 232, 418, order: 300)];
        cups = [new(this, Faces.Piglet, Palette.Sky, [Filled(Sweets.ConeWaffle, Sweets.IceCreamScoopStrawberry), Filled(Sweets.ConePlain, Sweets.IceCreamScoopMint),
            Filled(Sweets.ConeChocolate, Sweets.IceCreamScoopVanilla)], cones.Lay),
            new(this, Faces.Frog, Palette.Pink, [Sweets.CreamSwirlPink, Sweets.CreamSwirlWhite, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlYellow], cream.Lay),
            new(this, Faces.Panda, Palette.Plum, [.. fruit.Select(With)], waffles.Lay),
            new(this, Faces.Giraffe, Palette.Coral, SprinkleColours.Of(Sweets.SprinklesHeap), Strew)];
        for (var i = 1; i < cups.Length; i++) cups[i].Far = places[i - 1];
        cups[0].Far = new(-1300, -200);
        star = new(this);

        async Task Strew(TrayChoice heap)
        {
            var isLow = heap.Dropped is { } place && Dish.ToLocal(place).Y < 340;
            (await heap.FlyTo(Dish, new(0, isLow ? 380 : 600), 150)).Remove();
            sprinkles[isLow ? 1 : 0].Wear(SprinkleColours.Of(Sweets.CakeSprinkles)[heap.Index]);
        }
    }

    /// <summary>Ice cream would slide down the side of the cake: it stands on the tier, or the plate, over which it was let go.</summary>
    static Vector2 OnItsTier(Vector2 place)
    {
        var (wide, high) = place.Y switch { > 500 => (110, 612), > 280 => (175, 375), _ => (250, 150) };
        var x = Math.Clamp(place.X, -wide, wide);
        return new(x, high + 13 * MathF.Pow(x / 88, 2));             // what stands at the side stands further back
    }

    static Picture Filled(Drawing cone, Drawing scoop) => new Collage($"{cone.Name} with {scoop.Name}", new(400, 680), (cone, 0, -120, 360), (scoop, 0, 150, 350));

    static Picture With(Drawing fruit) =>
        new Collage($"waffle with {fruit.Name}", Sweets.Waffle.Size, (Sweets.Waffle, 0, 0, Sweets.Waffle.Size.X), (fruit, 0, 10, 0.86f * Sweets.Waffle.Size.X),
            (Sweets.Raspberry, 0, -0.3f * Sweets.Waffle.Size.Y, 0.42f * Sweets.Waffle.Size.X));

    FullCup? Near => Array.Find(cups, static cup => cup.IsNear);
    IEnumerable<FullCup> Waiting => cups.Where(static cup => !cup.IsNear).OrderBy(static cup => cup.IsUsed);

    protected override async Task Steps()
    {
        Serve(150, -250, scale: 0.92f);
        Alongside(Call(cups[0]));
        // Who has taken something is shown who else has come.
        Allow(OneOf(Waiting.Where(cup => !cup.IsUsed && Near is { IsUsed: true })).Pressed().Saying(Voices.ChooseOne), cup => Alongside(Call(cup)));
        Allow(OneOf(Waiting).Pressed().TakesBack(), cup => Alongside(Call(cup)));
        Allow(star.Pressed().TakesBack(), () => Alongside(Call(Waiting.First())));
        Alongside(ComeInTurn());
        await star.Fills(cups.Length, () => cups.Count(static cup => cup.IsUsed));
        await Next(withCamera: true);
        foreach (var cup in cups) cup.Go(cup.Far);                   // whoever is still on the way has come too late
    }

    protected override void Advance(float seconds)
    {
        if (Array.Exists(cups, static cup => cup.IsRiding)) floor.Angle += 90 * seconds;
    }

    /// <summary>Who has enough cones finds the next friend beside the cake.</summary>
    async Task ComeInTurn()
    {
        while (Waiting.First() is { IsUsed: false } next)
        {
            await Until(() => Near!.HasServed || next.IsNear);
            if (!next.IsNear) await Call(next);
        }
    }

    async Task Call(FullCup cup)
    {
        Near?.Go(cup.Far);
        await cup.Come();
    }
}
