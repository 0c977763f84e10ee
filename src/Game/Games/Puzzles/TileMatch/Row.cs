/*
 * Lays out a log with a faded place for each tile of one kind, then draws the tiles together and
 * carries them off. Reserve counts a tile in at once and returns the index that Take needs to land
 * it, so IsFull speaks of reserved places, not of landed tiles. Merge walks the same list, so
 * Clear has to come after it.
 */
namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>A floating log with room for all pictures of one kind.</summary>
sealed class Row : Thing
{
    const float Wide = 545, Largest = 140;
    readonly List<Tile> tiles = [];
    readonly int size;
    readonly float slot;                             // for each of them

    public Row(Thing pond, Picture kind, int size, float x, float y) : base(pond, x, y)
    {
        (Kind, this.size, slot) = (kind, size, MathF.Min(Largest, 440f / size));
        _ = new Image(this, Pictures.Log, width: Wide) { IsFixed = true };
        for (var i = 0; i < size; i++)
        {
            var free = new Image(this, Tile.Tart, Spot(i).X, Spot(i).Y, 0.95f * slot) { Opacity = 0.85f, IsFixed = true };
            _ = new Image(free, kind, width: kind.WidthIn(0.7f * slot));
        }
    }

    public Picture Kind { get; }
    public bool IsFull => tiles.Count == size;

    /// <summary>
    /// Centred on the log, then 20 to the right: for four, slot is 110 and x runs from -145 to 185.
    /// </summary>
    Vector2 Spot(int i) => new((i - (size - 1) / 2f) * slot + 20, 0);

    /// <summary>Its place, before it is here.</summary>
    public int Reserve(Tile tile)
    {
        tiles.Add(tile);
        return tiles.Count - 1;
    }

    /// <summary>All who were to be here.</summary>
    public Tile[] Clear()
    {
        Tile[] all = [.. tiles];
        tiles.Clear();
        return all;
    }

    public async Task Take(Tile tile, int place)
    {
        tile.Order = 1;
        // Scaled by its own width, so that it fills one slot.
        await tile.JumpOnto(this, Spot(place).X, Spot(place).Y, slot / tile.Width);
        tile.IsOnTop = false;
        Play(Effects.Correct);
        Squash(0.06f);
    }

    public async Task Merge()
    {
        foreach (var tile in tiles) tile.MoveTo(Spot(0) with { X = 0 }, 0.25f, ease: Ease.In);
        await After(0.25f);
        Play(Effects.TileMatch);
        foreach (var tile in tiles) tile.ScaleTo(0, 0.2f);
        await SlideTo(x: 1400, ease: Ease.In);
        IsVisible = false;
    }
}
