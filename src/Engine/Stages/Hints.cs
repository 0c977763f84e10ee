namespace Pipkin.Engine;

/// <summary>Helps a child who hesitates: what is new wags and is named at once, and after a while a hand shows the gesture.</summary>
public sealed class Hints(Picture hand)
{
    const float Patience = 4, Pause = 1.2f, Width = 170;
    Offer? shown;
    Image? image;
    float idle, gesture;

    internal void Advance(Scene? scene, Pointer pointer, float seconds)
    {
        var offer = scene?.Hint;
        if (offer != shown || scene != image?.Scene) Begin(scene, offer);
        if (offer is null || image is null) return;
        idle = pointer.IsDown ? 0 : idle + seconds;
        image.IsVisible = idle > Patience;
        if (!image.IsVisible) { gesture = 0; return; }
        if (gesture == 0 && offer.Words is { } words) scene!.Speaker.Say(words);
        gesture += seconds;
        Show(offer, gesture / Pause);
        if (gesture > 3 * Pause) (gesture, idle) = (0, Patience / 2);
    }

    void Begin(Scene? scene, Offer? offer)
    {
        (shown, idle, gesture) = (offer, 0, 0);
        if (scene is null || offer is null) { if (image is not null) image.IsVisible = false; return; }
        image?.Remove();
        image = new(scene, hand, width: Width, order: int.MaxValue) { LetsPressesThrough = true, IsVisible = false };
        scene.Loop.Log($"{scene.Name}, {scene.StageName}: waits for {offer}");
        if (offer.IsStanding) return;
        foreach (var thing in offer.Things) if (thing.IsShown) thing.Wobble();
        if (offer.Words is { } words) scene.Speaker.Say(words);
    }

    // The finger tip is at the upper left of the picture.
    void Show(Offer offer, float time)
    {
        if (offer.Things.FirstOrDefault(thing => thing.IsShown) is not { } thing) { image!.IsVisible = false; return; }
        var (from, part) = (thing.Place, time % 1);
        var to = offer.NextPlace ?? offer.Targets.FirstOrDefault(target => target != thing && target.IsShown)?.Place ?? from;
        var tip = offer.Gesture switch
        {
            Gesture.Press => from + new Vector2(0, -40 * MathF.Abs(MathF.Cos(part * MathF.PI))),
            Gesture.Rub => to + new Vector2(120 * MathF.Sin(part * MathF.Tau), 0),
            _ => Vector2.Lerp(from, to, Ease.InOut(Math.Min(1, part * 1.3f))),
        };
        image!.Position = tip + new Vector2(Width * 0.3f, -Width * 0.4f);
        image.Scale = new(offer.Gesture == Gesture.Press && part is > 0.4f and < 0.6f ? 0.9f : 1);
    }
}
