namespace Pipkin.Engine;

/// <summary>Helps a child who hesitates: what is new wags and is named at once, and after a while a hand shows the gesture.</summary>
/// <param name="alike">All that means the same as these words, if there is more than one way to say them.</param>
public sealed class Hints(Picture hand, Func<Sound, Sound[]>? alike = null)
{
    const float AtOnce = 0.3f, Soon = 1, FirstPause = 2.6f, LongestPause = 20, Seconds = 1.6f, Times = 3, Tap = 0.3f;
    readonly Prompter prompter = new(alike ?? (static words => [words]));
    Offer? latest, shown;
    Thing? demonstration, item, target;
    PointingHand? finger;
    Vector2 beside;                                  // from the middle of what is to be pressed to where the finger does it
    float idle, held, pause, gesture;

    /// <summary>The child has just tried something else: it needn't wait long.</summary>
    internal void Hurry() => pause = MathF.Min(pause, MathF.Max(0, idle) + Soon);

    /// <summary>For so long there is something else to look at.</summary>
    public void Wait(float seconds) => idle = -seconds;

    internal void Advance(Scene? scene, Pointer pointer, float seconds)
    {
        prompter.Advance(seconds);
        var offer = scene?.Hint;
        if (offer != latest) Begin(scene, offer);
        if (offer is null) return;
        var isWatching = offer.IsStanding && offer.Stage.IsServing;
        held = pointer.Hand is null ? 0 : held + seconds;
        if (isWatching || pointer.IsDown) prompter.Wait();
        if (prompter.IsDue) prompter.Repeat(Next(scene!)?.Offer);
        var isBusy = held > Tap;                     // who only taps is still looking for what to do
        idle = isWatching ? 0 : isBusy ? idle : idle + seconds;
        if (offer.Gesture == Gesture.Hold && pointer.Hand is { } working && offer.Has(working)) (idle, pause) = (0, Soon);      // it knows how, until it stops
        // And no longer has to be shown at once.
        if (isBusy && offer.IsShownAtOnce && offer.Gesture == Gesture.Rub && offer.Has(pointer.Hand!)) (idle, pause) = (0, FirstPause);
        if (isBusy || idle <= pause) { Hide(); return; }
        if (demonstration is null && Next(scene!) is var (due, thing)) Show(scene!, due, thing);
        if (demonstration is null) return;
        gesture += seconds / Seconds;
        if (gesture < Times) Move(shown!.Gesture == Gesture.Hold && !IsPushed ? gesture / Times : gesture % 1);
        else (idle, pause) = (0, MathF.Min(2 * pause, LongestPause));
    }

    void Begin(Scene? scene, Offer? offer)
    {
        Hide();
        prompter.Wait();
        (latest, idle, pause) = (offer, 0, offer is { IsShownAtOnce: true } ? AtOnce : FirstPause);
        if (scene is null || offer is null) return;
        scene.Loop.Log($"{scene.Name}, {scene.StageName}: waits for {offer}");
        if (offer.IsQuiet) return;
        foreach (var thing in offer.Things) if (thing.IsShown) thing.Wobble();
        prompter.Tell(offer);
    }

    void Hide()
    {
        if (demonstration is null) return;
        demonstration.Remove();
        demonstration = null;
    }

    // Something may be offered that is out of sight, as on a closed shelf: then it is the next that isn't.
    static (Offer Offer, Thing Thing)? Next(Scene scene)
    {
        foreach (var offer in scene.Offers.Where(static offer => offer.IsForward).OrderBy(static offer => !offer.IsShownFirst).ThenBy(static offer => offer.IsStanding))
            if (offer.Things.OrderBy(thing => thing != offer.GoodMove).FirstOrDefault(IsInSight) is { } thing) return (offer, thing);
        return null;
    }

    void Show(Scene scene, Offer offer, Thing thing)
    {
        (shown, item) = (offer, thing);
        target = offer.Targets.FirstOrDefault(target => target != thing && target.IsShown) ?? thing;
        beside = offer.Gesture == Gesture.Press ? thing.PlaceToTouch() - thing.Place : default;
        gesture = 0;
        demonstration = new(scene, order: int.MaxValue) { LetsPressesThrough = true, IsOnTop = true };
        if (offer.IsCarried(thing)) _ = new Ghost(demonstration, thing);
        finger = new(demonstration, hand, beside == default ? thing.Extent * thing.ScaleInScene : default, offer.Gesture == Gesture.Rub && thing == target ? [Front]
            : [thing.Place + beside, Goal + beside],
            [.. scene.Offers.SelectMany(static offer => offer.Things.Concat(offer.Targets)).Where(other => other.IsShown && !thing.IsPartOf(other)),
                .. Texts(scene)]);
        prompter.Tell(offer);
    }

    static IEnumerable<Label> Texts(Thing thing) => thing.Children.SelectMany(Texts).Concat(thing.Children.OfType<Label>());

    /// <summary>Held and led away from the child, again and again.</summary>
    bool IsPushed => shown!.Round is { X: 0, Y: > 0 };

    void Move(float part)
    {
        var (from, to) = (item!.Place, Goal);
        var arrived = Ease.InOut(Math.Min(1, part * 3));
        demonstration!.Position = shown!.Gesture switch
        {
            Gesture.Press => from + beside,
            Gesture.Trace => shown.PlaceAhead(Ease.InOut(Math.Min(1, part * 1.3f))),
            Gesture.Rub when item == target => Front + new Vector2(MathF.Max(120, 0.4f * item.Extent.X * item.ScaleInScene.X) * MathF.Sin(part * 2 * MathF.Tau), 0),
            Gesture.Rub => Vector2.Lerp(from, to, arrived) + arrived * MathF.Sin(part * 2 * MathF.Tau) * Stroke,
            Gesture.Hold when IsPushed => to + (2 * Ease.InOut(part) - 1) * shown.Round,
            Gesture.Hold when shown.Round != default => shown.Round * new Vector2(MathF.Cos(part * Times * MathF.Tau), MathF.Sin(part * Times * MathF.Tau)) + to,
            _ => Vector2.Lerp(from, to, Ease.InOut(Math.Min(1, part * (shown.Gesture == Gesture.Hold ? 4 : 1.3f)))),
        };
        finger!.Lift(shown.Gesture switch
        {
            Gesture.Press => MathF.Max(0, 1.6f * MathF.Abs(MathF.Cos(part * MathF.PI)) - 0.6f),      // it stays down long enough to be seen
            Gesture.Hold => MathF.Max(0, MathF.Abs(2 * part - 1) * 10 - 9),      // comes down, and stays there until the end
            _ => 0,
        });
    }

    // A rolling pin, or whatever else is that wide, doesn't roll along itself.
    Vector2 Stroke => item!.Extent.X > 2 * item.Extent.Y ? new(0, 0.6f * target!.Extent.Y * target.ScaleInScene.Y)
        : new(MathF.Max(120, 0.6f * target!.Extent.X * target.ScaleInScene.X), 0);

    // Beside what stands on it.
    Vector2 Front => item!.Place - new Vector2(0, 0.3f * item.Extent.Y * item.ScaleInScene.Y);

    // What is taller than its target stands there with its foot, but at a mouth. A tool comes there with the end that works.
    Vector2 Goal => target!.ToScene(target.Opening) + (item != target && item!.WorkingEnd != default ? item.Place - item.ToScene(item.WorkingEnd)
        : shown!.Gesture == Gesture.Drop && target.Opening == default ? new Vector2(0, MathF.Max(0, Tall(item!) - Tall(target))) : default);

    static float Tall(Thing thing) => thing.Extent.Y * thing.ScaleInScene.Y;

    static bool IsInSight(Thing thing) => thing.IsShown && MathF.Abs(thing.Place.X) < 960 && MathF.Abs(thing.Place.Y) < 540;
}
