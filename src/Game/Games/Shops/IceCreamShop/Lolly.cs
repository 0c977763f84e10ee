namespace Pipkin.Games.Shops.IceCreamShop;

/// <summary>An ice lolly as high as the stall. Four things are frozen into it, until the child gets them out.</summary>
sealed class Lolly : Thing
{
    const float Wide = 700, Room = 306, Large = 1.4f, Frosty = 0.6f;
    static readonly Vector2[] places = [new(-152, 216), new(152, 216), new(-152, -86), new(152, -86)];
    static readonly Spray chips = Sprays.Chips(Pictures.Snowball);
    readonly Dictionary<Article, Image> frost = [];

    public Lolly(Thing stall, Palette flavour, IEnumerable<Article> articles) : base(stall, 0, 0, order: 2)
    {
        _ = new Image(this, Pictures.Lolly.Recoloured(Palette.Sky, flavour), 0, -38, Wide) { IsFixed = true, LetsPressesThrough = true };
        foreach (var (article, place) in articles.Zip(places))
        {
            _ = new Image(this, Pictures.Hollow.Recoloured(Palette.Sky, flavour), place.X, place.Y, Room) { IsFixed = true, LetsPressesThrough = true };
            article.PutOn(this, place.X, place.Y);
            (article.IsVisible, article.Scale, article.Order) = (true, new(Large), 2);
            frost[article] = new(this, Pictures.Frost, place.X, place.Y, Room, order: 3) { LetsPressesThrough = true, Opacity = Frosty };
        }
    }

    /// <summary>So much of the ice before it is gone, and what has thawed stays so.</summary>
    public void Thaw(Article article, float part)
    {
        frost[article].Opacity = MathF.Min(frost[article].Opacity, Frosty * (1 - 0.8f * part));
        article.Turn = 5 * MathF.Sin(25 * part);
    }

    /// <summary>It pops out of the ice.</summary>
    public void Free(Article article)
    {
        Play(Effects.GlassRing, speed: 0.9f + 0.1f * frost.Count);
        Play(Effects.Pop);
        new Particles(this, chips, article.Position.X, article.Position.Y, order: 5).Burst(14);
        frost[article].Remove();
        article.Turn = 0;
        Wobble(3, 0.4f);
    }
}
