namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>A layer of the frog's cake, with a place for each fruit of one kind. Once it has them all, it is iced.</summary>
sealed class Tier : Item
{
    /// <summary>Parts of its width: from its middle to both ends, how far its front bulges, and how much of that is free.</summary>
    const float Top = 0.118f, Bottom = 0.086f, Bend = 0.07f, Room = 0.84f;
    static readonly Picture cream = Sweets.CreamRosettePink.Recoloured(Palette.Pink, Palette.White);
    static readonly Palette[] icings = [Palette.Pink, Palette.Butter, Palette.Sky, Palette.Lettuce, Palette.Plum];
    static readonly Palette[] sponges = [Palette.Crust, Palette.Brownie, Palette.Rose, Palette.Pistachio, Palette.Maple, Palette.Mauve];
    readonly List<Tile> tiles = [];
    readonly Image[] missing;                        // where one is still to come, there is cream, and a little one
    readonly Palette icing;
    readonly int size;
    readonly float slot;                             // for each of them

    /// <param name="number">From below.</param>
    /// <param name="cake">No two of them are alike.</param>
    /// <param name="ground">On which it lies.</param>
    public Tier(Item plate, Picture kind, int size, int number, int cake, float width, float ground)
        : base(plate, Pictures.Tier.Recoloured(Palette.Crust, sponges.InTurn(cake)), 0, ground + Bottom * width, width, order: number + 1)
    {
        (Kind, icing, this.size, slot, HasShadow) = (kind, icings.InTurn(number + cake), size, Room * width / size, false);
        Ground = Position.Y + Top * width;
        missing = [.. Enumerable.Range(0, size).Select(i =>
        {
            var dab = new Image(this, cream, Spot(i).X, Spot(i).Y, 0.72f * Large) { IsFixed = true, LetsPressesThrough = true };
            _ = new Image(dab, kind, width: kind.WidthIn(0.42f * Large)) { LetsPressesThrough = true };
            return dab;
        })];
    }

    public Picture Kind { get; }
    /// <summary>For the next one above it.</summary>
    public float Ground { get; }
    public bool IsFull => tiles.Count == size;
    float Large => MathF.Min(1.02f * slot, 0.29f * Width);

    /// <summary>Round its front.</summary>
    Vector2 Spot(int i)
    {
        var x = (i - (size - 1) / 2f) * slot;
        return new(x, -Bend * Width * MathF.Sqrt(1 - 4 * x * x / (Width * Width)));
    }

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

    /// <summary>Nobody is to think that two of them may be filled at once.</summary>
    public void Call(bool isHere)
    {
        foreach (var dab in missing) dab.FadeTo(isHere ? 1 : 0.25f, 0.3f);
    }

    public async Task Take(Tile tile, int place)
    {
        tile.Order = 1;
        await tile.JumpOnto(this, Spot(place).X, Spot(place).Y, Large / tile.Width);
        tile.IsOnTop = false;
        Play(Effects.Correct);
        Squash(0.06f);
    }

    public async Task Ice()
    {
        Play(Effects.TileMatch);
        Picture = Pictures.TierIced.Recoloured(Palette.Pink, icing);
        await InARow(tiles, 0.08f, static tile => tile.Hop(40));
        await Squash(0.15f, 0.6f);
    }
}
