using System.Collections.Concurrent;
using SkiaSharp;
using Svg.Skia;
namespace Pipkin.Engine;

/// <summary>A drawing of the project, read when it is first drawn.</summary>
public sealed class Drawing : Picture
{
    readonly Lazy<SKPicture> picture;
    readonly Lazy<Silhouette> silhouette;
    readonly Func<string> text;
    readonly ConcurrentDictionary<(Palette, Palette), Drawing> recoloured = [];

    public Drawing(string path, Vector2 size, Func<Stream> open) : this(Path.ChangeExtension(path, null), size, () => Read(open)) { }

    Drawing(string name, Vector2 size, Func<string> text)
    {
        (Name, Size, this.text) = (name, size, text);
        picture = new(Load);
        silhouette = new(() => new(this));
    }

    public override string Name { get; }
    public override Vector2 Size { get; }

    /// <summary>The same drawing in another material.</summary>
    public Drawing Recoloured(Palette from, Palette to) => recoloured.GetOrAdd((from, to), _ => new($"{Name}-{to.Base}", Size, () =>
        from.Colours.Zip(to.Colours).Aggregate(text(), (svg, change) => svg.Replace("#" + change.First, "#~" + change.Second, StringComparison.OrdinalIgnoreCase)).Replace("#~", "#")));

    public override void Draw(SKCanvas canvas)
    {
        canvas.Translate(-picture.Value.CullRect.Left, -picture.Value.CullRect.Top);
        canvas.DrawPicture(picture.Value);
    }

    public override bool Covers(Vector2 point, float margin = 0) => silhouette.Value.Covers(point, margin);

    SKPicture Load()
    {
        var svg = new SKSvg();
        svg.FromSvg(text());
        return svg.Picture ?? throw new InvalidDataException($"{Name} can't be drawn.");
    }

    static string Read(Func<Stream> open)
    {
        using var reader = new StreamReader(open());
        return reader.ReadToEnd();
    }
}
