using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>The game's own alphabet, drawn with a round brush. No font of the machine has a part in it.</summary>
public static class Lettering
{
    const float LineHeight = 150, CapitalHeight = 100, Gap = 4;
    const int MostKept = 500;
    const string Hollow = "abcdegopqéBCDGOPQR0689%&@#$";
    const string Accented = "àáâãäåçèéêëìíîïñòóôõöùúûüýÿÀÁÂÃÄÅÇÈÉÊËÌÍÎÏÑÒÓÔÕÖÙÚÛÜÝ‘“”–—";
    const string Plain = "aaaaaaceeeeiiiinooooouuuuyyAAAAAACEEEEIIIINOOOOOUUUUY'\"\"--";

    readonly record struct Glyph(float Width, SKPath Strokes);

    static readonly Dictionary<char, Glyph> glyphs = Table("lettering").ToDictionary(
        static row => row[0][0], static row => new Glyph(Number(row[1]), SKPath.ParseSvgPathData(row[2])));
    static readonly Dictionary<(char, char), float> kerning = Table("kerning").ToDictionary(static row => (row[0][0], row[0][1]), static row => Number(row[1]));
    static readonly ConcurrentDictionary<(string, SKColor, SKColor), Picture> written = [];

    /// <summary>A text of one or more lines. Its capitals are 100 high and in the middle of the picture, so that labels at one height stand on one line.</summary>
    public static Picture Write(string text, SKColor fill, SKColor line)
    {
        if (written.Count >= MostKept) written.Clear();
        return written.GetOrAdd((text, fill, line), static key => Draw(key.Item1, key.Item2, key.Item3));
    }

    static Writing Draw(string text, SKColor fill, SKColor line)
    {
        using var strokes = new SKPathBuilder();
        using var hollows = new SKPathBuilder();
        var lines = text.Split('\n');
        for (var i = 0; i < lines.Length; i++)
        {
            using var all = Strokes(lines[i], static _ => true);
            using var hollow = Strokes(lines[i], Hollow.Contains);
            var (x, y) = (-all.TightBounds.MidX, (i - (lines.Length - 1) / 2f) * LineHeight + CapitalHeight / 2);
            strokes.AddPath(all, x, y);
            hollows.AddPath(hollow, x, y);
        }
        return new(text, strokes.Detach(), hollows.Detach(), fill, line);
    }

    static SKPath Strokes(string line, Func<char, bool> isWanted)
    {
        using var strokes = new SKPathBuilder();
        var (x, last) = (0f, '\0');
        foreach (var letter in line.Select(Known))
        {
            x += kerning.GetValueOrDefault((last, letter));
            if (isWanted(letter) && glyphs.TryGetValue(letter, out var glyph)) strokes.AddPath(glyph.Strokes, x, 0);
            x += glyphs.GetValueOrDefault(letter, glyphs[' ']).Width + Gap;
            last = letter;
        }
        return strokes.Detach();
    }

    static char Known(char letter) => !glyphs.ContainsKey(letter) && Accented.IndexOf(letter) is >= 0 and var i ? Plain[i] : letter;
    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);

    // "# " begins a comment, "#" and a tab is the number sign.
    static IEnumerable<string[]> Table(string name)
    {
        using var reader = new StreamReader(typeof(Lettering).Assembly.GetManifestResourceStream(typeof(Lettering), $"Lettering.{name}.txt")!);
        return [.. reader.ReadToEnd().Split('\n').Where(static row => row.Length > 0 && !row.StartsWith("# ")).Select(static row => row.Split('\t'))];
    }
}
