namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Creams, wafers, sprinkles and fruit. Whoever rides past looks at them longingly.</summary>
sealed class Topping : Panel
{
    readonly Carousel Carousel;
    readonly Tabs Tabs;

    public Topping(FruitCakeGame game) : base(game, Backgrounds.Celebration)
    {
        const float plate = 75;
        Carousel = new(this, 0, -325);
        var fruit = new Garnish(Dish, 108, (-165, 292), (165, 292), (-85, 258), (85, 258), (0, 246)) { Lowest = plate };
        var cones = new Garnish(Dish, 130, (0, 560), (-75, 540), (75, 540)) { Lowest = plate };
        var cream = new Garnish(Dish, 112, (-186, 345), (186, 345), (-100, 325), (100, 325)) { Lowest = plate };
        var sprinkles = new Layer(Dish, 0, 430, 300, order: 900);
        Tabs = new(this, size: 110);
        Tabs.Add(Sweets.ConeWaffle, [Sweets.ConeWaffle, Sweets.ConePlain, Sweets.ConeChocolate, Sweets.WaferRoll], cones.Lay);
        Tabs.Add(Sweets.CreamSwirlPink, [Sweets.CreamSwirlPink, Sweets.CreamSwirlWhite, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlYellow], cream.Lay);
        Tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Cherry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.OrangeSlice], fruit.Lay);
        Tabs.Add(Sweets.SprinklesHeap, [Sweets.CakeSprinkles, Sweets.CakeSugar], choice => choice.FlyTo(sprinkles));
    }

    protected override async Task Steps()
    {
        Serve(0, -280, scale: 0.8f);
        Carousel.Turns = true;
        await Tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await Tabs.Hide();
    }
}
