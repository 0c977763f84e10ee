/*
 * Runs the choosing at the shelf. Steps waits for things dropped on the trolley until one of the
 * two ways is complete, then cheers and lets the child take more until it goes on. Choose keeps
 * left up to date, by which IsWhole decides, and sends the second lipstick to Pipkin.
 */
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it.</summary>
sealed class Shelf(LipstickShopGame game) : Shopping(game, LipstickShopGame.Ways, [.. Places()], 145, plates: (26, 140))
{
    readonly List<Article> left = [];

    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, 3)
        from column in Enumerable.Range(0, 4)
        select (-710f + 140 * column, 30f - 189 * row);

    /// <summary>
    /// Whole as soon as nothing of one way is left on the shelf. Arrive has to fill left first, for
    /// an empty list would count as whole.
    /// </summary>
    bool IsWhole => LipstickShopGame.Ways.Any(way => !left.Exists(article => way.Contains(article.Goods)));

    protected override async Task Arrive()
    {
        left.AddRange(Articles);
        _ = new Item(this, Appliances.ShopShelf, -500, -110, 680, order: 0) { IsFixed = true, IsLoose = false };
        Wishes.PutOn(this, 340, 335);
        Stand(pipkin: -20, guest: 690);
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 560, -435);
    }

    protected override async Task Steps()
    {
        await Arrive();
        await Wishes.Show(left.Select(static article => article.Goods));
        while (!IsWhole) Alongside(Choose(await OneOf(left).DroppedOn(Trolley).Saying(Voices.PutItIn).Quietly(left.Count < Articles.Length)));
        Cheer(Trolley);
        Game.Guest.Cheer();
        using (Allow(OneOf(left).DroppedOn(Trolley), article => Alongside(Choose(article)))) await Next();
    }

    protected override void Sold(Article article, Image price) => Alongside(game.Crown.Add(price));

    /// <summary>The other lipstick is Pipkin's, who puts it on at once.</summary>
    async Task Choose(Article article)
    {
        left.Remove(article);
        Alongside(Take(article));
        if (!LipstickShopGame.IsLipstick(article.Goods) || left.Find(static other => LipstickShopGame.IsLipstick(other.Goods)) is not { } other) return;
        // Ways lists both lipsticks, so this one has to go too, or that way would stay open. It
        // happens before the first await, in time for the next look at IsWhole.
        left.Remove(other);
        other.LetsPressesThrough = true;
        await Passing(other).JumpOnto(Game.Pipkin, 112, -165, 0.75f, height: 200);
        game.Kisses.PutOn(Game.Pipkin, Palette.Red);
        Game.Pipkin.Cheer(3);
    }
}
