namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it.</summary>
sealed class Shelf : SmallShop
{
    const int Enough = 4;                            // glitters, and the others can't wait any longer
    readonly Goods[][] ways;
    readonly List<Article> Left;

    public Shelf(LipstickShopGame game, Goods[][] ways) : base(game, ways, 145) => (this.ways, Left) = (ways, [.. Articles]);

    bool IsWhole => ways.Any(way => !Left.Exists(article => way.Contains(article.Goods)));

    protected override async Task Steps()
    {
        await Arrive();
        await Wishes.Show([.. ways.SelectMany(static way => way)]);
        while (!IsWhole)
        {
            Choose(await OneOf(Left).DroppedOn(Trolley).Saying(Voices.PutItIn).Quietly(Left.Count < Articles.Length));
            if (Glitters.Count() == Enough) await Follow();
        }
        Cheer(Trolley);
        Game.Guest.Cheer();
        using (Allow(OneOf(Left).DroppedOn(Trolley), Choose)) await Next();
    }

    IEnumerable<Article> Glitters => Left.Where(static article => LipstickShopGame.IsGlitter(article.Goods));

    /// <summary>All glitters that are left jump after their friends.</summary>
    async Task Follow()
    {
        foreach (var glitter in Glitters.ToArray())
        {
            await After(0.3f);
            if (glitter != Game.Loop.Pointer.Hand) Choose(glitter);
        }
    }

    void Choose(Article article)
    {
        Left.Remove(article);
        Alongside(Take(article));
        if (!LipstickShopGame.IsLipstick(article.Goods) || Left.Find(static other => LipstickShopGame.IsLipstick(other.Goods)) is not { } other) return;
        Left.Remove(other);
        Alongside(Wishes.Grant(other.Goods));
        Alongside(other.Leave());
    }
}
