namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// Fireworks: what the child touches goes up, bursts over the fair, and rains onto the churros. Sauce, sprinkles, fruit and a cloth, as much as it likes. What lies
/// there can be moved about, what came last can go again, and then all is eaten.
/// </summary>
sealed class Topping : Panel<ChurrosGame>
{
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    // Strawberry with cream: red would look like ketchup.
    internal static Sauce[] Sauces { get; } =
        [new(Pantry.CaramelSauceBottle, Palette.Honey), Kit.Sauce.Sweet[2], new(Pantry.SyrupStrawberryOpen, Palette.Pink), .. Kit.Sauce.Sweet[4..]];
    readonly Layer cloth;
    readonly Garnish candies, fruit;
    readonly SecondThoughts bin;
    readonly Tabs tabs;
    Layer[] poured = [];
    Task squirting = Task.CompletedTask;

    public Topping(ChurrosGame game) : base(game)
    {
        cloth = new(Dish, 0, -60, 1200, order: -2);
        candies = Small(0);                                                   // on the churros
        fruit = Small(-50);                                                   // and before them
        bin = new(this);
        tabs = new(this, Rockets.Castanets);
        tabs.Add(Pantry.ChocolateSauceBottle, [.. Sauces.Select(static sauce => sauce.Bottle)], Squirt, locked: 2);
        tabs.Add(Sweets.CandyHeartRed, [Sweets.CandyHeartRed, Sweets.CandyStarYellow, Sweets.CandyButtonGreen, Sweets.CandyGumdropPurple, Pantry.ChocolatePiece], choice =>
            Strew(choice, candies), locked: 1);
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.OrangeSlice, Sweets.BananaSlice],
            choice => Strew(choice, fruit), locked: 2);
        tabs.Add(Vessels.Tablecloth, [.. cloths.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))],
            choice => cloth.SlideUnder(choice.Picture), locked: 1).Unfold();

        Garnish Small(float lower) =>
            new(Dish, 80, [.. ChurrosGame.Places.Select(place => (place.X, place.Y + lower))]) { Rim = 60, Lands = _ => Game.Dancer.Clack() };
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -660, guest: 490);
        await Fetch(-60, -330, scale: 1.32f);              // below the sky
        poured = [.. Game.Churros.Select(static churro => new Layer(churro, 0, 0, churro.Width) { LetsPressesThrough = true })];
        bin.Come();
        await tabs.Decorate(kinds: 1);
        await Next(withCamera: true);
        await CloseOffers();
        bin.Leave();
        await tabs.Hide();
        foreach (var bit in Dish.Children.OfType<Bit>().ToArray()) bit.PutOn(Game.Churros.MinBy(churro => Vector2.Distance(churro.Place, bit.Place))!);
        Edible[] feast = [.. Game.Churros.OrderBy(static churro => churro.Order).Select(churro => new Edible(this, Dish, [churro], mouth: 84) { IsFlat = true })];
        foreach (var churro in feast) churro.Feeds(Game.Pipkin, Game.Guest);
        await Edible.Eaten([.. feast.Reverse()], Game.Dancer.Clack, enough: 1);      // the foremost is meant first
        await Next();
        Game.CallRide();
    }

    Task Strew(TrayChoice choice, Garnish where)
    {
        choice.NameAloud();
        return InARow(Game.Churros, 0.12f, _ =>
        {
            bin.Add(where.TakeBack);
            return where.Lay(choice);
        });
    }

    /// <summary>A splash for each of them, or for the one over which the child has let it go.</summary>
    Task Squirt(TrayChoice choice)
    {
        choice.NameAloud();
        bin.AddOnce(WipeOff);
        var look = Game.Shape.Sauced(Sauces[choice.Index]);
        Game.Served = new Collage("churro with sauce", Game.Shape.Sugared, look);
        var meant = choice.Dropped is { } place ? [poured.MinBy(layer => Vector2.Distance(layer.Parent!.Place, place))!] : poured;
        return squirting = InARow(meant, 0.08f, async layer =>
        {
            var bottle = new Image(Game, choice.Picture, choice.Start.X, choice.Start.Y, 90, Layers.Controls) { LetsPressesThrough = true };
            await Rockets.Launch(bottle, layer.Place.X, Interface.WaterDrop.Recoloured(Palette.Sky, Sauces[choice.Index].Colour));
            bottle.Remove();
            layer.Wear(look);
            (layer.Fill, layer.FillFrom) = (0, FillFrom.Top);
            Game.Dancer.Clack();
            layer.FillTo(1, 0.4f);                   // whatever comes next begins anew
        });
    }

    async Task WipeOff()
    {
        await squirting;
        foreach (var sauce in poured) sauce.IsVisible = false;
    }
}
