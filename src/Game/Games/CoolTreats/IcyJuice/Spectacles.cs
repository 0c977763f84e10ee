using SkiaSharp;
namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>A long straw that somebody has wound round his eyes, twice each. What runs through it takes the long way, and his eyes go with it.</summary>
sealed class Spectacles : Thing
{
    const float Narrow = 42, Wide = 58, Pupil = 72;             // of somebody 330 wide
    const float Eye = 74.5f, High = 78;              // how far from his middle his eyes are, and how far above it
    const float Step = 4, Winding = 130, Reaching = 600, Running = 360, Gurgle = 34;
    static readonly Vector2 up = new(0, 190), round = new(-230, 40);        // round: his cheek, and not over his eye
    static readonly SKPaint white = new() { IsAntialias = true, Color = SKColors.White };
    readonly Character owner;
    readonly List<Vector2> line = [];                // from end to end, in steps of the same length
    readonly Tube straw = new(), juice = new();
    readonly Image[] seen;                           // in place of his pupils
    int first, last;                                 // where it comes to his eyes, and where it leaves them
    float begin, end, beginAim, endAim, pace, head, tail, heard;
    bool runs, hasRunOut;
    int shown;

    public Spectacles(Character owner) : base(owner, order: 3)
    {
        (this.owner, LetsPressesThrough) = (owner, true);
        seen = [.. new[] { -Eye, Eye }.Select(x => new Image(this, Interface.Glow, x, High) { IsVisible = false, LetsPressesThrough = true })];
        Lay(default, default);
        (begin, end, beginAim, endAim) = (first, first, first, first);
    }

    /// <summary>So much of it is wound round his eyes.</summary>
    public void Wind(float part) => (endAim, pace) = (float.Lerp(first, last, part), Winding);

    /// <summary>It reaches from here to there, by way of his eyes.</summary>
    public async Task Reach(Vector2 from, Vector2 to)
    {
        Lay(ToLocal(from), ToLocal(to));
        (begin, end, beginAim, endAim, pace) = (first, last, 0, line.Count - 1, Reaching);
        Play(Effects.Thwip);
        await Until(() => begin == beginAim && end == endAim);
    }

    /// <summary>Somebody drives juice as far as this part of the way. Wherever it stops his eyes stop, too.</summary>
    public void Lead(Palette colour, float part)
    {
        if (!runs) (juice.Colour, runs, hasRunOut, tail, heard) = (colour.Base, true, false, 0, 0);
        head = part * (line.Count - 1);
    }

    /// <summary>The last of it follows, and then both ends.</summary>
    public async Task RunDry()
    {
        hasRunOut = true;
        await Until(() => tail >= line.Count - 1);
        (runs, owner.Stares) = (false, null);
        Alongside(DrawBack());
    }

    /// <summary>Both its ends come back to his eyes.</summary>
    async Task DrawBack()
    {
        (beginAim, endAim) = (first, last);
        await Until(() => begin == beginAim && end == endAim);
    }

    /// <summary>For a moment he has eyes for nothing else: it appears in both rings, and turns round once.</summary>
    public async Task Show(Picture thing)
    {
        var number = ++shown;
        foreach (var (i, pupil) in seen.Index())
        {
            (pupil.Picture, pupil.Width, pupil.IsVisible, pupil.Scale, pupil.Turn) = (thing, thing.WidthIn(Pupil), true, Vector2.Zero, 0);
            pupil.ScaleTo(1, 0.4f, delay: 0.12f * i, ease: Ease.Back);
            pupil.TurnTo(360, 0.8f, delay: 0.12f * i);
        }
        Play(Effects.Pop);
        await After(1.7f);
        if (number == shown) foreach (var pupil in seen) pupil.IsVisible = false;
    }

    void Lay(Vector2 from, Vector2 to)
    {
        line.Clear();
        var (left, right) = (new Vector2(-Eye, High), new Vector2(Eye, High));
        Tube.Bend(line, Step, from, from + round, left + new Vector2(-190, Narrow), left + new Vector2(0, Narrow));
        first = line.Count;
        Circle(left, Narrow, Wide);
        Tube.Bend(line, Step, left + new Vector2(0, Wide), left + new Vector2(20, Wide), right + new Vector2(-20, Wide), right + new Vector2(0, Wide));
        Circle(right, Wide, Narrow);
        last = line.Count - 1;
        Tube.Bend(line, Step, right + new Vector2(0, Narrow), right + new Vector2(190, Narrow), to + up, to);
    }

    // Twice, clockwise from above.
    void Circle(Vector2 middle, float from, float to)
    {
        var steps = (int)(MathF.Tau * (from + to) / Step);
        for (var i = 0; i < steps; i++)
        {
            var (sin, cos) = MathF.SinCos(2 * MathF.Tau * i / steps);
            line.Add(middle + float.Lerp(from, to, i / (float)steps) * new Vector2(sin, cos));
        }
    }

    protected override void Advance(float seconds)
    {
        begin = Towards(begin, beginAim, pace * seconds);
        end = Towards(end, endAim, pace * seconds);
        if (!runs) return;
        if (hasRunOut) tail = Towards(tail, line.Count - 1, 2 * Running * seconds);
        owner.Stares = ToScene(line[(int)(hasRunOut ? tail : head)]);
        if (head == line.Count - 1 || head - heard < Gurgle) return;
        heard = head;
        Play(Effects.Bubble, speed: 0.7f + 0.9f * head / line.Count);
    }

    static float Towards(float value, float aim, float step) => value + Math.Clamp(aim - value, -step, step);

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        if (seen[0].IsVisible)
            foreach (var pupil in seen) painter.Canvas.DrawCircle(pupil.Position.X, -High, Narrow, white);
        straw.Draw(painter.Canvas, line, (int)begin, (int)end, isFull: false);
        if (runs) juice.Draw(painter.Canvas, line, (int)tail, (int)head, isFull: true);
    }
}
