using SkiaSharp;
namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>What a finger paints on the bread: a ladybird with dirty feet runs after it wherever it goes.</summary>
sealed class FingerPaint : Thing
{
    const float Broad = 58;
    static readonly SKPaint brush = new()
    {
        IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, StrokeWidth = Broad,
    };
    readonly UpperSlice bread;
    readonly Image runner;
    readonly List<(SKPathBuilder Line, Palette Sauce)> lines = [];
    Vector2? last;

    public FingerPaint(UpperSlice bread) : base(bread, order: 3) =>
        (this.bread, runner) = (bread, new(this, Pictures.Ladybird, width: 150) { IsVisible = false, LetsPressesThrough = true });

    public Palette? Sauce { get; set; }

    protected override void Advance(float seconds)
    {
        var finger = Sauce is null ? null : Scene.Loop.Pointer.Leads;
        runner.IsVisible = finger is { } place && bread.Covers(place);
        if (!runner.IsVisible)
        {
            last = null;
            return;
        }
        var at = ToLocal(finger!.Value);
        if (last is not { } before)
        {
            lines.Add((new(), Sauce!));
            lines[^1].Line.MoveTo(at.X, -at.Y);
            runner.Picture = Pictures.Ladybird.Recoloured(Palette.Red, Sauce!);
            runner.Scale = new(1, bread.Scale.X / bread.Scale.Y);        // it stands on what lies
        }
        else if (before != at)
        {
            var middle = (before + at) / 2;          // a quick hand has no corners
            lines[^1].Line.QuadTo(before.X, -before.Y, middle.X, -middle.Y);
            runner.Turn = 8 * MathF.Sin(30 * Scene.Clock.Now);
        }
        last = at;
        runner.Position = at + new Vector2(0, 45);
    }

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        painter.Enter(world);
        foreach (var (line, sauce) in lines)
        {
            using var path = line.Snapshot();
            brush.Color = sauce.Base.WithAlpha((byte)(255 * opacity));
            painter.Canvas.DrawPath(path, brush);
        }
    }
}
