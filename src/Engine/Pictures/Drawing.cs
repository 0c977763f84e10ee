using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using SkiaSharp;
using Svg.Skia;
namespace Pipkin.Engine;

/// <summary>An SVG file of the project, read when it is first drawn.</summary>
public sealed partial class Drawing : Picture
{
    static readonly ConcurrentDictionary<(Drawing, Palette, Palette), Drawing> recoloured = [];

    readonly Func<string> text;
    readonly Lazy<SKPicture> picture;
    readonly Lazy<Silhouette> silhouette;
    readonly Lazy<SKColor> line;

    public Drawing(string name, Vector2 size, Func<Stream> open) : this(name, size, () => Read(open)) { }

    Drawing(string name, Vector2 size, Func<string> text)
    {
        (Name, Size, this.text) = (name, size, text);
        picture = new(Load);
        silhouette = new(() => new(this));
        line = new(() => Colour().Matches(text()).Select(static found => SKColor.Parse(found.Value)).MinBy(static colour => colour.Red + colour.Green + colour.Blue));
    }

    public override string Name { get; }
    public override Vector2 Size { get; }

    /// <summary>This drawing with one material in place of another. The same question gets the same drawing.</summary>
    public Drawing Recoloured(Palette from, Palette to) => recoloured.GetOrAdd((this, from, to), static swap =>
    {
        var (drawing, from, to) = swap;
        return new(drawing.Name, drawing.Size, () => Colour().Replace(drawing.text(), found => $"#{(uint)from.Match(SKColor.Parse(found.Value), to) & 0xFFFFFF:X6}"));
    });

    public override void Draw(SKCanvas canvas) => canvas.DrawPicture(picture.Value);
    public override bool Covers(Vector2 point, float margin = 0) => silhouette.Value.Covers(point, margin);
    internal override SKRect Drawn => silhouette.Value.Bounds;
    internal override SKColor Line => line.Value;

    SKPicture Load() => new SKSvg().FromSvg(text()) ?? throw new InvalidDataException($"{Name} can't be drawn.");

    static string Read(Func<Stream> open)
    {
        using var reader = new StreamReader(open());
        return reader.ReadToEnd();
    }

    // Highlights are written #fff and stay white.
    [GeneratedRegex("#[0-9A-Fa-f]{6}")]
    private static partial Regex Colour();
}
