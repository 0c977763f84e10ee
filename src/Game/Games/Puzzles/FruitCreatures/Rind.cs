using SkiaSharp;
namespace Pipkin.Games.Puzzles.FruitCreatures;

/// <summary>The wall of a fruit, which is peeled off in one long strip: to the right, back to the left, and on like that.</summary>
sealed class Rind : Stencil
{
    const float Wide = 2120, Thick = 186, Rise = 172, Top = 398, Bow = 0.00011f, Far = 1120, Step = 40, Haste = 5200, Reach = 150;
    static readonly SKPaint knife = Brush(SKColors.White, 0);
    static readonly SKPaint[] rim = [Brush(Palette.Orange.Line, 30), Brush(Palette.Shell.Light, 23), Brush(Palette.Orange.Line, 7)];
    readonly SKPathBuilder line = new();
    readonly Image roll;                             // all that is off, wound up
    SKPath path = new();
    float way, goal;                                 // so far it is off, in strips

    public Rind(Thing room, Shell shell) : base(room, 0, 0, 0)
    {
        ShowsOutside = true;
        _ = new Image(this, Pictures.InsideWall.Recoloured(Palette.Orange, shell.Wall), width: Wide) { IsFixed = true };
        roll = new(room, Pictures.PeelRoll.Recoloured(Palette.Orange, shell.Skin), width: 250, order: 1) { LetsPressesThrough = true };
    }

    static SKPaint Brush(SKColor colour, float beyond) => new()
        { Color = colour, StrokeWidth = Thick + 2 * beyond, Style = SKPaintStyle.Stroke, StrokeCap = SKStrokeCap.Round, StrokeJoin = SKStrokeJoin.Round, IsAntialias = true };

    /// <summary>Where it is torn when so many strips are off.</summary>
    public static Vector2 PlaceAt(float strips)
    {
        var row = MathF.Min(2, MathF.Floor(strips));
        var x = Far * (2 * (strips - row) - 1) * (row % 2 == 0 ? 1 : -1);
        return new(x, Top - Rise * row - Bow * x * x);
    }

    /// <summary>Off with it, up to there.</summary>
    public void Peel(float strips) => goal = MathF.Max(goal, strips);

    protected override void Advance(float seconds)
    {
        if (way < goal)
        {
            var first = path.IsEmpty;
            for (var end = MathF.Min(goal, way + Haste / 2 / Far * seconds); way < end; first = false)
            {
                way = MathF.Min(end, way + Step / 2 / Far);
                var place = PlaceAt(way);
                if (first) line.MoveTo(-Far, -PlaceAt(0).Y);
                line.LineTo(place.X, -place.Y);
            }
            path.Dispose();
            path = line.Snapshot();
        }
        roll.Position = PlaceAt(way);
        roll.Turn = -900 * way + 5 * MathF.Sin(6 * Scene.Clock.Now);
    }

    protected override bool HasShape => !path.IsEmpty;
    protected override SKRect Bounds => SKRect.Inflate(path.Bounds, Thick, Thick);

    /// <summary>Who takes the roll means the wall, though half of it hangs in the open. And who peels may run over the hole.</summary>
    protected override bool LetsThrough(Vector2 local)
    {
        if (Vector2.Distance(roll.Position, local) < Reach || Scene.Loop.Pointer.Held == this) return true;
        for (var strip = 0f; strip < way; strip += 0.04f) if (Vector2.Distance(PlaceAt(strip), local) < Thick / 2) return false;
        return true;
    }

    /// <summary>White pith is seen where it was torn.</summary>
    protected override void DrawOver(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        foreach (var brush in rim) painter.Canvas.DrawPath(path, brush);
    }

    protected override void DrawShape(Painter painter, in Matrix3x2 world)
    {
        painter.Enter(world);
        painter.Canvas.DrawPath(path, knife);
    }
}
