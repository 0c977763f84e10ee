namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>Cream on top, then sauce, a wafer and a fruit. With everything that lands the tower leans again.</summary>
sealed class Topping : Panel
{
    readonly Tower Tower;
    readonly Tray Creams;
    readonly Tabs Tabs;
    readonly Tab Fruits;

    public Topping(IceCreamGame game) : base(game)
    {
        Tower = game.Tower;
        Creams = new(this, [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlChocolate,
            Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Sky), Sweets.CreamSwirlPink.Recoloured(Palette.Pink, Palette.Lettuce)], CableCar.For(5)) { Goal = Tower };
        Tabs = new(this, CableCar.Bells) { Goal = Tower };
        Tabs.Add(Sweets.IceCreamSauceChocolate, [Sweets.IceCreamSauceChocolate, Sweets.IceCreamSauceCaramel, Sweets.IceCreamSauceStrawberry, Sweets.IceCreamSprinkles], Cover);
        Tabs.Add(Sweets.WaferRoll, [Sweets.WaferRoll, Sweets.WaferStick, Sweets.CandyCane, Sweets.PaperUmbrellaTeal], choice => Lay(choice, Tower.Wafer));
        Fruits = Tabs.Add(Sweets.Cherry, [Sweets.Cherry, Sweets.Strawberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.CandyStarYellow], choice => Lay(choice, Tower.Fruit));
    }

    protected override async Task Steps()
    {
        Tower.PutOn(this, 0, -100);
        Tower.Scale = new(0.8f);
        Alongside(Game.Pipkin.SlideTo(x: -650));
        Alongside(Game.Guest.SlideTo(x: 630));
        await using (await Creams.TryOn(cream => Lay(cream, Tower.Cream), Voices.Cream)) await Next();
        await Tabs.Decorate(1, () => Fruits.IsUsed ? 1 : 0);       // it is the last thing on every ice cream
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
