using SkiaSharp;
namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>A lane of his own for somebody in sneakers: as the finger draws it, with all its bends and loops. He runs after the finger, and never takes a short cut.</summary>
sealed class Lane : Thing
{
    const float Step = 20, Slowest = 1300, Hurry = 5;            // the further behind he is, the faster he runs
    static readonly SKPaint chalk = new()
        { IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeWidth = 16, Color = new(0xFFFFF8E8) };
    readonly Image runner, sneakers;
    readonly List<Vector2> places;                   // one after each step
    SKPoint[] line = [];
    float done;                                      // steps

    public Lane(Thing track, Image runner) : base(track)
    {
        LetsPressesThrough = true;
        this.runner = runner;
        runner.PutOn(track);
        runner.IsOnTop = true;
        places = [runner.Position];
        sneakers = new(runner, Pictures.Sneakers, 0, -0.3f * runner.Height, 1.25f * runner.Width, order: -1) { LetsPressesThrough = true };
    }

    /// <summary>The finger is still down.</summary>
    public bool IsDrawn { get; private set; } = true;
    public bool IsOver => !IsDrawn && done >= places.Count - 1;

    /// <summary>Out of his sneakers, which run on without him.</summary>
    public void Leave()
    {
        sneakers.PutOn(Parent!);
        sneakers.IsOnTop = false;
        Alongside(sneakers.SlideTo(MathF.CopySign(1300, sneakers.Position.X), 0.8f, ease: Ease.In).AndGone());
        Alongside(this.FadeTo(0, 0.4f).AndGone());
    }

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        IsDrawn &= pointer.IsDown;
        if (IsDrawn && !pointer.IsTap) DrawTo(ToLocal(pointer.Place));
        var left = places.Count - 1 - done;
        if (left <= 0) return;
        done = MathF.Min(places.Count - 1, done + seconds * MathF.Max(Slowest / Step, Hurry * left));
        var last = (int)done;
        runner.Position = Vector2.Lerp(places[last], places[Math.Min(last + 1, places.Count - 1)], done - last);
        (runner.Turn, sneakers.Turn) = (8 * MathF.Sin(0.5f * done), 14 * MathF.Sin(done));
    }

    void DrawTo(Vector2 place)
    {
        var count = places.Count;
        while (Vector2.Distance(places[^1], place) is var way && way > Step) places.Add(Vector2.Lerp(places[^1], place, Step / way));
        if (places.Count > count) line = [.. places.Select(static place => new SKPoint(place.X, -place.Y))];
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        if (line.Length == 0) return;
        painter.Enter(world);
        chalk.Color = chalk.Color.WithAlpha((byte)(255 * opacity));
        painter.Canvas.DrawPoints(SKPointMode.Polygon, line, chalk);
    }
}
