namespace Pipkin.Games.Meals.Paella;

/// <summary>Sauce, oranges, leaves and pepper all round, and a napkin under the pan.</summary>
sealed class Topping : Panel
{
    static readonly (Picture Bottle, Palette Colour)[] sauces =
    [
        (Pantry.KetchupBottle, Palette.Red), (Pantry.MayonnaiseBottle, Palette.Cream),
        (Pantry.MustardBottle, Palette.Butter), (Pantry.GreenSauceBottle, Palette.Leaf),
    ];
    static readonly Palette[] cloths = [Palette.Coral, Palette.Sky, Palette.Leaf, Palette.Plum];

    readonly Layer Napkin, Sauce;
    readonly Layer[] Oranges, Leaves, Peppers;
    readonly Tabs Tabs;

    public Topping(PaellaGame game) : base(game)
    {
        Napkin = new(Dish, 0, -150, 1400, order: -2);
        Sauce = new(Dish, 0, 20, 560, order: 10);
        Oranges = Lay(150, 20, (-330, 40), (330, 40), (0, 110), (0, -75));
        Leaves = Lay(110, 25, (-190, 95), (190, 95), (-200, -50), (200, -50));
        Peppers = Lay(140, 15, (-110, 35), (110, 35), (-350, -20), (350, -20));
        Tabs = new(this);
        Tabs.Add(Vessels.Tablecloth, [.. cloths.Select(colour => Vessels.Tablecloth.Recoloured(Palette.Coral, colour))],
            async choice => { await Napkin.SlideUnder(choice.Picture); Cheer(Dish); }).Unfold();
        Tabs.Add(Pantry.KetchupBottle, [.. sauces.Select(sauce => sauce.Bottle)], Pour);
        Tabs.Add(Sweets.OrangeSlice, [Sweets.OrangeSlice, Sweets.LemonWedge], choice => Spread(choice, Oranges));
        Tabs.Add(Vegetables.ParsleyLeaf, [Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.Mint], choice => Spread(choice, Leaves));
        Tabs.Add(Vegetables.CapsicumRedSlice, [Vegetables.CapsicumRedSlice, Vegetables.CapsicumYellowSlice, Vegetables.CapsicumGreenSlice],
            choice => Spread(choice, Peppers));
    }

    protected override async Task Steps()
    {
        Serve(0, -190, scale: 0.92f);
        ((PaellaGame)Game).Crowd.Gather();
        await Tabs.Decorate();
        await Next(withCamera: true);
    }

    Layer[] Lay(float room, int order, params (float X, float Y)[] places) =>
        [.. places.Select(place => new Layer(Dish, place.X, place.Y, room, order))];

    async Task Pour(TrayChoice choice)
    {
        var (_, colour) = sauces[choice.Index];
        Sauce.Wear(Pantry.KetchupDrizzle.Recoloured(Palette.Red, colour));
        await choice.PourOnto(Sauce, Liquid.Thick(colour));
    }

    static async Task Spread(TrayChoice choice, Layer[] layers)
    {
        foreach (var layer in layers[1..])
        {
            Alongside(choice.FlyTo(layer));
            await After(0.12f);
        }
        await choice.FlyTo(layers[0]);
    }
}
