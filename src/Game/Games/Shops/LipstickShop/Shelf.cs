namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it.</summary>
sealed class Shelf : Shopping
{
    readonly LipstickShopGame game;
    readonly Goods[][] ways;
    readonly List<Article> left;

    public Shelf(LipstickShopGame game, Goods[][] ways) : base(game, ways, [.. Places()], 145, plates: (26, 140))
    {
        (this.game, this.ways, left) = (game, ways, [.. Articles]);
        _ = new Item(this, Appliances.ShopShelf, -500, -110, 680, order: 0) { IsFixed = true, IsLoose = false };
    }

    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, 3)
        from column in Enumerable.Range(0, 4)
        select (-710f + 140 * column, 30f - 189 * row);

    bool IsWhole => ways.Any(way => !left.Exists(article => way.Contains(article.Goods)));

    protected override async Task Arrive()
    {
        Wishes.PutOn(this, 340, 335);
        Stand(pipkin: -20, guest: 690);
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 560, -435);
    }

    protected override async Task Steps()
    {
        await Arrive();
        await Wishes.Show(left.Select(static article => article.Goods).DistinctBy(static goods => goods.Wish).Take(4));      // more couldn't be made out
        while (!IsWhole) Choose(await OneOf(left).DroppedOn(Trolley).Saying(Voices.PutItIn).Quietly(left.Count < Articles.Length));
        Wishes.Close();
        Cheer(Trolley);
        Game.Guest.Cheer();
        using (Allow(OneOf(left).DroppedOn(Trolley), Choose)) await Next();
    }

    protected override void Sold(Article article, Image price) => Alongside(game.Crown.Add(price));

    /// <summary>What would have done as well is for Pipkin.</summary>
    void Choose(Article article)
    {
        foreach (var other in left.FindAll(other => other.Goods.Wish == article.Goods.Wish))
        {
            left.Remove(other);
            if (other == article) continue;
            other.LetsPressesThrough = true;
            Alongside(Passing(other).JumpOnto(Game.Pipkin, 112, -165, 0.75f, height: 200));
            Game.Pipkin.Cheer(3);
        }
        Alongside(Take(article));
    }
}
