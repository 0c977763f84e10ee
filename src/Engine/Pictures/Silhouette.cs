using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Roughly where a picture is drawn and where it is empty, so that a child can press what lies behind its empty corner.</summary>
sealed class Silhouette
{
    const int Cells = 48;
    const byte Seen = 64;

    // One bit a cell.
    readonly ulong[] rows;
    readonly float cell;

    public Silhouette(Picture picture)
    {
        cell = MathF.Max(picture.Size.X, picture.Size.Y) / Cells;
        using var bitmap = new SKBitmap(new SKImageInfo((int)MathF.Ceiling(picture.Size.X / cell), (int)MathF.Ceiling(picture.Size.Y / cell), SKColorType.Alpha8));
        bitmap.Erase(SKColors.Transparent);
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(1 / cell);
        picture.Draw(canvas);
        rows = new ulong[bitmap.Height];
        var alpha = bitmap.GetPixelSpan();
        for (var y = 0; y < bitmap.Height; y++)
            for (var x = 0; x < bitmap.Width; x++)
                if (alpha[y * bitmap.RowBytes + x] > Seen) rows[y] |= 1ul << x;
        for (var y = 0; y < rows.Length; y++) rows[y] |= Narrow(Widen(rows[y] << 4)) >> 4;      // there is nothing beside it
    }

    /// <summary>Nothing is drawn outside of this.</summary>
    public SKRect Bounds
    {
        get
        {
            var all = rows.Aggregate(0ul, static (sum, row) => sum | row);
            if (all == 0) return SKRect.Empty;
            var (top, bottom) = (Array.FindIndex(rows, static row => row != 0), Array.FindLastIndex(rows, static row => row != 0));
            return new(BitOperations.TrailingZeroCount(all) * cell, top * cell, (64 - BitOperations.LeadingZeroCount(all)) * cell, (bottom + 1) * cell);
        }
    }

    public bool Covers(Vector2 point, float margin)
    {
        var (left, right) = (Cell(point.X - margin), Cell(point.X + margin));
        var (top, bottom) = (Cell(point.Y - margin), Cell(point.Y + margin));
        if (right < 0 || left >= Cells) return false;
        var columns = ulong.MaxValue << Math.Max(left, 0) & ulong.MaxValue >> 63 - Math.Min(right, Cells);
        for (var y = Math.Max(top, 0); y <= Math.Min(bottom, rows.Length - 1); y++)
            if ((rows[y] & columns) != 0) return true;
        return false;
    }

    // A gap between two slices, too narrow for a finger, is as good as the slices.
    static ulong Widen(ulong row) => row << 2 | row << 1 | row | row >> 1 | row >> 2;
    static ulong Narrow(ulong row) => ~Widen(~row);

    int Cell(float place) => (int)MathF.Floor(place / cell);
}
