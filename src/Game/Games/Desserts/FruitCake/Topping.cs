namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Creams, wafers, sprinkles and fruit. Whoever rides past looks at them longingly.</summary>
sealed class Topping : Panel
{
    readonly Carousel Carousel;
    readonly Tabs Tabs;

    public Topping(FruitCakeGame game) : base(game, Backgrounds.Celebration)
    {
        Carousel = new(this, 0, -325);
        var fruit = new Places(Dish, (-165, 292), (165, 292), (-85, 258), (85, 258), (0, 246));
        var cones = new Places(Dish, (0, 560), (-75, 540), (75, 540));
        var cream = new Places(Dish, (-186, 345), (186, 345), (-100, 325), (100, 325));
        var sprinkles = new Layer(Dish, 0, 430, 300, order: 900);
        Tabs = new(this, size: 110);
        Tabs.Add(Sweets.ConeWaffle, [Sweets.ConeWaffle, Sweets.ConePlain, Sweets.ConeChocolate, Sweets.WaferRoll], choice => choice.FlyTo(cones, 130, order: 950));
        Tabs.Add(Sweets.CreamSwirlPink, [Sweets.CreamSwirlPink, Sweets.CreamSwirlWhite, Sweets.CreamSwirlChocolate, Sweets.CreamSwirlYellow], choice => choice.FlyTo(cream, 112, order: 940));
        Tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Cherry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.OrangeSlice], choice => choice.FlyTo(fruit, 108, order: 945));
        Tabs.Add(Sweets.SprinklesHeap, [Sweets.CakeSprinkles, Sweets.CakeSugar], choice => choice.FlyTo(sprinkles));
    }

    protected override async Task Steps()
    {
        Serve(0, -298, scale: 0.9f);
        Carousel.Turns = true;
        await Tabs.Decorate(kinds: 2);
        await Next(withCamera: true);
        await Tabs.Hide();
    }
}
