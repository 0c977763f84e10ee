namespace Pipkin.Kit;

/// <summary>What isn't packed comes out of the trolley, is weighed piece by piece, and goes back with its barcode.</summary>
public class Weighing : Panel
{
    static readonly (float X, float Foot)[] places = [(-810, -190), (-570, -150), (-780, -440), (-530, -420)];
    readonly Trolley trolley;
    readonly Shortcut shortcut;

    public Weighing(Game game, Trolley trolley) : base(game)
    {
        this.trolley = trolley;
        Balance = new(this, -20, -215, 560) { Thumped = Thumped };
        shortcut = new(this);
        ComeLater(Balance);
    }

    protected WeighingScale Balance { get; }

    /// <summary>The guest comes.</summary>
    protected virtual void Arrive() => Alongside(Game.Guest.Enter());
    /// <summary>What happens when something lands on the scale.</summary>
    protected virtual void Thumped(Article article) { }

    protected override async Task Steps()
    {
        Game.Pipkin.Position = new(-330, 150);
        Arrive();
        Alongside(Balance.Enter());
        await trolley.RollTo(this, 545, -150);
        var loose = trolley.Articles.Where(static article => article.Goods.IsWeighed).ToList();
        foreach (var article in loose) trolley.Unload(article);
        await Task.WhenAll(loose.Select((article, i) => article.StandOn(this, places[i].X, places[i].Foot)));
        while (loose.Count > 0 && await shortcut.Or(Any(OneOf<Thing>(loose).DroppedOn(Balance.Plate), OneOf<Thing>(loose).DroppedOn(Balance).TakesBack())
            .Saying(Voices.WeighIt)) is Article article)
        {
            loose.Remove(article);
            await Balance.Weigh(article, shortcut);
            await shortcut.Or(article.DroppedOn(trolley).Saying(Voices.PutItIn));
            Balance.Weight = 0;
            if (loose.Count > 0) Alongside(Load(article));
            else await Load(article);
        }
        await TagAll(loose);
        shortcut.Close();
        Cheer(trolley);
        await Next();
    }

    async Task Load(Article article)
    {
        await trolley.Load(article);
        Game.Celebration.Burst(trolley.Place, 8);
    }

    async Task TagAll(IEnumerable<Article> articles)
    {
        var last = Task.CompletedTask;
        foreach (var article in articles)
        {
            await Balance.Receive(article);
            await article.GetBarcode();
            last = trolley.Load(article);
        }
        await last;
    }
}
