using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>An arm of somebody behind the counter. Wherever its paw goes the sleeve follows, as long as it has to be. Whoever asks something of it last is served.</summary>
public sealed class Arm : Thing
{
    // Seen from the middle of its owner, whose width is 1.
    static readonly Vector2 onCounter = new(0.303f, -0.628f), shoulder = new(0.28f, -0.55f), elbow = new(0.39f, -0.72f);
    const float Thick = 0.2f, Wrist = 0.12f, Lifted = 0.04f, Held = 0.05f, Ears = 0.55f, Longest = 1;
    public const float Usual = 0.2f;
    /// <summary>Hardly farther than usual, but raised it comes out of the coat, and not out of the counter.</summary>
    public const float Free = Usual + 0.01f;

    readonly Character owner;
    readonly Image lying, open, closed;
    readonly Band sleeve;
    readonly SKPath coat, counter;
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
        sleeve = new(this, faces.Cloth, Thick * width, order: -1) { Rings = faces.Rings, Taper = (1, 0.8f) };
        (coat, counter) = (Shape("M68 604C74 546 104 488 170 470H350C416 488 446 546 452 604"), Shape("M-740 604H1260V1604H-740Z"));
        Paw = new(this);
        open = new(Paw, faces.OpenPaw, width: 0.343f * width);
        closed = new(Paw, faces.ClosedPaw, width: 0.343f * width) { IsVisible = false };
    }

    internal int Side { get; }
    /// <summary>How thick its muscles are: 1 is nothing to boast of.</summary>
    public float Strength { set => sleeve.Thickness = value * Thick * width; }
    /// <summary>How far its elbow stands out. If farther than usual, a raised arm isn't propped on the counter: it holds what its owner has on.</summary>
    public float Bend { private get; set; } = Usual;
    /// <summary>What is put into it is lifted and waved too.</summary>
    public Thing Paw { get; }
    /// <summary>Its toes lie across the handle of what it holds.</summary>
    public bool IsClosed { set => (open.IsVisible, closed.IsVisible) = (!value, value); }
    /// <summary>Its paw, as it lies on the counter.</summary>
    public Picture Lying => lying.Picture;
    /// <summary>The same, as it reaches for something.</summary>
    public Picture Open => open.Picture;
    public bool IsResting => way.Count == 0 && paw == Resting;

    internal Vector2 Resting => At(onCounter);
    /// <summary>Where its paw will be once it has done what it is doing.</summary>
    internal Vector2 Goal => way.Count > 0 ? way.Last().Place : paw;
    Vector2 At(Vector2 part) => width * part * new Vector2(Side, 1);

    /// <summary>Lifts its paw to this place of its owner, and keeps it there.</summary>
    public async Task Raise(float x, float y, float seconds = 0.25f) => await After(Go(false, (BelowEars(x, y), seconds)));

    /// <summary>Reaches out over the counter to this place of the scene.</summary>
    public async Task Poke(Vector2 place, float seconds = 0.4f) => await After(Go(true, (Touching(place), seconds)));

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
        from = paw = Resting;
        var way = thing.Parent!.ToLocal(owner.ToScene(paw)) - place;
        var there = owner.ToLocal(thing.ToScene(0, 0.8f * thing.Extent.Y));
        Go(true, (Vector2.Lerp(paw, there, MathF.Min(1, Longest * width / Vector2.Distance(paw, there))), seconds), (Resting, 0.3f));
        thing.Scale = 0.3f * size;
        thing.ScaleTo(size, seconds);
        await thing.ApproachTo(place, part => way * (1 - Ease.InOut(part)), seconds);
        Play(Effects.DropSoft);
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
        At(shoulder) + part * width * Direction(At(shoulder), owner.ToLocal(place));

    // Its toes touch it, not its palm.
    Vector2 Touching(Vector2 place)
    {
        var there = owner.ToLocal(place);
        return there - Held * width * Direction(At(shoulder), there);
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
        if (isOut) Flex();
    }

    /// <summary>On the counter, before its owner, or over all that stands on the table.</summary>
    void Lie(Thing layer, bool isOut)
    {
        if (Parent != layer) PutOn(layer);
        Order = layer != owner ? Layers.Controls - 2 : isOut ? 2 : 0;
        (Scale, Turn, LetsPressesThrough) = (layer == owner ? Vector2.One : owner.ScaleInScene, 0, layer != owner);
        Position = layer.ToLocal(owner.ToScene(paw));
    }

    /// <summary>Raised, it is propped on the counter. Else it comes out of the coat.</summary>
    void Flex()
    {
        var isRaised = Bend <= Usual && paw.Y - Resting.Y > 0.5f * MathF.Max(0, Side * (paw.X - Resting.X));
        var begin = At(isRaised ? elbow : shoulder);
        var way = paw - begin;
        var bend = begin + 0.5f * way + Bend * Side * Direction(begin, paw).Y * new Vector2(way.Y, -way.X);
        var wrist = paw - Wrist * width * Direction(bend, paw);
        (sleeve.Position, sleeve.Behind) = (-paw, isRaised ? counter : coat);
        sleeve.Lie(begin, bend, wrist);
        Paw.Turn = float.RadiansToDegrees(MathF.Atan2(bend.X - paw.X, paw.Y - bend.Y));
    }

    /// <summary>As it is drawn in the pictures of all friends.</summary>
    SKPath Shape(string drawn)
    {
        const float middleX = 260, middleY = 313, wide = 452;
        using var path = SKPath.ParseSvgPathData(drawn);
        var size = width / wide;
        var shape = new SKPath();
        path.Transform(new(size, 0, -size * middleX, 0, size, -size * middleY, 0, 0, 1), shape);
        return shape;
    }
}
