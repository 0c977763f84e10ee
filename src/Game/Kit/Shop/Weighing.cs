namespace Pipkin.Kit;

/// <summary>What isn't packed comes out of the trolley, is weighed piece by piece, and goes back with its barcode.</summary>
public class Weighing : Panel
{
    static readonly (float X, float Foot)[] places = [(-810, -190), (-570, -150), (-780, -440), (-530, -420)];
    readonly Trolley Trolley;
    readonly Shortcut Shortcut;

    public Weighing(Game game, Trolley trolley) : base(game)
    {
        Trolley = trolley;
        Balance = new(this, -20, -215, 560) { Thumped = Thumped };
        Shortcut = new(this);
        ComeLater(Balance);
    }

    protected WeighingScale Balance { get; }

    /// <summary>The guest comes.</summary>
    protected virtual void Arrive() => Alongside(Game.Guest.Enter());
    /// <summary>What happens when something lands on the scale.</summary>
    protected virtual void Thumped(Article article) { }

    protected override async Task Steps()
    {
        Shortcut.Begin();
        Game.Pipkin.Position = new(-330, 150);
        Arrive();
        Alongside(Balance.Enter());
        await Trolley.RollTo(this, 545, -150);
        var loose = Trolley.Articles.Where(static article => article.Goods.IsWeighed).ToList();
        foreach (var article in loose) Trolley.Unload(article);
        await Task.WhenAll(loose.Select((article, i) => article.StandOn(this, places[i].X, places[i].Foot)));
        while (loose.Count > 0 && await Shortcut.Or(Any(OneOf<Thing>(loose).DroppedOn(Balance.Plate), OneOf<Thing>(loose).DroppedOn(Balance).TakesBack())
            .Saying(Voices.WeighIt)) is Article article)
        {
            loose.Remove(article);
            await Balance.Weigh(article, Shortcut);
            await Shortcut.Or(article.DroppedOn(Trolley).Saying(Voices.PutItIn));
            Balance.Weight = 0;
            if (loose.Count > 0) Alongside(Load(article));
            else await Load(article);
        }
        await TagAll(loose);
        Shortcut.Close();
        Cheer(Trolley);
        await Next();
    }

    async Task Load(Article article)
    {
        await Trolley.Load(article);
        Game.Celebration.Burst(Trolley.Place, 8);
    }

    async Task TagAll(IEnumerable<Article> articles)
    {
        foreach (var article in articles)
        {
            await article.GetBarcode();
            await Trolley.Load(article);
        }
    }
}
