namespace Pipkin.Games.Puzzles.Merges;

/// <summary>What two equal things become, step by step.</summary>
/// <param name="Sizes">How wide the first and the last are.</param>
public sealed record MergeSet(Picture[] Looks, (float First, float Last) Sizes)
{
    /// <summary>What the last two make: the same in large, if nothing better is said.</summary>
    public Picture Dish { get; init; } = Looks[^1];
    public int Top => Looks.Length;
}

/// <summary>One of the things on the board.</summary>
public sealed class MergePiece : Item
{
    readonly MergeSet set;

    public MergePiece(Thing board, MergeSet set, int level) : base(board, set.Looks[level - 1], 0, 0, 0) => (this.set, Level) = (set, level);

    /// <summary>Where its foot stands when nobody calls it.</summary>
    public Vector2 Ground { get; set; }
    public Vector2 Spot => Ground - new Vector2(0, Foot);
    public float Size { get; private set; } = 1;

    float Foot => Picture.Foot.Middle.Y * Width;

    public int Level
    {
        get;
        set
        {
            var foot = Foot;
            (field, Picture) = (value, set.Looks[value - 1]);
            Width = Picture.WidthIn(Size * float.Lerp(set.Sizes.First, set.Sizes.Last, Part));
            Position += new Vector2(0, foot - Foot);         // it grows upwards
        }
    }

    /// <summary>Its number among the others, from 0: chance has dealt them out.</summary>
    public float Lot { get; set; }

    /// <summary>How far it has come, from the first (0) to the last (1).</summary>
    public float Part => (Level - 1f) / (set.Top - 1);

    public void Stand(Vector2 ground, float size)
    {
        var width = Width;
        (Ground, Order, Size, Level) = (ground, 2 - (int)ground.Y / 10, size, Level);
        Scale *= width / Width;                      // it grows from what it was
        ScaleTo(1, 0.4f, ease: Ease.Back);
    }
}
