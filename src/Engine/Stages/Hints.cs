namespace Pipkin.Engine;

/// <summary>Helps a child who hesitates: what is new wags and is named at once, and after a while a hand shows the gesture.</summary>
public sealed class Hints(Picture hand)
{
    const float Patience = 4, Seconds = 1.6f, Times = 3, Width = 170, Tap = 60, Low = -300;
    static readonly Vector2 tip = new(-25, 108);       // of the finger, from the middle of the hand
    Offer? latest, shown;
    Thing? demonstration, item, target;
    float idle, gesture;

    internal void Advance(Scene? scene, Pointer pointer, float seconds)
    {
        var offer = scene?.Hint;
        if (offer != latest) Begin(scene, offer);
        if (offer is null) return;
        idle = pointer.IsDown ? 0 : idle + seconds;
        if (idle <= Patience) { Hide(); return; }
        if (demonstration is null) Show(scene!);
        if (demonstration is null) return;
        gesture += seconds / Seconds;
        if (gesture < Times) Move(gesture % 1);
        else idle = Patience / 2;
    }

    void Begin(Scene? scene, Offer? offer)
    {
        Hide();
        (latest, idle) = (offer, 0);
        if (scene is null || offer is null) return;
        scene.Loop.Log($"{scene.Name}, {scene.StageName}: waits for {offer}");
        if (offer.IsQuiet) return;
        foreach (var thing in offer.Things) if (thing.IsShown) thing.Wobble();
        if (offer.Words is { } words) scene.Speaker.Say(words);
    }

    void Hide()
    {
        if (demonstration is null) return;
        demonstration.Remove();
        demonstration = null;
    }

    // Something may be offered that is out of sight, as on a closed shelf: then the hand shows the next that isn't.
    void Show(Scene scene)
    {
        foreach (var offer in scene.Offers.Where(static offer => offer.IsForward).OrderBy(static offer => offer.IsStanding))
        {
            if (offer.Things.FirstOrDefault(IsInSight) is not { } thing) continue;
            Show(scene, offer, thing);
            return;
        }
    }

    void Show(Scene scene, Offer offer, Thing thing)
    {
        (shown, item) = (offer, thing);
        target = offer.Targets.FirstOrDefault(target => target != thing && target.IsShown) ?? thing;
        gesture = 0;
        // It comes from below, but for what lies so low that it would hardly be seen.
        var isFromAbove = offer.Gesture == Gesture.Press && thing.Place.Y < Low;
        demonstration = new(scene, order: int.MaxValue) { LetsPressesThrough = true, Turn = isFromAbove ? 180 : 0 };
        if (offer.Gesture != Gesture.Press && thing is Image image && offer.IsCarried(thing))
            _ = new Image(demonstration, image.Picture, width: image.Width) { Scale = image.ScaleInScene, Turn = image.TurnInScene, Opacity = 0.6f };
        _ = new Image(demonstration, hand, -tip.X, -tip.Y, Width, order: 1);
        if (offer.Words is { } words) scene.Speaker.Say(words);
    }

    void Move(float part)
    {
        var (from, to) = (item!.Place, shown!.NextPlace ?? target!.Place);
        demonstration!.Position = shown.Gesture switch
        {
            Gesture.Press => from - new Vector2(0, (demonstration.Turn > 0 ? -Tap : Tap) * MathF.Abs(MathF.Cos(part * MathF.PI))),
            Gesture.Rub => Vector2.Lerp(from, to, Ease.InOut(Math.Min(1, part * 3))) + new Vector2(120 * MathF.Sin(part * 2 * MathF.Tau), 0),
            _ => Vector2.Lerp(from, to, Ease.InOut(Math.Min(1, part * 1.3f))),
        };
    }

    static bool IsInSight(Thing thing) => thing.IsShown && MathF.Abs(thing.Place.X) < 960 && MathF.Abs(thing.Place.Y) < 540;
}
