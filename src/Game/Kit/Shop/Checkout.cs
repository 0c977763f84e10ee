namespace Pipkin.Kit;

/// <summary>All that is in the trolley comes along a belt. The child pulls it across the scanner, and each price hops into the sum.</summary>
public class Checkout : Panel
{
    const int Most = 9;                              // by hand: then the others have seen how it's done
    const float Away = -1200, Hurry = 0.45f;
    readonly Trolley trolley;
    readonly Till till;
    readonly Shortcut shortcut;
    readonly Belt? belt;                             // a supermarket's checkout has one already

    public Checkout(Game game, Trolley trolley, Picture? backdrop = null) : base(game, backdrop)
    {
        this.trolley = trolley;
        till = new(this, 90, 65, 470);
        if (backdrop is null) belt = new(this, -590, -290, 800);
        else TillTable.Lay(this);
        Scanner = new(this, 300, -230, 300);
        shortcut = new(this);
    }

    float Foot => belt is null ? -265 : -205;
    /// <summary>Where the first one waits, how far the others are behind it, and how many are seen at a time.</summary>
    protected virtual (float Front, float Gap, int Seen) Row => (-310, 225, 3);
    /// <summary>The next ones come only when all of these are gone.</summary>
    protected virtual bool ComeInGroups => false;
    protected Scanner Scanner { get; }

    protected override async Task Steps()
    {
        Game.Pipkin.PutOn(this, -330, 150);
        Game.Guest.PutOn(this, 480, 150);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) (friend.Scale, friend.Order) = (Vector2.One, Layers.Friends);
        Alongside(Game.Guest.Enter());
        var waiting = trolley.Articles.ToList();
        foreach (var article in waiting)
        {
            trolley.Unload(article);
            article.PutOn(this, Away, Foot + article.Height / 2);
            (article.Scale, article.Turn, article.Order) = (Vector2.One, 0, 1);
        }
        Alongside(Ready());
        Alongside(Game.Pipkin.Says("Scan it!", Voices.ScanIt, side: -1));
        var (underWay, others) = (0, waiting.Count - Most);
        List<Article> there = [];
        while (waiting.Count > 0)
        {
            if (!ComeInGroups || there.Count == 0) there = MoveUp(waiting);
            var pulled = waiting.Count <= others ? null : await shortcut.Or(Pulled(OneOf<Thing>(there)).Saying(Voices.ScanIt).Quietly(till.Total > 0));
            var article = (Article?)pulled ?? await First(waiting);
            if (Scanner.Home is not null) Scanner.GoHome();
            waiting.Remove(article);
            there.Remove(article);
            Alongside(Buy(article));
        }
        shortcut.Close();
        await Until(() => underWay == 0);
        Cheer(till);
        await Next();

        async Task Buy(Article article)
        {
            underWay++;
            await Scan(article);
            var joy = Scanned(article);
            var sum = till.Add(article.Goods.Price, article.ToScene(0, article.Height / 2 + 50));
            await Keep(article);
            await joy;
            await sum;
            underWay--;
        }
    }

    /// <summary>Across the scanner. Who holds that to something means the same.</summary>
    protected virtual Invitation<Thing> Pulled(Choice<Thing> articles) => Any(articles.DroppedOn(Scanner), Scanner.DroppedOn(articles).TakesBack());
    protected virtual Task Scan(Article article) => Scanner.Scan(article);

    /// <summary>They hop through by themselves.</summary>
    static async Task<Article> First(List<Article> waiting)
    {
        await After(Hurry);
        return waiting[0];
    }

    /// <summary>What all of it goes into comes.</summary>
    protected virtual Task Ready() => trolley.RollTo(this, 655, -105);
    /// <summary>Where something goes that has beeped.</summary>
    protected virtual Task Keep(Article article) => trolley.Load(article);
    /// <summary>What happens when something has beeped.</summary>
    protected virtual Task Scanned(Article article)
    {
        Game.Guest.Smile();
        return Task.CompletedTask;
    }

    /// <summary>All move up to the scanner.</summary>
    List<Article> MoveUp(List<Article> waiting)
    {
        var (front, gap, seen) = Row;
        var first = waiting.Take(seen).ToList();
        belt?.Run(0.5f);
        Play(Effects.WhooshIn);
        foreach (var (i, article) in first.Index()) article.SlideTo(front - gap * i);
        return first;
    }
}
