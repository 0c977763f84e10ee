namespace Pipkin.Kit;

/// <summary>All that is in the trolley beeps, piece by piece, and each price hops into the sum.</summary>
public abstract class Checkout : Panel
{
    const int Most = 9;                              // by the child: then the others have seen how it's done
    const float Hurry = 0.45f;
    readonly Shortcut shortcut;

    protected Checkout(ShopGame game, Picture? backdrop = null) : base(game, backdrop) => (Trolley, shortcut) = (game.Trolley, new(this));

    protected Trolley Trolley { get; }
    protected abstract Till Till { get; }
    /// <summary>What the child hears it should do.</summary>
    protected virtual Sound Words => Voices.ScanIt;

    /// <summary>All who belong here come, with what was bought.</summary>
    protected abstract void Arrive(IReadOnlyList<Article> articles);
    /// <summary>What the child can reach of what is left.</summary>
    protected virtual IEnumerable<Article> Near(IReadOnlyList<Article> left) => left;
    /// <summary>What it does with these.</summary>
    protected abstract Invitation<Thing> Chosen(Choice<Thing> articles);
    /// <summary>Beep.</summary>
    protected abstract Task Scan(Article article);
    /// <summary>Where something goes that has beeped.</summary>
    protected abstract Task Keep(Article article);

    protected override async Task Steps()
    {
        var waiting = Trolley.Articles.ToList();
        Arrive(waiting);
        var (underWay, others) = (0, waiting.Count - Most);
        while (waiting.Count > 0)
        {
            var near = Near(waiting);
            var chosen = waiting.Count <= others ? null : await shortcut.Or(Chosen(OneOf<Thing>(near)).Saying(Words).Quietly(Till.Total > 0));
            if (chosen is null) await After(Hurry);  // they hop through by themselves
            var article = chosen as Article ?? waiting[0];      // whatever else was touched means the next one
            waiting.Remove(article);
            Alongside(Buy(article));
        }
        shortcut.Close();
        await Until(() => underWay == 0);
        await Next(Till);

        async Task Buy(Article article)
        {
            underWay++;
            await Scan(article);
            var sum = Till.Add(article.Goods.Price, article.Place);
            await Keep(article);
            await sum;
            underWay--;
        }
    }
}
