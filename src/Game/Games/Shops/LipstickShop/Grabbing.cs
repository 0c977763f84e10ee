namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>One of two lipsticks with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it.</summary>
sealed class Grabbing(LipstickShopGame game) : Shopping(game, LipstickShopGame.Ways, [.. Places()], 165, plates: (-34, 72))
{
    const int Rows = 3;
    const float Lowest = -305, Rise = 115;           // of the heap
    readonly List<Article> left = [];
    KissingMachine machine = null!;
    Task all = Task.CompletedTask;                   // that was chosen is in the trolley

    static IEnumerable<(float, float)> Places() =>
        from row in Enumerable.Range(0, Rows)
        from column in Enumerable.Range(0, 4)
        select (-672f + 148 * column + 20 * (row % 2), Lowest + Rise * row);

    bool IsWhole => LipstickShopGame.Ways.Any(way => !left.Exists(article => way.Contains(article.Goods)));

    protected override async Task Arrive()
    {
        left.AddRange(Articles);
        machine = new(this, -440, -47);
        foreach (var article in Articles)
        {
            (article.Order, article.HasShadow) = (Rows - (int)((article.Foot - Lowest) / Rise), false);
            Prices[article].PutOn(article);
        }
        Wishes.PutOn(new Thing(this, 425, 340, order: 2) { Scale = new(0.85f) }, 0, 0);
        Stand(pipkin: 90, guest: 760);
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 560, -435);
    }

    protected override async Task Steps()
    {
        await Arrive();
        await Wishes.Show(LipstickShopGame.Ways[0]);
        while (!IsWhole) Buy(await Pointed().Saying(Voices.ChooseOne).Quietly(left.Count < Articles.Length));
        await all;
        Cheer(Trolley);
        Game.Guest.Cheer();
        var wish = left[0];                          // one more would be nice
        Alongside(Wishes.Show([wish.Goods]));
        using (Allow(Pointed(wish).ShownFirst(() => left.Contains(wish)), Buy)) await Next();
        await all;

        // At what the machine shall fetch, or at its stick; who likes carries it.
        Invitation<Article> Pointed(Article? wish = null) =>
            Any(OneOf(left, goodMove: wish).Pressed(), OneOf(left).DroppedOn(Trolley).TakesBack(), OneOf(left).MeantBy(machine.Stick));
    }

    protected override void Sold(Article article, Image price) => Alongside(game.Crown.Add(price));

    protected override async Task Load(Article article)
    {
        if (machine.Covers(article.Place)) await machine.Lift(article);        // the child hasn't carried it
        article.HasShadow = true;
        await base.Load(article);
    }

    void Buy(Article article)
    {
        left.Remove(article);
        all = Task.WhenAll(all, Take(article));
        if (LipstickShopGame.IsLipstick(article.Goods) && left.Find(static other => LipstickShopGame.IsLipstick(other.Goods)) is { } other) Alongside(PutOn(other));
    }

    /// <summary>The other lipstick is Pipkin's.</summary>
    async Task PutOn(Article lipstick)
    {
        left.Remove(lipstick);
        lipstick.LetsPressesThrough = true;
        await Passing(lipstick).JumpOnto(Game.Pipkin, 112, -165, 0.75f, height: 200);
        game.Kisses.PutOn(Game.Pipkin, Palette.Red);
        Game.Pipkin.Cheer(3);
    }
}
