namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>All that a lipstick is made of. The frog hopes that the right one will make him a prince.</summary>
public sealed class LipstickShopGame : Game
{
    static readonly Dictionary<Goods, Palette> colours = new[]
        { Palette.Sky, Palette.Teal, Palette.Leaf, Palette.Orange, Palette.Pink, Palette.Plum, Palette.Red, Palette.Butter }
        .ToDictionary(static colour => new Goods(Pictures.Glitter.Recoloured(Palette.Pink, colour), Voices.Sprinkles, 2, Size: 0.85f));
    static readonly Goods[][] lists =
    [
        [new(Pictures.Glycerine, Voices.PutItIn, 3, Size: 0.85f), new(Pantry.OilBottle, Voices.Oil, 4)],
        [.. colours.Keys.Take(4)], [.. colours.Keys.Skip(4)],
    ];

    public LipstickShopGame(App app) : base(app, Backgrounds.BeautyParlour, Faces.Frog)
    {
        Treat = Trolley = new(this, 480) { IsVisible = false };
        Kisses = new(this);
        _ = new GlitterTrail(this, colours);
    }

    internal Trolley Trolley { get; }
    internal Kisses Kisses { get; }
    /// <summary>Nobody eats lipstick.</summary>
    protected override Tasting? Taste(Thing treat) => null;
    protected override string WayOut => MakersStreet.SceneName;
    protected override Panel[] Panels => [new Shelf(this, lists), new Trying(this), new Change(this)];

    /// <summary>Nothing for those that don't glitter.</summary>
    internal static Palette? ColourOf(Goods goods) => colours.GetValueOrDefault(goods);

    protected override Task Finale() => Kisses.BecomePrince();
}
