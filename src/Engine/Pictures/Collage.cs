using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Several pictures as one: a donut with icing and sprinkles, a fruit with a moustache.</summary>
public sealed class Collage : Picture
{
    readonly (Picture Picture, float X, float Y, float Width)[] parts;
    readonly Lazy<Silhouette> silhouette;

    /// <param name="parts">From behind to the front, each with its middle seen from that of the whole, y up.</param>
    public Collage(string name, Vector2 size, params (Picture Picture, float X, float Y, float Width)[] parts) =>
        (Name, Size, this.parts, silhouette) = (name, size, parts, new(() => new(this)));

    /// <summary>Pictures that lie in register with the first of them.</summary>
    public Collage(string name, params Picture[] layers) : this(name, layers[0].Size, [.. layers.Select(layer => (layer, 0f, 0f, layers[0].Size.X))]) { }

    public override string Name { get; }
    public override Vector2 Size { get; }

    public override void Draw(SKCanvas canvas)
    {
        foreach (var (picture, x, y, width) in parts)
        {
            var scale = width / picture.Size.X;
            canvas.Save();
            canvas.Translate(Size.X / 2 + x - width / 2, Size.Y / 2 - y - scale * picture.Size.Y / 2);
            canvas.Scale(scale);
            picture.Draw(canvas);
            canvas.Restore();
        }
    }

    public override bool Covers(Vector2 point, float margin = 0) => silhouette.Value.Covers(point, margin);
    internal override SKRect Drawn => silhouette.Value.Bounds;
    internal override SKColor Line => parts[0].Picture.Line;
}
