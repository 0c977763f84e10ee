namespace Pipkin.Kit;

/// <summary>Weigh one thing at a time: they count up, and then the child gets its tag out of them.</summary>
public abstract class Scales(Thing parent, float x, float y) : Thing(parent, x, y, order: 1)
{
    const int Steps = 15;                            // in which they count up

    /// <summary>What they show.</summary>
    public abstract int Weight { get; set; }
    /// <summary>Where things are put.</summary>
    public abstract Thing Plate { get; }

    /// <summary>It thumps down there.</summary>
    public abstract Task Receive(Article article);
    /// <summary>What the child does for its barcode.</summary>
    protected abstract Invitation<Thing> Offer(Article article);
    /// <summary>That is done, and the article gets one.</summary>
    protected abstract Task Tag(Article article);

    /// <summary>It lands, is weighed, and the child has it tagged.</summary>
    /// <param name="waiting">Who touches these means what lies there.</param>
    public async Task Weigh(Article article, Thing[] waiting, Shortcut shortcut)
    {
        await Receive(article);
        for (var step = 1; step <= Steps; step++)
        {
            Weight = article.Goods.Weight * step / Steps;
            Play(Effects.Tick, speed: 0.8f + 0.012f * Weight);
            await After(0.04f);
        }
        Play(Effects.Correct);
        await shortcut.Or(Any(Offer(article), OneOf<Thing>([article]).MeantBy(waiting)));
        await Tag(article);
    }
}
