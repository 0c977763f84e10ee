namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Cream on top, then sauce, a wafer and a fruit. With everything that lands the tower leans again.</summary>
sealed class Topping(IceCreamGame game) : Panel<IceCreamGame>(game)
{
    static readonly Picture sprinkled = new Collage("sprinkled sauce", Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, Palette.Sky), Sweets.IceCreamSprinkles);

    protected override async Task Steps()
    {
        var tower = Game.Tower;
        var creams = new Tray(this, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate,
            Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Sky), Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Lettuce)], CableCar.For(5)) { Goal = tower };
        var tabs = new Tabs(this, CableCar.Bells) { Goal = tower };
        var sauces = Add(Cover, Sweets.IceCreamSauceChocolate, Sweets.IceCreamSauceCaramel, Sweets.IceCreamSauceStrawberry, sprinkled);
        var wafers = Add(choice => Lay(choice, tower.Wafer), Sweets.WaferRoll, Sweets.WaferStick, Sweets.CandyCane, Sweets.PaperUmbrellaTeal);
        var fruits = Add(choice => Lay(choice, tower.Fruit), Sweets.Cherry, Sweets.Strawberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.CandyStarYellow);
        tower.PutOn(this, 0, -100);
        tower.Scale = new(0.8f);
        Stand(pipkin: -650, guest: 630);
        await using (await creams.TryOn(cream => Lay(cream, tower.Cream), Voices.Cream)) await Next();
        await tabs.Decorate(3, () => fruits.IsUsed ? 3 : new[] { sauces, wafers }.Count(static kind => kind.IsUsed));       // a fruit is the last thing on every ice cream
        await Next(withCamera: true);

        Tab Add(Func<TrayChoice, Task> serve, params Picture[] choices) => tabs.Add(choices[0], choices, serve);
    }

    async Task Lay(TrayChoice choice, Layer layer)
    {
        await choice.FlyTo(layer);
        Game.Tower.Push(0.35f);
    }

    Task Cover(TrayChoice sauce) => InARow(Game.Tower.Sauces, 0.2f, layer => Lay(sauce, layer));
}
