namespace Pipkin.Kit;

/// <summary>Around which point something grows, and from which size.</summary>
readonly record struct Start(Vector2 Foot, Vector2 Scale);

/// <summary>What a vessel holds. It is empty until something rises in it.</summary>
public sealed class Content : Image
{
    readonly Vector2 full, foot, empty, small;
    readonly Image? whirl;
    float depth;

    internal Content(Vessel vessel, Picture picture, Vector2 place, float width, Start start, Picture? whirl = null)
        : base(vessel.Inside, picture, width: width)
    {
        (Vessel, full, foot, small, Floats, Opacity) = (vessel, place, start.Foot, start.Scale, width < vessel.Width, 0);
        depth = Floats ? vessel.Depth : 0;
        empty = Lying + foot * (Vector2.One - small);
        (LetsPressesThrough, Scale, Position) = (true, small, empty);
        if (whirl is not null)
            this.whirl = new(new Thing(this, vessel.Middle.X, vessel.Middle.Y) { Scale = new(1, Tabletop.Flat) }, whirl, width: vessel.Surface);
    }

    internal Vessel Vessel { get; }
    /// <summary>It is a heap or a puddle, and doesn't fill the vessel.</summary>
    internal bool Floats { get; }
    internal bool StaysWhole { get; init; }
    /// <summary>Oil runs below all that is in the pan, whichever came first.</summary>
    internal bool IsCovered { get; set; }
    Vector2 Lying => full - new Vector2(0, depth);

    /// <summary>It lies on the vessel's floor.</summary>
    internal bool LiesDeep => depth != 0;

    /// <summary>Where in the scene it comes to lie if it falls in now: on the floor, or on what has risen meanwhile.</summary>
    internal Vector2 Landing => Parent!.ToScene(full - new Vector2(0, Floats ? Vessel.Depth : 0));

    /// <summary>How high in the vessel something lands that falls into it.</summary>
    internal float Surface => Position.Y + (Floats ? 0 : Scale.Y * Vessel.Middle.Y);

    /// <summary>Fills the vessel from its bottom, quickly where it is narrow, or sinks down to this part.</summary>
    public async Task Rise(float seconds, float to = 1)
    {
        Order = OrderNow();
        var before = depth;
        if (Floats) depth = Vessel.Depth;
        if (Opacity == 0) Position += new Vector2(0, before - depth);      // it lands on what has come in meanwhile
        FadeTo(1, MathF.Min(0.15f, seconds));
        MoveTo(Vector2.Lerp(empty, Lying, to), seconds);
        await ScaleTo(Vector2.Lerp(small, Vector2.One, to), seconds);
    }

    int OrderNow() => IsCovered ? 0 : Vessel.NextOrder();

    /// <summary>Fills the vessel up to this part.</summary>
    public void StandAt(float part) => (Scale, Position, Opacity) = (Vector2.Lerp(small, Vector2.One, part), Vector2.Lerp(empty, full, part), 1);

    /// <summary>Is drunk down to this height, a part of a full vessel, and leaves what lies in it as it is.</summary>
    public Motion SinkTo(float height, float seconds)
    {
        var size = new Vector2(float.Lerp(small.X, 1, height), height);
        MoveTo(full + foot * (Vector2.One - size), seconds, ease: Ease.Linear);
        return ScaleTo(size, seconds, ease: Ease.Linear);
    }

    /// <summary>Comes up and floats.</summary>
    internal void Lift(float seconds)
    {
        (depth, Order) = (0, Vessel.NextOrder());
        MoveTo(full, seconds);
    }

    /// <summary>Leaves the vessel over this point of its rim: a heap slides there and gets smaller, and a liquid sinks, level however the vessel is held.</summary>
    public async Task RunOut(Vector2 rim, float seconds)
    {
        if (!Floats)
        {
            (FillFrom, IsSoft) = (FillFrom.Ground, true);
            await FillTo(0, seconds, ease: Ease.Linear);
            (Scale, Position, Opacity, Fill) = (small, empty, 0, 1);
            return;
        }
        var (sliding, middle) = (0.3f * seconds, Position);
        ScaleTo(0.7f * Scale, sliding);
        await MoveTo(Vector2.Lerp(middle, rim, 0.35f), sliding);
        MoveTo(Vector2.Lerp(middle, rim, 0.8f), seconds - sliding, ease: Ease.Linear);
        await ScaleTo(0.2f, seconds - sliding, ease: Ease.Linear);
        await FadeTo(0, 0.1f);
    }

    /// <summary>Fills it at once, as mixing does.</summary>
    public void Stand(float opacity = 1)
    {
        if (Opacity == 0 && opacity > 0)
        {
            Order = OrderNow();
            if (Floats) depth = Vessel.Depth;
        }
        (Scale, Position, Opacity) = (Vector2.One, Lying, opacity);
    }

    /// <summary>Is there at once, and stays above whatever comes in later.</summary>
    public void FloatOnTop()
    {
        Stand();
        Order = Layers.Falling;
    }

    /// <summary>Makes room for what it has been mixed into: what floats dissolves at once, a liquid when it is covered.</summary>
    internal void Dissolve(float part) => Opacity = StaysWhole ? Opacity : MathF.Min(Opacity, Floats ? 1 - part : part < 1 ? 1 : 0);

    /// <summary>What floats is carried round, and a surface whirls.</summary>
    internal void GoRound(Vector2 middle, float degrees)
    {
        whirl?.Turn += degrees;
        if (!Floats) return;
        const float below = 0.65f;                   // a vessel is narrower there
        middle.Y -= depth;
        var way = (Position - middle) / new Vector2(1, Tabletop.Flat);
        if (way.Length() + Width / 2 > (LiesDeep ? below : 1) * Vessel.Surface / 2) way *= 0.95f;      // the pull of the middle keeps it off the wall
        Position = middle + Vector2.Transform(way, Matrix3x2.CreateRotation(float.DegreesToRadians(degrees))) * new Vector2(1, Tabletop.Flat);
    }
}
