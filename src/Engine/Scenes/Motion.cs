namespace Pipkin.Engine;

enum Trait { Position, Turn, Scale, Opacity, Tint, Fill, Shift, Sway, Stretch }

/// <summary>
/// A change of one trait of a thing over time. Overtaken by a later one, or when its thing goes, it counts as finished. It is an
/// error to overtake what a script waits for: two scripts would pull at one thing.
/// </summary>
public class Motion : Moment
{
    private protected readonly Thing thing;
    readonly Thing? parent;
    readonly Trait trait;
    readonly float seconds;
    readonly Func<float, float> ease;
    float elapsed;
    bool yields;

    internal Motion(Thing thing, Trait trait, Vector4 to, float seconds, float delay = 0, Func<float, float>? ease = null, Clock? clock = null)
    {
        (this.thing, parent, this.trait, this.seconds, To, elapsed, this.ease) = (thing, thing.Parent, trait, seconds, to, -delay, ease ?? Ease.Out);
        if (delay <= 0) Begin();
        (clock ?? thing.Scene.Clock).Add(this);
    }

    internal Vector4 To { get; private set; }
    private protected Vector4 From { get; private set; }
    internal bool IsOver { get; private set; }
    internal override bool HasCome => IsOver;

    private protected virtual Vector4 At(float part) => Vector4.Lerp(From, To, ease(part));
    private protected virtual Vector4 End => trait == Trait.Turn ? new(To.X % 360, 0, 0, 0) : To;
    private protected virtual void Ended() { }
    /// <summary>Whoever needs the thing earlier may have it: the script that waits for this goes on all the same.</summary>
    public Motion Yields()
    {
        yields = true;
        return this;
    }

    /// <summary>With its end the thing is gone for good.</summary>
    public async Task AndGone()
    {
        await this;
        thing.Remove();
    }

    /// <summary>Leaves nothing behind, so that it may disturb others of its kind.</summary>
    private protected virtual bool IsPassing => false;

    internal void Stop()
    {
        if (IsOver) return;
        IsOver = true;
        Ended();
    }

    // The start is read when the delay is over: something else may have moved the thing meanwhile.
    void Begin()
    {
        var isMove = trait == Trait.Position;
        if (thing.IsGone || isMove && thing.Parent != parent) { Stop(); return; }
        if (isMove) thing.LeaveHand();
        Overtake(thing.Motions[(int)trait]);
        thing.Motions[(int)trait] = this;
        From = thing.Read(trait);
        if (trait == Trait.Turn) From = new(Start(From.X, To.X), 0, 0, 0);
    }

    void Overtake(Motion? other)
    {
        if (other is { IsOver: false, IsPassing: false, yields: false, AwaitedBy: { IsOver: false } stage })
            stage.Report(new InvalidOperationException($"Two scripts change the {trait} of {thing} on {thing.Parent} at once, and one of them waits for it."));
        other?.Stop();
    }

    // A turn takes the short way, unless it is told to go round at least once. Who wants a thing upright again never means that.
    static float Start(float from, float to)
    {
        const float circle = 359.9f;                 // what adds one to its turn is a little off
        return MathF.Abs(to) > 180 && MathF.Abs(to - from) > circle ? from : to - MathF.IEEERemainder(to - from, 360);
    }

    internal void Advance(float time)
    {
        if (IsOver) return;
        var waited = elapsed < 0;
        elapsed += time;
        if (elapsed < 0) return;
        if (waited) Begin();
        if (IsOver) return;
        var part = seconds <= 0 ? 1 : MathF.Min(1, elapsed / seconds);
        thing.Write(trait, part < 1 ? At(part) : End);
        if (part == 1) Stop();
    }
}

/// <summary>The way home of something that was carried. It runs on beneath a popup.</summary>
sealed class Flight(Thing thing, Vector2 home, float seconds, Clock clock) : Motion(thing, Trait.Position, new(home, 0, 0), seconds, 0, Ease.Out, clock)
{
    private protected override void Ended() => (thing.IsOnTop, thing.Home) = (false, null);
}

/// <summary>A move through the air, as high above the straight way as it says.</summary>
sealed class Jump(Thing thing, Vector2 to, float height, float seconds, float delay)
    : Motion(thing, Trait.Position, new(to, 0, 0), seconds, delay, Ease.Linear)
{
    private protected override Vector4 At(float part) => base.At(part) + new Vector4(0, 4 * height * part * (1 - part), 0, 0);
}

/// <summary>A move that is described by how far beside its goal the thing still is.</summary>
sealed class Approach(Thing thing, Vector2 to, Func<float, Vector2> beside, float seconds) : Motion(thing, Trait.Position, new(to, 0, 0), seconds, 0, Ease.Linear)
{
    public bool IsCarried { get; init; }
    private protected override Vector4 At(float part) => To + new Vector4(beside(part), 0, 0);
}

/// <summary>A move along a smooth line through all its points.</summary>
sealed class Walk(Thing thing, Vector2[] points, float seconds, Func<float, float>? ease)
    : Motion(thing, Trait.Position, new(points[^1], 0, 0), seconds, ease: ease ?? Ease.InOut)
{
    readonly Func<float, float> pace = ease ?? Ease.InOut;

    private protected override Vector4 At(float part)
    {
        var way = Math.Clamp(pace(part), 0, 1) * points.Length;
        var leg = Math.Min((int)way, points.Length - 1);
        return new(Spline(Point(leg - 2), Point(leg - 1), Point(leg), Point(leg + 1), way - leg), 0, 0);
    }

    Vector2 Point(int index) => index < 0 ? new(From.X, From.Y) : points[Math.Min(index, points.Length - 1)];

    static Vector2 Spline(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * (b - c) + d - a) * t * t * t);
}

/// <summary>There and back again, weaker each time.</summary>
sealed class Swing(Thing thing, Trait trait, Vector4 by, float seconds, float times)
    : Motion(thing, trait, by, seconds, 0, Ease.Linear)
{
    private protected override Vector4 At(float part) => To * (MathF.Sin(part * times * MathF.Tau) * (1 - part));
    private protected override Vector4 End => Vector4.Zero;
    private protected override bool IsPassing => true;
}
