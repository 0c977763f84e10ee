/*
 * Runs the weighing step: the trolley rolls in, its loose articles are set out, and each goes over
 * the scales and back into the trolley. The shortcut can end the child's part at any turn; what is
 * still loose then goes through TagAll without it.
 */
namespace Pipkin.Kit;

/// <summary>What isn't packed comes out of the trolley, is weighed piece by piece, and goes back with its barcode.</summary>
public abstract class Weighing : Panel
{
    /// <summary>
    /// UnloadLoose pairs articles with these one to one, so only the first four find a spot.
    /// </summary>
    static readonly (float X, float Foot)[] places = [(-800, -150), (-540, -120), (-810, -470), (-520, -460)];       // until they are weighed
    const float Large = 1.35f;
    readonly Trolley trolley;
    readonly Shortcut shortcut;

    protected Weighing(Game game, Trolley trolley) : base(game) => (this.trolley, shortcut) = (trolley, new(this));

    protected abstract Scales Balance { get; }
    /// <summary>The guest comes.</summary>
    protected abstract void Arrive();
    /// <summary>How it brings that back into the trolley.</summary>
    protected virtual Invitation<Thing> Taken(Article article) => article.DroppedOn(trolley).Saying(Voices.PutItIn);

    protected override async Task Steps()
    {
        ComeLater(Balance);
        Game.Pipkin.Position = new(-370, Game.Pipkin.HeightAt(View, View.Friend));
        Arrive();
        Alongside(Balance.Enter());
        await trolley.RollTo(this, 560, -440);
        var loose = (await trolley.UnloadLoose(this, places, Large)).ToList();
        // Or gives null once the shortcut is pressed or already open; the pattern then fails and
        // the loop ends with the rest still in loose.
        while (loose.Count > 0 && await shortcut.Or(Laid(OneOf<Thing>(loose)).Saying(Voices.WeighIt)) is Article article)
        {
            loose.Remove(article);
            Thing[] waiting = [.. loose];
            await Balance.Weigh(article, waiting, shortcut);
            // The result is dropped: even if the shortcut is pressed here, this article still goes
            // into the trolley below.
            await shortcut.Or(Any(Taken(article), OneOf<Thing>([article]).MeantBy(waiting)));
            Balance.Weight = 0;
            // While others wait the child can go on during the jump; the last jump is awaited, so
            // that it has landed before Next.
            if (loose.Count > 0) Alongside(Load(article));
            else await Load(article);
        }
        await TagAll(loose);
        shortcut.Close();
        await Next(trolley);
    }

    Invitation<Thing> Laid(Choice<Thing> loose) => Any(loose.DroppedOn(Balance.Plate), loose.DroppedOn(Balance).TakesBack());

    async Task Load(Article article)
    {
        await trolley.Load(article);
        Game.Celebration.Burst(trolley.Place, 8);
    }

    async Task TagAll(IEnumerable<Article> articles)
    {
        // Each load overlaps the next article's turn on the scales, and only the final one is
        // awaited. With nothing loose this is done at once.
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
