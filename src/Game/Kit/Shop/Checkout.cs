namespace Pipkin.Kit;

/// <summary>All that is in the trolley comes along a belt. The child pulls it across the scanner, and each price hops into the sum.</summary>
public class Checkout : Panel
{
    const int Seen = 3, Most = 9;                    // on the belt at a time, and by hand: then the others have seen how it's done
    const float Front = -310, Gap = 225, Away = -1200, Hurry = 0.45f;
    readonly Trolley trolley;
    readonly Till till;
    readonly Scanner scanner;
    readonly Shortcut shortcut;
    readonly Belt? belt;                             // a supermarket's checkout has one already

    public Checkout(Game game, Trolley trolley, Picture? backdrop = null) : base(game, backdrop)
    {
        this.trolley = trolley;
        till = new(this, 90, 65, 470);
        if (backdrop is null) belt = new(this, -590, -290, 800);
        else TillTable.Lay(this);
        scanner = new(this, 300, -230, 300);
        shortcut = new(this);
    }

    float Foot => belt is null ? -265 : -205;

    protected override async Task Steps()
    {
        shortcut.Begin();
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
        while (waiting.Count > 0)
        {
            Advance(waiting);
            var pulled = waiting.Count <= others ? null : await shortcut.Or(Pulled(OneOf<Thing>(waiting.Take(Seen))).Saying(Voices.ScanIt).Quietly(till.Total > 0));
            var article = (Article?)pulled ?? await First(waiting);
            if (scanner.Home is not null) scanner.GoHome();
            waiting.Remove(article);
            Alongside(Buy(article));
        }
        shortcut.Close();
        await Until(() => underWay == 0);
        Cheer(till);
        await Next();

        async Task Buy(Article article)
        {
            underWay++;
            await scanner.Scan(article);
            var joy = Scanned(article);
            var sum = till.Add(article.Goods.Price, article.ToScene(0, article.Height / 2 + 50));
            await Keep(article);
            await joy;
            await sum;
            underWay--;
        }
    }

    /// <summary>Across the scanner. Who holds that to something means the same.</summary>
    Invitation<Thing> Pulled(Choice<Thing> articles) => Any(articles.DroppedOn(scanner), scanner.DroppedOn(articles).TakesBack());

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
    void Advance(List<Article> waiting)
    {
        belt?.Run(0.5f);
        Play(Effects.WhooshIn);
        foreach (var (i, article) in waiting.Take(Seen).Index()) article.SlideTo(Front - Gap * i);
    }
}
