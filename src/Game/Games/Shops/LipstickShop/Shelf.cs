namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>A lipstick with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it.</summary>
sealed class Shelf : SmallShop
{
    readonly Goods[][] ways;
    readonly List<Article> Left;

    public Shelf(LipstickShopGame game, Goods[][] ways) : base(game, ways, 145) => (this.ways, Left) = (ways, [.. Articles]);

    /// <summary>One of the lipsticks will do.</summary>
    bool IsWhole => ways.Any(way =>
        way.All(goods => IsTaken(goods) || LipstickShopGame.IsLipstick(goods) && way.Any(other => LipstickShopGame.IsLipstick(other) && IsTaken(other))));
    bool IsTaken(Goods goods) => !Left.Exists(article => article.Goods == goods);

    protected override async Task Steps()
    {
        await Arrive();
        await Wish();
        while (!IsWhole) Choose(await OneOf(Left).DroppedOn(Trolley).Saying(Voices.PutItIn).Quietly(Left.Count < Articles.Length));
        Cheer(Trolley);
        Game.Guest.Cheer();
        using (Allow(OneOf(Left).DroppedOn(Trolley), Choose)) await Next();
    }

    void Choose(Article article)
    {
        Left.Remove(article);
        Alongside(Take(article));
        if (Wishes.AreGranted) Alongside(Wish());
    }

    /// <summary>Four at a time are large enough to be made out.</summary>
    async Task Wish()
    {
        if (Left.Count > 0) await Wishes.Show([.. Left.Take(4).Select(static article => article.Goods)]);
        else await Wishes.Close();
    }
}
