using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>The shape of another picture, pressed out of dough or fur from below.</summary>
public sealed class Relief(Picture shape, SKColor line, SKColor light, SKColor body) : Picture
{
    const float Deep = 0.022f;                       // of its width

    public override string Name { get; } = $"{shape.Name}-relief-{(uint)body:x}";
    public override Vector2 Size => shape.Size;

    public override void Draw(SKCanvas canvas)
    {
        const int steps = 12;
        var deep = Deep * Size.X;
        for (var i = 0; i < steps; i++)              // its outline, as thick everywhere
        {
            var (y, x) = MathF.SinCos(MathF.Tau * i / steps);
            Press(line, deep * x, deep * y);
        }
        Press(light, 0, 0);
        canvas.Save();
        canvas.Translate(1.2f * deep, 1.4f * deep);
        canvas.Scale(1 - 1.6f * Deep);
        Press(body, 0, 0);
        canvas.Restore();

        void Press(SKColor colour, float x, float y)
        {
            using var filter = SKColorFilter.CreateBlendMode(colour, SKBlendMode.SrcIn);
            using var paint = new SKPaint { ColorFilter = filter };
            canvas.SaveLayer(paint);
            canvas.Translate(x, y);
            shape.Draw(canvas);
            canvas.Restore();
        }
    }

    public override bool Covers(Vector2 point, float margin = 0) => shape.Covers(point, margin);
    internal override SKRect Drawn => SKRect.Inflate(shape.Drawn, 2 * Deep * Size.X, 2 * Deep * Size.X);
}
