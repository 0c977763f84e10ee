namespace Pipkin.Games.CoolTreats.IceCreamMaker;

/// <summary>Sauce, sprinkles, sweets and fruit, and then everybody eats his own.</summary>
sealed class Topping : Panel
{
    readonly IceCreamMakerGame game;
    readonly Tabs Tabs;

    public Topping(IceCreamMakerGame game) : base(game)
    {
        this.game = game;
        Tabs = new(this, Display.Scoops) { Goal = game.Cone };
        _ = new Image(Tabs, Display.Stand, 0, -112, 150, order: -1) { LetsPressesThrough = true };
        Add(game.Cone.Sauce, Sweets.IceCreamSauceChocolate, Sweets.IceCreamSauceStrawberry, Sweets.IceCreamSauceCaramel);
        Add(game.Cone.Sprinkles, Sweets.IceCreamSprinkles, Sweets.CakeSprinkles, Sweets.CupcakeSprinkles);
        Add(game.Cone.Candy, Sweets.CandyStarYellow, Sweets.CandyHeartRed, Sweets.CandyBearRed, Sweets.CandyGumdropGreen, Sweets.CandyButtonPurple);
        Add(game.Cone.Fruit, Sweets.Cherry, Sweets.Strawberry, Sweets.KiwiSlice, Sweets.BananaSlice, Sweets.Blueberry);
        foreach (var (i, scoop) in Tabs.Children.OfType<Tab>().ToArray().Index()) scoop.Order = Tabs.Children.Count - i;      // each lies on the one below

        void Add(Layer layer, params Picture[] choices) => Tabs.Add(choices[0], choices, choice => choice.FlyTo(layer));
    }

    protected override async Task Steps()
    {
        game.Cone.PutOn(this, 0, -125);
        game.Cone.Scale = new(0.95f);                // its curl ends below the tray
        Stand(pipkin: -560, guest: 560);
        await Tabs.Decorate(kinds: 4);
        await Next(withCamera: true);
        await Tabs.Hide();
        await game.Cone.Eaten(each: () => Alongside(game.Tail.GetTasted()));
        await Next();
        game.Cone.Heal();
    }
}
