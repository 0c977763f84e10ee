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
    internal static readonly Goods[][] Ways =
    [
        [.. lipsticks, new(Pictures.Glycerine, Voices.Perfect, 3, Size: 0.85f), new(Pantry.OilBottle, Voices.Oil, 4, Size: 0.88f)],
        [.. colours.Keys],
    ];

    internal static Cart Handbag { get; } = new(Pictures.HandbagBack, Pictures.HandbagFront, 500, 5, 74, 12);

    public LipstickShopGame(App app) : base(app, Backgrounds.LilyPond, Faces.Frog, Pictures.DressingTable, 940, Handbag, Pictures.WishMirror)
    {
        Kisses = new(this);
        _ = new Onlooker(Wall!, Pictures.Duckling, 365, 18, 120, Effects.Kiss);
        Crown = new(Guest);
        _ = new GlitterTrail(this, colours);
    }

    internal Kisses Kisses { get; }
    internal PaperCrown Crown { get; }
    protected override View PartyView => View.Near;
    /// <summary>As they stand at the till.</summary>
    protected override Character[] Friends => [Guest, Pipkin];
    /// <summary>Nobody eats lipstick.</summary>
    protected override Tasting Taste(Thing treat) => Kisses;
    protected override Panel[] LayTables() => [new Grabbing(this), new Trying(this), new Change(this)];

    internal static bool IsLipstick(Goods goods) => lipsticks.Contains(goods);

    /// <summary>What it does to lips, if anything.</summary>
    internal static Palette? ColourOf(Goods goods) => IsLipstick(goods) ? Palette.Red : colours.GetValueOrDefault(goods);

    protected override async Task Finale()
    {
        var bought = Trolley.Articles.Select(static article => article.Goods).ToArray();
        var worn = bought.Select(ColourOf).OfType<Palette>().Distinct().ToArray();
        var look = (Drawing?)bought.FirstOrDefault(IsLipstick)?.Picture ?? Street.Lipstick;
        var each = MathF.Min(180, 600f / (worn.Length + 1));
        Kisses.LookInto(Dish);
        _ = new Image(Dish, Pictures.Glycerine, 0, -122, 105, order: 2);
        Kisses.Finery.Add(new Image(Dish, Pictures.PowderPuff, 335, -112, 145, order: 2), new(-115, 130));
        Kisses.Finery.Add(new Image(Dish, Pictures.Pearls, -318, -125, 165, order: 2), new(0, -125));
        foreach (var (i, colour) in worn.Index())
        {
            var side = i % 2 == 0 ? -1 : 1;          // of the jar, in turn
            var lipstick = new Image(Dish, look.Recoloured(Palette.Berry, colour), side * (100 + each * (i / 2 + 0.5f)), -120 + 0.89f * each, each, order: 1)
                { Turn = -4 * side };
            Kisses.Lipsticks.Add(lipstick, colour);
        }
        Dish.Position = new(0, -110);                // it stands on the table until it grows
        Pipkin.SlideTo(620);
        await base.Finale();
        await Kisses.BecomePrince();
    }

    protected internal override Task LastBite() => Kisses.ComeBack();
}
