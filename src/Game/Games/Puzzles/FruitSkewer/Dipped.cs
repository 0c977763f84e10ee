using SkiaSharp;
namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>Fruit that was dipped: its lower half wears a thick coat of chocolate, in any flavour, with these on it.</summary>
sealed class Dipped(Picture fruit, Palette flavour, params Drawing[] coats) : Picture
{
    const float Room = 400, Edge = 20;               // in which coats are drawn, and how wide the line is that ends them: half of it is seen
    static readonly SKPath low = SKPath.ParseSvgPathData("M-30 186C10 150 34 214 72 210S112 154 150 166 190 232 232 220 268 152 306 168 352 220 430 176V470H-30Z");
    readonly Relief body = new(fruit, flavour.Line, flavour.Light, flavour.Base);
    readonly Drawing[] coats = [.. coats.Select(coat => coat.Recoloured(Palette.Chocolate, flavour))];

    /// <summary>Nothing of the fruit is seen: it is like this all over.</summary>
    public bool IsWhole { get; init; }
    public override string Name { get; } = $"{fruit.Name}-dipped";
    public override Vector2 Size => fruit.Size;
    public override bool Covers(Vector2 point, float margin = 0) => fruit.Covers(point, margin);
    float Unit => Size.X / Room;

    public override void Draw(SKCanvas canvas)
    {
        using var edge = new SKPath(low);
        edge.Transform(SKMatrix.CreateScaleTranslation(Unit, Unit, 0, Size.Y - Unit * Room));
        canvas.Save();
        if (!IsWhole)
        {
            fruit.Draw(canvas);
            canvas.ClipPath(edge, antialias: true);
        }
        body.Draw(canvas);
        canvas.SaveLayer();
        fruit.Draw(canvas);
        DrawInside(canvas, edge);
        canvas.Restore();
        canvas.Restore();
    }

    void DrawInside(SKCanvas canvas, SKPath edge)
    {
        using var inside = new SKPaint { BlendMode = SKBlendMode.SrcIn };
        using var line = new SKPaint { Color = flavour.Line, Style = SKPaintStyle.Stroke, StrokeWidth = Edge * Unit, IsAntialias = true };
        canvas.SaveLayer(inside);
        canvas.Save();
        canvas.Translate(0, Size.Y - Unit * Room);
        canvas.Scale(Unit);
        foreach (var coat in coats) coat.Draw(canvas);
        canvas.Restore();
        if (!IsWhole) canvas.DrawPath(edge, line);
        canvas.Restore();
    }
}
