/*
 * Sets up the lipstick shop: its goods, the two shoppings that count as whole, and the party at
 * the mirror. KissingMachine and Finale ask ColourOf what a thing does to lips. Finale makes a
 * Mirror from what lies in the trolley and keeps it in mirror, which Taste, LastBite and LayTable
 * then use, so it has to run before them. LastBite has the glass wiped before the frog kisses
 * Pipkin, and ServeAfters lays the table with its first cake.
 */
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>All that a lipstick is made of. The frog hopes that the right one will make him a prince.</summary>
public sealed class LipstickShopGame : ShopGame
{
    static readonly Dictionary<Goods, Palette> colours = new[]
        { Palette.Sky, Palette.Teal, Palette.Leaf, Palette.Orange, Palette.Pink, Palette.Plum, Palette.Red, Palette.Butter }
        .ToDictionary(static colour => new Goods(Pictures.Glitter.Recoloured(Palette.Pink, colour), Voices.Sprinkles, 2, Size: 0.85f));
    static readonly Picture anyLipstick = new Collage("any lipstick", new(300, 320),
        (Street.Lipstick, -72, 0, 140), (Street.Lipstick.Recoloured(Palette.Plum, Palette.Teal), 72, 0, 140));
    static readonly Goods[] lipsticks = [.. new[] { Palette.Plum, Palette.Teal }
        .Select(static colour => new Goods(Street.Lipstick.Recoloured(Palette.Plum, colour), Voices.Wow, 5, Size: 0.88f) { Wish = anyLipstick })];
    /// <summary>
    /// A shopping is whole when one of these rows is: four things or eight, together the twelve
    /// places of Shelf. It has to stay below colours and lipsticks, since static fields are filled
    /// from top to bottom.
    /// </summary>
    internal static readonly Goods[][] Ways =
    [
        [.. lipsticks, new(Pictures.Glycerine, Voices.Perfect, 3, Size: 0.85f), new(Pantry.OilBottle, Voices.Oil, 4, Size: 0.88f)],
        [.. colours.Keys],
    ];

    internal static Cart Handbag { get; } = new(Pictures.HandbagBack, Pictures.HandbagFront, 500, 5, 74, 12);

    // Lips, a mouth that eats strawberries itself, and a crown: whoever has eaten that is a prince. Each with its berries.
    static readonly (Picture Look, float Width, Vector2[] Berries)[] cakes =
    [
        (Pictures.LipCake, 820, [new(-290, 92), new(290, 92)]), (Pictures.MouthCake, 860, [new(-125, -25), new(125, -25), new(0, -45)]), (Pictures.CrownCake, 840, []),
    ];

    Mirror? mirror;

    public LipstickShopGame(App app) : base(app, Backgrounds.LilyPond, Faces.Frog, Handbag, list: Pictures.WishMirror)
    {
        Kisses = new(this);
        _ = new Onlooker(Wall!, Pictures.Duckling, 365, 18, 120, Effects.Kiss);
        Crown = new(Guest);
        _ = new GlitterTrail(this, colours);
    }

    internal Kisses Kisses { get; }
    internal PaperCrown Crown { get; }
    protected override Outfit? Outfit { get; } = new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture? Herald => Pictures.Duckling;
    protected override View PartyView => View.Near;
    /// <summary>As they stand at the till.</summary>
    protected override Character[] Friends => [Guest, Pipkin];
    /// <summary>Nobody eats lipstick.</summary>
    protected override Tasting Taste(Thing treat) => mirror!;
    protected internal override Spot PlaceAtParty(int friend) => friend == 0 ? new(-600, -110, 1.26f) : new(600, -190, 1.2f);
    protected override Panel[] LayTables() => [new Grabbing(this), new Trying(this), new Crossing(this)];

    internal static bool IsLipstick(Goods goods) => lipsticks.Contains(goods);

    /// <summary>What it does to lips, if anything.</summary>
    internal static Palette? ColourOf(Goods goods) => IsLipstick(goods) ? Palette.Red : colours.GetValueOrDefault(goods);

    protected override async Task Finale()
    {
        var bought = Trolley.Articles.Select(static article => article.Goods).ToArray();
        // Glycerine and oil have no colour and drop out, and Except and Union leave each colour
        // once. The lipstick way gives red, pink and plum; glitter in all eight colours gives six.
        // Pink and plum are always there, so Mirror never has to choose from an empty set.
        var worn = bought.Select(ColourOf).OfType<Palette>().Except([Palette.Sky, Palette.Teal]).Union([Palette.Pink, Palette.Plum]).ToArray();      // blue lips look like a mask
        // Who bought only glitter has no lipstick in the trolley, so the plain one lends its
        // shape.
        var look = (Drawing?)bought.FirstOrDefault(IsLipstick)?.Picture ?? Street.Lipstick;
        mirror = new(this, look, worn);
        Treat = mirror.Glass;
        Dish.IsVisible = false;
        await mirror.Glass.DropIn();
        await Kisses.BecomePrince();
    }

    protected internal override async Task LastBite()
    {
        await mirror!.Wipe();
        await Kisses.KissPipkin();
    }

    /// <summary>Whoever has such lips wants to taste some. A duckling has been quicker.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        // Once is enough: each call of LayTable makes a new table and a new duckling.
        if (time == 0) LayTable();
        Play(Effects.Kiss, speed: 0.6f);
        const float plate = -244;
        var (look, width, berries) = cakes.InTurn(time);
        // The picture is placed by its middle, so half its height is added to the line it stands
        // on. A cake 820 wide and half as high has its middle at -244 + 205 = -39.
        var cake = Serve(look, 0, plate + width * look.Size.Y / look.Size.X / 2, width, order: 3);
        foreach (var place in berries) _ = new Image(cake, Sweets.Strawberry, place.X, place.Y, Sweets.Strawberry.WidthIn(150), order: 1);
        return cake;
    }

    /// <summary>They step back from the glass, and behind a table there is room for all.</summary>
    void LayTable()
    {
        var table = new Image(this, Pictures.Table, 0, -700, 1780, order: 2) { LetsPressesThrough = true };
        mirror!.Clear();
        _ = new Image(table, Pictures.CakePlate, 0, 155, 900, order: 1) { LetsPressesThrough = true };
        // The plate ends at -345 + 155 = -190, which the line for the cakes in ServeAfters has to
        // fit.
        table.MoveTo(0, -345, 0.4f, ease: Ease.Back);
        foreach (var (friend, high) in new[] { (Guest, 140f), (Pipkin, 45) })
        {
            friend.ScaleTo(1.8f, 0.4f);
            friend.MoveTo(friend == Guest ? -640 : 640, high, 0.4f);
        }
        _ = new Onlooker(this, Pictures.Duckling, 0, -20, 330, Effects.Kiss) { Order = 2 };
    }
}
