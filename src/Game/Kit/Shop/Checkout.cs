namespace Pipkin.Kit;

/// <summary>All that is in the trolley comes along a belt. The child pulls it across the scanner, and each price hops into the sum.</summary>
public class Checkout : Panel
{
    const int Seen = 3;                              // on the belt at a time
    const float Front = -310, Gap = 225, Away = -1200, Hurry = 0.45f;
    readonly Trolley Trolley;
    readonly Till Till;
    readonly Scanner Scanner;
    readonly Shortcut Shortcut;
    readonly Belt? Belt;                             // a supermarket's checkout has one already

    public Checkout(Game game, Trolley trolley, Picture? backdrop = null) : base(game, backdrop)
    {
        Trolley = trolley;
        Till = new(this, 90, 65, 470);
        if (backdrop is null) Belt = new(this, -590, -290, 800);
        else TillTable.Lay(this);
        Scanner = new(this, 265, -230, 420);
        Shortcut = new(this);
    }

    float Foot => Belt is null ? -265 : -205;

    protected override async Task Steps()
    {
        Shortcut.Begin();
        Game.Pipkin.PutOn(this, -330, 150);
        Game.Guest.PutOn(this, 480, 150);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) (friend.Scale, friend.Order) = (Vector2.One, Layers.Friends);
        Alongside(Game.Guest.Enter());
        var waiting = Trolley.Articles.ToList();
        foreach (var article in waiting)
        {
            Trolley.Unload(article);
            article.PutOn(this, Away, Foot + article.Height / 2);
            (article.Scale, article.Turn, article.Order) = (Vector2.One, 0, 1);
        }
        Alongside(Trolley.RollTo(this, 655, -105));
        Alongside(Game.Pipkin.Says("Scan it!", Voices.ScanIt, side: -1));
        var underWay = 0;
        while (waiting.Count > 0)
        {
            Advance(waiting);
            var article = (Article)(await Shortcut.Or(Pulled(OneOf<Thing>(waiting.Take(Seen))).Saying(Voices.ScanIt).Quietly(Till.Total > 0)) ?? await First(waiting));
            if (Scanner.Home is not null) Scanner.GoHome();
            waiting.Remove(article);
            Alongside(Buy(article));
        }
        Shortcut.Close();
        await Until(() => underWay == 0);
        Cheer(Trolley);
        await Next();

        async Task Buy(Article article)
        {
            underWay++;
            await Scanner.Scan(article);
            var joy = Scanned(article);
            var sum = Till.Add(article.Goods.Price, article.ToScene(0, article.Height / 2 + 50));
            await Trolley.Load(article);
            await joy;
            await sum;
            underWay--;
        }
    }

    /// <summary>Across the scanner. Who holds that to something means the same.</summary>
    Invitation<Thing> Pulled(Choice<Thing> articles) => Any(articles.DroppedOn(Scanner), Scanner.DroppedOn(articles).TakesBack());

    /// <summary>They rush through by themselves.</summary>
    static async Task<Thing> First(List<Article> waiting)
    {
        await After(Hurry);
        return waiting[0];
    }

    /// <summary>What happens when something has beeped.</summary>
    protected virtual Task Scanned(Article article)
    {
        Game.Guest.Smile();
        return Task.CompletedTask;
    }

    /// <summary>All move up to the scanner.</summary>
    void Advance(List<Article> waiting)
    {
        Belt?.Run(0.5f);
        Game.Play(Effects.WhooshIn);
        foreach (var (i, article) in waiting.Take(Seen).Index()) article.SlideTo(Front - Gap * i);
    }
}
