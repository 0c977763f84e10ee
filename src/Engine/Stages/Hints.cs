namespace Pipkin.Engine;

/// <summary>Helps a child who hesitates: what is new wags and is named at once, and after a while a hand shows the gesture.</summary>
/// <param name="alike">All that means the same as these words, if there is more than one way to say them.</param>
public sealed class Hints(Picture hand, Func<Sound, Sound[]>? alike = null)
{
    const float AtOnce = 0.3f, Soon = 1, FirstPause = 2.6f, LongestPause = 20, Tap = 0.3f;
    readonly Prompter prompter = new(alike ?? (static words => [words]));
    Offer? latest;
    Demonstration? demonstration;
    float idle, held, pause;

    /// <summary>The child has just tried something else: it needn't wait long.</summary>
    internal void Hurry(bool isAtOnce = false) => pause = MathF.Min(pause, MathF.Max(0, idle) + (isAtOnce ? AtOnce : Soon));

    /// <summary>For so long there is something else to look at.</summary>
    public void Wait(float seconds) => idle = -seconds;

    internal void Advance(Scene? scene, Pointer pointer, float seconds)
    {
        prompter.Advance(seconds);
        var offer = scene?.Hint;
        if (offer != latest) Begin(scene, offer);
        if (offer is null) return;
        var isWatching = offer.IsStanding && offer.Stage.IsServing;
        held = pointer.Held is null ? 0 : held + seconds;
        if (isWatching || pointer.IsDown) prompter.Wait();
        if (prompter.IsDue) prompter.Repeat(Next(scene!)?.Offer);
        var isBusy = held > Tap;                     // who only taps is still looking for what to do
        idle = isWatching ? 0 : isBusy ? idle : idle + seconds;
        if (offer.Gesture == Gesture.Hold && pointer.Held is { } working && offer.Has(working)) (idle, pause) = (0, Soon);      // it knows how, until it stops
        // And neither has to be shown at once nor left alone for long.
        if (isBusy && offer.Gesture == Gesture.Rub && offer.Has(pointer.Held!)) (idle, pause) = (0, FirstPause);
        if (isBusy || idle <= pause) { Hide(); return; }
        if (demonstration is null && Next(scene!) is var (due, thing))
        {
            demonstration = new(scene!, due, thing, hand);
            prompter.Tell(due);
        }
        if (demonstration?.GoOn(seconds) == false) (idle, pause) = (0, MathF.Min(2 * pause, LongestPause));
    }

    void Begin(Scene? scene, Offer? offer)
    {
        Hide();
        prompter.Wait();
        (latest, idle, pause) = (offer, 0, offer is { IsShownAtOnce: true } ? Soon : FirstPause);
        if (scene is null || offer is null) return;
        scene.Loop.Log($"{scene.Name}, {scene.StageName}: waits for {offer}");
        if (offer.IsQuiet) return;
        foreach (var thing in offer.Things) if (thing.IsShown) thing.Wobble(MathF.Min(9, 2400 / thing.AllVisible().Max(static part => part.Extent.X)));   // large ones less
        prompter.Tell(offer);
    }

    void Hide()
    {
        demonstration?.Remove();
        demonstration = null;
    }

    // Something may be offered that is out of sight, as on a closed shelf: then it is the next that isn't.
    static (Offer Offer, Thing Thing)? Next(Scene scene)
    {
        foreach (var offer in scene.Offers.Where(static offer => offer.IsForward).OrderBy(static offer => !offer.IsShownFirst).ThenBy(static offer => offer.IsStanding))
            if (offer.Things.Where(IsInSight).OrderBy(thing => thing != offer.GoodMove).ThenBy(thing => IsHidden(thing, offer)).FirstOrDefault() is { } thing)
                return (offer, thing);
        return null;

        // Something flies past behind a friend. A whisk in its bowl isn't hidden, where the bowl will do as well.
        bool IsHidden(Thing thing, Offer offer) => scene.TopmostAt(thing.PlaceToTouch()) is not { } top || !offer.Things.Any(top.IsPartOf);
    }

    static bool IsInSight(Thing thing) => thing.IsShown && MathF.Abs(thing.Place.X) < 960 && MathF.Abs(thing.Place.Y) < 540;
}
