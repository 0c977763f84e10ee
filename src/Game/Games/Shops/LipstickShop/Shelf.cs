namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it.</summary>
sealed class Shelf : SmallShop
{
    readonly LipstickShopGame game;
    readonly Goods[][] ways;
    readonly List<Article> Left;

    public Shelf(LipstickShopGame game, Goods[][] ways) : base(game, ways, 145) => (this.game, this.ways, Left) = (game, ways, [.. Articles]);

    bool IsWhole => ways.Any(way => !Left.Exists(article => way.Contains(article.Goods)));

    protected override async Task Steps()
    {
        await Arrive();
        await Wish();
        while (!IsWhole) Choose(await OneOf(Left).DroppedOn(Trolley).Saying(Voices.PutItIn).Quietly(Left.Count < Articles.Length));
        Cheer(Trolley);
        Game.Guest.Cheer();
        using (Allow(OneOf(Left).DroppedOn(Trolley), Choose)) await Next();
    }

    protected override void Sold(Article article, Image price) => Alongside(game.Crown.Add(price));

    /// <summary>What would have done as well stays on its shelf.</summary>
    void Choose(Article article)
    {
        foreach (var other in Left.FindAll(other => other.Goods.Wish == article.Goods.Wish))
        {
            Left.Remove(other);
            other.LetsPressesThrough = other != article;
        }
        Alongside(Take(article));
        if (Wishes.AreGranted) Alongside(Wish());
    }

    /// <summary>Four at a time are large enough to be made out.</summary>
    async Task Wish()
    {
        if (Left.Count > 0) await Wishes.Show(Left.Select(static article => article.Goods).DistinctBy(static goods => goods.Wish).Take(4));
        else await Wishes.Close();
    }
}
