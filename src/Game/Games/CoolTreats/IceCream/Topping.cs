namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Cream on top, then sauce, a wafer and a fruit. With everything that lands the tower leans again.</summary>
sealed class Topping : Panel
{
    static readonly Picture sprinkled = new Collage("sprinkled sauce", Sweets.IceCreamSauceStrawberry.Recoloured(Palette.Berry, Palette.Sky), Sweets.IceCreamSprinkles);
    readonly Tower Tower;
    readonly Tray Creams;
    readonly Tabs Tabs;
    readonly Tab Sauces, Wafers, Fruits;

    public Topping(IceCreamGame game) : base(game)
    {
        Tower = game.Tower;
        Creams = new(this, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate,
            Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Sky), Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Lettuce)], CableCar.For(5)) { Goal = Tower };
        Tabs = new(this, CableCar.Bells) { Goal = Tower };
        Sauces = Tabs.Add(Sweets.IceCreamSauceChocolate, [Sweets.IceCreamSauceChocolate, Sweets.IceCreamSauceCaramel, Sweets.IceCreamSauceStrawberry, sprinkled], Cover);
        Wafers = Tabs.Add(Sweets.WaferRoll, [Sweets.WaferRoll, Sweets.WaferStick, Sweets.CandyCane, Sweets.PaperUmbrellaTeal], choice => Lay(choice, Tower.Wafer));
        Fruits = Tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Strawberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.CandyStarYellow], choice => Lay(choice, Tower.Fruit));
    }

    protected override async Task Steps()
    {
        Tower.PutOn(this, 0, -100);
        Tower.Scale = new(0.8f);
        Stand(pipkin: -650, guest: 630);
        await using (await Creams.TryOn(cream => Lay(cream, Tower.Cream), Voices.Cream)) await Next();
        await Tabs.Decorate(3, () => Fruits.IsUsed ? 3 : new[] { Sauces, Wafers }.Count(static kind => kind.IsUsed));       // a fruit is the last thing on every ice cream
        await Next(withCamera: true);
    }

    async Task Lay(TrayChoice choice, Layer layer)
    {
        await choice.FlyTo(layer);
        Tower.Push(0.35f);
    }

    async Task Cover(TrayChoice sauce)
    {
        foreach (var layer in Tower.Sauces)
        {
            Alongside(Lay(sauce, layer));
            await After(0.2f);
        }
    }
}
