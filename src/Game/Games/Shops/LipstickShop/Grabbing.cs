namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>
/// One of two lipsticks with what makes it soft, or glitter in eight colours: either is a whole shopping. Who likes takes all of it:
/// where something was, the next thing drops in.
/// </summary>
sealed class Grabbing(LipstickShopGame game) : Shopping(game, LipstickShopGame.Ways, [.. places], 192, plates: (-34, 84))
{
    const float Lowest = -305, Rise = 160;           // of the heap
    const float Face = 1.45f;                        // the frog's: he has eyes for nothing else
    // Three, three and two: between these is room for the lips.
    static readonly (float X, float Foot)[] places =
        [(-632, Lowest), (-440, Lowest), (-248, Lowest), (-632, Lowest + Rise), (-440, Lowest + Rise), (-248, Lowest + Rise), (-632, Lowest + 2 * Rise), (-248, Lowest + 2 * Rise)];
    readonly List<Article> left = [];
    readonly Queue<Article> above = [];              // for what there is no room yet
    KissingMachine machine = null!;
    Task all = Task.CompletedTask;                   // that was chosen is in the trolley

    bool IsWhole => LipstickShopGame.Ways.Any(way => !left.Exists(article => way.Contains(article.Goods)));

    protected override async Task Arrive()
    {
        left.AddRange(Articles);
        machine = new(this, -440, -47);
        foreach (var article in Articles)
        {
            article.HasShadow = false;
            Prices[article].PutOn(article);
            (Prices[article].Position, Prices[article].Scale) = (default, Vector2.Zero);            // it comes out when that is sold
        }
        foreach (var article in Articles[places.Length..]) above.Enqueue(article);
        ComeLater([.. above]);
        Wishes.PutOn(this, 155, -285);               // before the frog
        Wishes.Size = 0.9f;
        Stand(pipkin: 90, guest: 665);
        Game.Guest.Resize(new(Face));
        Game.Guest.Position -= new Vector2(0, 160);  // he looks out of his handbag
        Trolley.Scale = new(1.2f);
        Alongside(Game.Guest.SlideIn(0.8f));
        await Trolley.RollTo(this, 665, -425);
    }

    protected override async Task Steps()
    {
        await Arrive();
        await Wishes.Show(LipstickShopGame.Ways[0]);
        while (!IsWhole) Buy(await Pointed(left[0]).Saying(Voices.ChooseOne).Quietly(left.Count < Articles.Length));
        await all;
        Cheer(Trolley);
        Game.Guest.Cheer();
        using (Allow(Pointed(left[0]), Buy)) await Next();           // who likes takes more
        await all;

        // The lips are led to what they shall fetch. Who likes points at that, or at the stick, or carries it.
        Invitation<Article> Pointed(Article wish)
        {
            var near = left.Except(above);
            return Any(machine.Lips.DroppedOn(OneOf(near, goodMove: wish)), OneOf(near).Pressed().TakesBack(), OneOf(near).DroppedOn(Trolley).TakesBack(),
                OneOf(near).MeantBy(machine.Stick), OneOf([machine.Stick]).HeldFor(0.15f, () => near.First()).TakesBack());
        }
    }

    protected override void Sold(Article article, Image price) => Alongside(game.Crown.Add(price));

    protected override async Task Load(Article article)
    {
        if (machine.Covers(article.Place)) await machine.Lift(article);        // the child hasn't carried it
        article.HasShadow = true;
        await Taste(article);
        await base.Load(article);
    }

    /// <summary>A frog takes everything into his mouth first.</summary>
    async Task Taste(Article article)
    {
        var (frog, size) = (Game.Guest, article.Scale);
        frog.OpenMouth(0.5f);
        article.IsOnTop = true;
        await article.JumpTo(article.Parent!.ToLocal(frog.Mouth), 120, 0.35f, turn: 360);
        Play(Effects.Gulp);
        await article.ScaleTo(0, 0.1f);
        await frog.Squash(0.25f, 0.3f);
        Play(Effects.Pop);
        (article.Scale, article.Turn, article.IsOnTop) = (size, 0, false);
    }

    void Buy(Article article)
    {
        TakeOut(article);
        all = Task.WhenAll(all, Take(article));
        if (LipstickShopGame.IsLipstick(article.Goods) && left.Find(static other => LipstickShopGame.IsLipstick(other.Goods)) is { } other) Alongside(PutOn(other));
    }

    /// <summary>The next thing drops into its place.</summary>
    void TakeOut(Article article)
    {
        left.Remove(article);
        if (!above.TryDequeue(out var next)) return;
        next.Position = new(article.Rest.X, article.Foot + next.Scale.Y * next.Height / 2);
        Alongside(next.DropIn());
    }

    /// <summary>The other lipstick is Pipkin's.</summary>
    async Task PutOn(Article lipstick)
    {
        TakeOut(lipstick);
        lipstick.LetsPressesThrough = true;
        await Passing(lipstick).JumpOnto(Game.Pipkin, 112, -165, 0.75f, height: 200);
        game.Kisses.PutOn(Game.Pipkin, Palette.Red).Scale = new(1.6f);          // over an open mouth
        Game.Pipkin.Cheer(3);
    }
}
