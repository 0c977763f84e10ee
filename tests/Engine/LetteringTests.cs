/*
 * Judges lettering by its pixels. Texts are drawn onto bitmaps, and either the bytes are compared
 * with those of another text or each inked pixel is checked against what the picture says it
 * covers.
 */
using SkiaSharp;
namespace Pipkin.Tests;

public class LetteringTests
{
    /// <summary>
    /// A pair counts as the same only if both the number of bytes and the pixels match.
    /// </summary>
    [Theory]
    [InlineData("é", "e", true)]                     // has an accent of its own
    [InlineData("crème", "creme", false)]
    [InlineData("#1", "1", true)]                    // "#" is a letter, and begins a comment in the table
    [InlineData("a漢b", "a b", false)]
    [InlineData("AV", "AI", true)]
    public void EveryTextCanBeWritten(string text, string other, bool differ) => Assert.Equal(differ, !Ink(text).SequenceEqual(Ink(other)));

    [Theory]
    [InlineData("Pipkin's Kitchen")]
    [InlineData("Egg,\njug & fish")]
    [InlineData("")]
    public void NothingIsDrawnOutsideItsBox(string text)
    {
        var picture = Lettering.Write(text, SKColors.White, SKColors.Brown);
        // Leaves 20 pixels free on each side, since ink beyond the bitmap would be clipped and
        // never noticed.
        var (width, height) = ((int)picture.Size.X + 40, (int)picture.Size.Y + 40);
        using var image = new SKBitmap(width, height);
        using var canvas = new SKCanvas(image);
        canvas.Translate(20, 20);
        picture.Draw(canvas);
        // Undoes the shift of 20: pixel (5, 20) is asked about as (-15, 0).
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                Assert.True(image.GetPixel(x, y).Alpha == 0 || picture.Covers(new(x - 20, y - 20), 1));
    }

    static byte[] Ink(string text)
    {
        var picture = Lettering.Write(text, SKColors.White, SKColors.Brown);
        using var image = new SKBitmap((int)picture.Size.X, (int)picture.Size.Y);
        using var canvas = new SKCanvas(image);
        picture.Draw(canvas);
        return image.Bytes;
    }
}
