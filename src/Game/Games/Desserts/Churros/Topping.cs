namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// At the shooting gallery friends look out of painted boards: one is a strong man, the other a mermaid. Sauce, sprinkles, fruit and a cloth, as much as the child likes:
/// what it hits flies onto the churros, and some of it into faces. What lies there can be moved about, what came last can go again, and then all is eaten.
/// </summary>
sealed class Topping : Panel<ChurrosGame>
{
    const float Beside = 680;                        // the targets
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];
    // Strawberry with cream: red would look like ketchup.
    static readonly Sauce[] sauces =
    [
        Sauce.Sweet[2], new(Pantry.CaramelSauceBottle, Palette.Honey), new(Pantry.SyrupKiwiOpen, Palette.Pistachio), Sauce.Sweet[4],
        new(Pantry.SyrupStrawberryOpen, Palette.Pink),
    ];
    static readonly int[] sides = [-90, 90, 0];
    readonly Layer cloth;
    readonly Garnish candies, fruit;
    readonly SecondThoughts bin;
    readonly Tabs tabs;
    Layer[] poured = [];
    int splashes;
    Task squirting = Task.CompletedTask;

    public Topping(ChurrosGame game) : base(game, Pictures.Gallery)
    {
        foreach (var (board, side) in new[] { (Pictures.Strongman, -1), (Pictures.Mermaid, 1) })
            _ = new Image(this, board, side * Beside, -58, 520, order: -1) { IsFixed = true, LetsPressesThrough = true };
        cloth = new(Dish, 0, -60, 1200, order: -2);
        candies = Small(0);
        fruit = Small(-50);                                                   // nearer to who eats
        bin = new(this);
        tabs = new(this, Gallery.Castanets);
        tabs.Add(Pantry.ChocolateSauceBottle, [.. sauces.Select(static sauce => sauce.Bottle)], Squirt, locked: 2).Word = Voices.Sauce;
        tabs.Add(Sweets.CandyHeartRed, [Sweets.CandyHeartRed, Sweets.CandyStarYellow, Sweets.CandyButtonGreen, Sweets.CandyGumdropPurple, Pantry.ChocolatePiece], choice =>
            Strew(choice, candies), locked: 1).Word = Voices.Sprinkles;
        tabs.Add(Sweets.Strawberry, [Sweets.Strawberry, Sweets.Raspberry, Sweets.Blueberry, Sweets.KiwiSlice, Sweets.OrangeSlice, Sweets.BananaSlice],
            choice => Strew(choice, fruit), locked: 2).Word = Voices.Fruit;
        var napkins = tabs.Add(Vessels.Tablecloth, [.. cloths.Select(static colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))],
            choice => cloth.SlideUnder(choice.Picture), locked: 1);
        napkins.Word = Voices.Napkin;
        napkins.Unfold();

        Garnish Small(float lower) =>
            new(Dish, 80, [.. ChurrosGame.Places.SelectMany(place => sides.Select(side => (place.X + side, place.Y + lower)))])
            {
                Stands = OnDough, Lands = _ => Game.Dancer.Clack(),
            };
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -Beside, guest: Beside);
        await Fetch(0, -440, scale: 1.26f);
        poured = [.. Game.Churros.Select(static churro => new Layer(churro, 0, 0, churro.Width) { LetsPressesThrough = true })];
        bin.Come();
        await tabs.Decorate(kinds: 1);
        await Next(withCamera: true);
        await CloseOffers();
        bin.Leave();
        await tabs.Hide();
        foreach (var bit in Dish.Children.OfType<Bit>().ToArray()) bit.PutOn(Game.Churros.MinBy(churro => Vector2.Distance(churro.Place, bit.Place))!);
        Edible[] feast = [.. Game.Churros.OrderBy(static churro => churro.Order)
            .Select(churro => new Edible(this, Dish, [churro], mouth: 84) { IsFlat = true, Crumb = Palette.Butter })];
        foreach (var churro in feast) churro.Feeds(Game.Pipkin, Game.Guest);
        await Edible.Eaten([.. feast.Reverse()], Game.Dancer.Clack, enough: 1);      // the foremost is meant first
        await Next();
        Game.CallRide();
    }

    /// <summary>What is let go over the hole of a ring would hang there on nothing: it lies on the dough beside it.</summary>
    Vector2 OnDough(Vector2 place)
    {
        const float thick = 34;
        var dough = Game.Churros.SelectMany(churro => Game.Shape.Middle.Select(at => Dish.ToLocal(churro.ToScene(churro.Width * at))))
            .MinBy(dough => Vector2.DistanceSquared(dough, place));
        var beside = place - dough;
        return dough + MathF.Min(1, thick / MathF.Max(1, beside.Length())) * beside;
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
        var look = Game.Shape.Sauced(sauces[choice.Index]);
        var meant = choice.Dropped is { } place ? [poured.MinBy(layer => Vector2.Distance(layer.Parent!.Place, place))!] : poured;
        return squirting = Splash();

        async Task Splash()
        {
            var (colour, from) = (sauces[choice.Index].Colour, choice.Start);
            await Gallery.Hit(choice);
            Alongside(SplashFaces(colour));
            await InARow(meant, 0.08f, async layer =>
            {
                var drop = new Image(Game, Pictures.Splat.Recoloured(Palette.Red, colour), from.X, from.Y, 120, Layers.Controls) { LetsPressesThrough = true };
                await drop.JumpTo(layer.Place, 110, 0.3f, turn: 200).AndGone();
                Play(Effects.ButterPlop);
                layer.Wear(look);
                (layer.Fill, layer.FillFrom) = (0, FillFrom.Top);
                layer.FillTo(1, 0.4f);               // whatever comes next begins anew
            });
        }
    }

    /// <summary>First Pipkin has a drop on his nose, then the cow has more than that, and from then on both are hit.</summary>
    Task SplashFaces(Palette colour)
    {
        Character[] hit = ++splashes switch { 1 => [Game.Pipkin], 2 => [Game.Guest], _ => [Game.Pipkin, Game.Guest] };
        return InARow(hit, 0.12f, friend => Game.Splash(friend, colour, MathF.Min(300, 40 + 80 * splashes)));
    }

    async Task WipeOff()
    {
        await squirting;
        foreach (var sauce in poured) sauce.IsVisible = false;
    }
}
