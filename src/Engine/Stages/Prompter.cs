namespace Pipkin.Engine;

/// <summary>Says what is to be done: when that is new, and again and again while nobody touches anything.</summary>
/// <param name="alike">All that means the same as these words. What is heard often is said in other words each time.</param>
sealed class Prompter(Func<Sound, Sound[]> alike)
{
    const float First = 10, Again = 12, JustNow = 3, Rest = 8, Minute = 60;
    readonly List<(Sound Words, float Time)> said = [];
    Stage? begun;                                    // it has said its first words
    float now, due;

    /// <summary>The child is busy, or has something new to do.</summary>
    public void Wait() => due = now + First;

    public bool IsDue => now >= due;
    public void Advance(float seconds) => now += seconds;

    /// <param name="offer">What the child could do.</param>
    public void Repeat(Offer? offer)
    {
        if (offer?.Words is { } words) Say(offer, Fresh(words));
        due = now + Again;
    }

    // The same step may come again at once: the child has just heard what it is about. A third time in a minute only nags. But each table begins with words.
    public void Tell(Offer offer)
    {
        if (offer.Words is not { } words) return;
        var isNews = offer.Stage != begun;
        said.RemoveAll(line => line.Time < now - Minute);
        if (said.Exists(line => line.Time > now - (isNews ? JustNow : Rest) && alike(words).Contains(line.Words))) return;
        var fresh = Fresh(words);
        if (!isNews && said.Count(line => line.Words == fresh) > 1) return;
        Say(offer, fresh);
        Wait();
    }

    void Say(Offer offer, Sound words)
    {
        said.Add((words, now));
        begun = offer.Stage;
        offer.Stage.Scene.Speaker.Ask(words, () => offer.IsOpen);
    }

    /// <summary>What wasn't heard for the longest time.</summary>
    Sound Fresh(Sound words) => alike(words).MinBy(other => said.FindLastIndex(line => line.Words == other))!;
}
