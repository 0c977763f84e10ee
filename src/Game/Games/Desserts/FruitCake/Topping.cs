namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Cones, cream, sprinkles, and waffles with fruit on them. Whoever rides past looks at them longingly.</summary>
sealed class Topping : Panel
{
    static readonly Drawing[] fruit = [Sweets.Strawberry, Sweets.Cherry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.OrangeSlice];
    readonly Carousel Carousel;
    readonly Tabs Tabs;

    public Topping(FruitCakeGame game) : base(game)
    {
        const float plate = 75;
        Carousel = new(this, 0, -310, width: 1060);                  // it goes round beside the camera
        var waffles = new Garnish(Dish, 112, (-172, 258), (172, 258), (-90, 224), (90, 224), (0, 212)) { Lowest = plate, ComesTogether = true };
        var cones = new Garnish(Dish, 130, (0, 560), (-75, 540), (75, 540)) { Lowest = plate, ComesTogether = true };
        var cream = new Garnish(Dish, 112, (-186, 352), (186, 352), (-105, 328), (105, 328)) { Lowest = plate, ComesTogether = true };
        var sprinkles = new Layer(Dish, 0, 430, 300, order: 900);
        Tabs = new(this, size: 110);
        Tabs.Add(Sweets.ConeWaffle, [Sweets.ConeWaffle, Sweets.ConePlain, Sweets.ConeChocolate], cones.Lay);
        Tabs.Add(Sweets.CreamSwirlPink, [Sweets.CreamSwirlPink, Sweets.CreamSwirlWhite, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlYellow], cream.Lay);
        Tabs.Add(Sweets.Waffle, [.. fruit.Select(With)], waffles.Lay);
        Tabs.Add(Sweets.SprinklesHeap, SprinkleColours.Of(Sweets.SprinklesHeap), Strew);

        async Task Strew(TrayChoice heap)
        {
            (await heap.FlyTo(Dish, new(0, 600), 150)).Remove();
            sprinkles.Wear(SprinkleColours.Of(Sweets.CakeSprinkles)[heap.Index]);
        }
    }

    static Picture With(Drawing fruit) =>
        new Collage($"waffle with {fruit.Name}", Sweets.Waffle.Size, (Sweets.Waffle, 0, 0, Sweets.Waffle.Size.X), (fruit, 0, 10, 0.62f * Sweets.Waffle.Size.X));

    protected override async Task Steps()
    {
        Serve(0, -250, scale: 0.92f);
        Carousel.Pace = 1.5f;
        await Tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await Tabs.Hide();
    }
}
