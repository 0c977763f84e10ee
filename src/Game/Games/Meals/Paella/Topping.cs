namespace Pipkin.Games.Meals.Paella;

/// <summary>Sauce, oranges, leaves and pepper all round, and a napkin under the pan.</summary>
sealed class Topping(PaellaGame game) : Panel<PaellaGame>(game)
{
    static readonly (Picture Bottle, Palette Colour)[] sauces =
    [
        (Pantry.KetchupBottle, Palette.Red), (Pantry.MayonnaiseBottle, Palette.Cream),
        (Pantry.MustardBottle, Palette.Butter), (Pantry.GreenSauceBottle, Palette.Leaf),
    ];
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];

    /// <summary>The neck of the guitar, and something on each string: whoever strums it gets all of them.</summary>
    static readonly TabsLook strings = new(Pictures.SmallPan, 156, new(848, 0), new(1100, 0), [new(0, 446), new(0, 302), new(0, 158), new(0, 14), new(0, -130)],
        static count => new(Pictures.GuitarNeck, 1500, new(-130, -448), new(-130, -800), 128, TrayLook.Row(count, 205, x: -60))
            { Noise = Effects.Twang, Sway = 0.5f, IsPlayed = true });

    protected internal override View View => PaellaGame.Table;

    protected override async Task Steps()
    {
        var napkin = new Layer(Dish, 0, -80, 1500, order: -2) { LetsPressesThrough = true };
        var sauce = new Layer(Dish, 0, 20, 700, order: 5);            // on the rice, and below the shrimps
        var oranges = Around(125, (-350, 35), (350, 35), (-232, -52), (232, -52));
        var leaves = Around(90, (-130, 130), (130, 130), (0, 5));
        var peppers = Around(100, (-56, 82), (56, 82), (0, -85));
        var tabs = new Tabs(this, strings);
        tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))],
            async choice =>
            {
                await napkin.SlideUnder(choice.Picture);
                Cheer(Dish);
                Alongside(Game.Crowd.TieTogether(choice.Picture));
            }).Unfold();
        tabs.Add(Pantry.KetchupBottle, [.. sauces.Select(sauce => sauce.Bottle)], Pour);
        tabs.Add(Sweets.OrangeSlice, [Sweets.OrangeSlice, Sweets.LemonWedge], oranges.Lay);
        tabs.Add(Vegetables.ParsleyLeaf, [Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.Mint], leaves.Lay);
        tabs.Add(Vegetables.CapsicumGreenSlice, [Vegetables.CapsicumGreenSlice, Vegetables.CapsicumYellowSlice, Vegetables.CapsicumRedSlice], peppers.Lay);
        Serve(0, 0, scale: PaellaGame.Full / Dish.Width);
        Dish.Position = new(0, PaellaGame.Middle);
        Dish.HasShadow = false;                      // it is as low as the screen
        Game.Crowd.Gather();
        await tabs.Decorate(kinds: 5);
        await Next(withCamera: true);
        Game.Treat = new(Game) { IsFixed = true };   // it couldn't be larger
        Dish.PutOn(Game.Treat);

        // Whatever it is, the shrimps are still seen.
        Garnish Around(float size, params (float X, float Y)[] places) =>
            new(Dish, size, places) { ComesTogether = true, Rim = 120, Lowest = -90, Lands = _ => Game.Crowd.Admire() };

        async Task Pour(TrayChoice choice)
        {
            var (_, colour) = sauces[choice.Index];
            sauce.Wear(Pictures.Sauce.Recoloured(Palette.Red, colour));
            await choice.PourOnto(sauce, Liquid.Thick(colour), height: 430);
        }
    }
}
