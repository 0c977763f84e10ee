namespace Pipkin.Kit;

/// <summary>An arm of somebody behind the counter. Wherever its paw goes the sleeve follows, as long as it has to be. Whoever asks something of it last is served.</summary>
public sealed class Arm : Thing
{
    // Seen from the middle of its owner, whose width is 1.
    static readonly Vector2 onCounter = new(0.303f, -0.628f), shoulder = new(0.29f, -0.51f), elbow = new(0.565f, -0.54f);
    const float Thick = 0.19f, Wrist = 0.12f, Lifted = 0.04f, Held = 0.05f, Ears = 0.3f, Forearm = 0.3f, Longest = 1;

    readonly Character owner;
    readonly Image lying, open, closed;
    readonly Band sleeve;
    readonly float width;
    readonly Queue<(Vector2 Place, float Seconds)> way = [];
    Vector2 from, paw;                               // seen from its owner
    float elapsed;
    bool isOverCounter;

    /// <param name="side">-1 is the child's left.</param>
    internal Arm(Character owner, Faces faces, int side) : base(owner)
    {
        (this.owner, Side, width) = (owner, side, 2 * owner.Extent.X);
        Position = from = paw = Resting;
        lying = new(this, faces.LyingPaw, width: 0.212f * width);
        sleeve = new(this, faces.Cloth, Thick * width, order: -1) { Rings = faces.Rings, Taper = (1.25f, 0.8f) };
        Paw = new(this);
        open = new(Paw, faces.OpenPaw, width: 0.3f * width);
        closed = new(Paw, faces.ClosedPaw, width: 0.3f * width) { IsVisible = false };
    }

    internal int Side { get; }
    /// <summary>How thick its muscles are: 1 is nothing to boast of.</summary>
    public float Strength { set => sleeve.Thickness = value * Thick * width; }
    /// <summary>What is put into it is lifted and waved too.</summary>
    public Thing Paw { get; }
    /// <summary>Its toes lie across the handle of what it holds.</summary>
    public bool IsClosed { set => (open.IsVisible, closed.IsVisible) = (!value, value); }
    public bool IsResting => way.Count == 0 && paw == Resting;

    internal Vector2 Resting => At(onCounter);
    /// <summary>Where its paw will be once it has done what it is doing.</summary>
    internal Vector2 Goal => way.Count > 0 ? way.Last().Place : paw;
    Vector2 At(Vector2 part) => width * part * new Vector2(Side, 1);

    /// <summary>Lifts its paw to this place of its owner, and keeps it there.</summary>
    public async Task Raise(float x, float y, float seconds = 0.25f) => await After(Go(false, (BelowEars(x, y), seconds)));

    /// <summary>Reaches out over the counter to this place of the scene.</summary>
    public async Task Poke(Vector2 place) => await After(Go(true, (Touching(place), 0.4f)));

    /// <summary>Is at once this part of the way from the counter to a place of its owner.</summary>
    public void Lift(float x, float y, float part = 1)
    {
        Go(false);
        from = paw = Vector2.Lerp(Resting, BelowEars(x, y), part);
    }

    /// <summary>Is at once this part of the way to a place of the scene.</summary>
    public void Creep(Vector2 place, float part)
    {
        Go(true);
        from = paw = Vector2.Lerp(Resting, Touching(place), part);
    }

    /// <summary>Back onto the counter.</summary>
    public async Task DrawBack(float seconds = 0.3f) => await After(Go(isOverCounter, (Resting, seconds)));

    /// <summary>Reaches over the counter, sets down at its place what was waiting for its turn, and goes home. What belongs far away is pushed there.</summary>
    public async Task Bring(Thing thing)
    {
        if (thing.Show() is not { } place) return;
        const float seconds = 0.45f;
        var size = thing.Scale;
        from = paw = At(elbow);
        var way = thing.Parent!.ToLocal(owner.ToScene(paw)) - place;
        var there = owner.ToLocal(thing.ToScene(0, 0.8f * thing.Extent.Y));
        Go(true, (Vector2.Lerp(paw, there, MathF.Min(1, Longest * width / Vector2.Distance(paw, there))), seconds), (Resting, 0.3f));
        thing.Scale = 0.3f * size;
        Alongside(thing.ScaleTo(size, seconds));
        await thing.ApproachTo(place, part => way * (1 - Ease.InOut(part)), seconds);
        Scene.Speaker.Play(Effects.DropSoft);
    }

    /// <summary>Goes from place to place of its owner, each with the seconds that it takes. How long that is in all.</summary>
    internal float Go(bool isOverCounter, params (Vector2 Place, float Seconds)[] way)
    {
        this.way.Clear();
        foreach (var leg in way) this.way.Enqueue(leg);
        (this.isOverCounter, from, elapsed) = (isOverCounter, paw, 0);
        return way.Sum(static leg => leg.Seconds);
    }

    /// <summary>So far out towards this place of the scene, seen from its owner.</summary>
    internal Vector2 Towards(Vector2 place, float part) =>
        At(elbow) + part * width * Direction(At(elbow), owner.ToLocal(place));

    // Its toes touch it, not its palm.
    Vector2 Touching(Vector2 place)
    {
        var there = owner.ToLocal(place);
        return there - Held * width * Direction(At(elbow), there);
    }

    // An arm is no pole.
    Vector2 BelowEars(float x, float y) => new(x, MathF.Min(y, Ears * width));

    static Vector2 Direction(Vector2 from, Vector2 to) => (to - from) / MathF.Max(1, Vector2.Distance(from, to));

    protected override void Advance(float seconds)
    {
        if (way.TryPeek(out var leg))
        {
            elapsed += seconds;
            var part = elapsed < leg.Seconds ? elapsed / leg.Seconds : 1;
            paw = Vector2.Lerp(from, leg.Place, Ease.InOut(part));
            if (part == 1) (from, elapsed, _) = (paw, 0, way.Dequeue());
        }
        var lifted = Vector2.Distance(paw, Resting) / width;
        var isOut = lifted > Lifted;
        (lying.IsVisible, Paw.IsVisible, sleeve.IsVisible) = (!isOut, isOut, isOut);
        Lie(isOut && isOverCounter && owner.IsShown ? Scene : owner, isOut);
        if (isOut) Bend(MathF.Min(1, 6 * lifted));
    }

    /// <summary>On the counter, before its owner, or over all that stands on the table.</summary>
    void Lie(Thing layer, bool isOut)
    {
        if (Parent != layer) PutOn(layer);
        Order = layer != owner ? Layers.Controls - 2 : isOut ? 2 : 0;
        (Scale, Turn, LetsPressesThrough) = (layer == owner ? Vector2.One : owner.ScaleInScene, 0, layer != owner);
        Position = layer.ToLocal(owner.ToScene(paw));
    }

    /// <summary>From the shoulder on its owner's jacket round an elbow that is always bent: up where it reaches far over the table, and else down or out.</summary>
    void Bend(float part)
    {
        var (begin, beside) = (At(shoulder), At(elbow));
        var far = MathF.Max(0, Side * (paw.X - beside.X));
        var high = MathF.Max(0, paw.Y - beside.Y - far - Forearm * width);
        var low = Math.Clamp(0.6f - (paw.Y - beside.Y) / (0.25f * width), 0, 1);      // 1 where the paw is on the table
        beside += new Vector2(Side * 0.4f * (far + high), low * MathF.Min(0.2f * width, 0.16f * far) + 0.3f * high);
        var bend = Vector2.Lerp(begin, beside, part);
        var way = Direction(bend, paw);
        sleeve.Lie(begin - paw, bend - paw, -Wrist * width * way);
        Paw.Turn = MathF.Atan2(-way.X, way.Y) * (180 / MathF.PI);
    }
}
