using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Where a picture is drawn and where it is empty, so that a child can press what lies behind its empty corner.</summary>
sealed class Silhouette
{
    const int Cells = 48;
    const byte Seen = 64;
    readonly bool[,] cells;
    readonly float cell;

    public Silhouette(Picture picture)
    {
        cell = MathF.Max(picture.Size.X, picture.Size.Y) / Cells;
        var (width, height) = ((int)MathF.Ceiling(picture.Size.X / cell), (int)MathF.Ceiling(picture.Size.Y / cell));
        using var bitmap = new SKBitmap(new SKImageInfo(width, height, SKColorType.Alpha8));
        using (var canvas = new SKCanvas(bitmap))
        {
            canvas.Clear();
            canvas.Scale(1 / cell);
            picture.Draw(canvas);
        }
        cells = new bool[width, height];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                cells[x, y] = bitmap.GetPixelSpan()[y * bitmap.RowBytes + x] > Seen;
    }

    public bool Covers(Vector2 point, float margin)
    {
        var (from, to) = ((point - new Vector2(margin)) / cell, (point + new Vector2(margin)) / cell);
        var (right, bottom) = (Math.Min((int)MathF.Floor(to.X), cells.GetLength(0) - 1), Math.Min((int)MathF.Floor(to.Y), cells.GetLength(1) - 1));
        for (var y = Math.Max(0, (int)MathF.Floor(from.Y)); y <= bottom; y++)
            for (var x = Math.Max(0, (int)MathF.Floor(from.X)); x <= right; x++)
                if (cells[x, y]) return true;
        return false;
    }
}
