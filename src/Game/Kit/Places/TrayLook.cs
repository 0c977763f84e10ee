namespace Pipkin.Kit;

/// <summary>On what things are offered to choose from, and where each of them lies.</summary>
/// <param name="Open">Where its middle is while there is something to choose.</param>
/// <param name="Size">Units that each thing may fill.</param>
/// <param name="Places">One for each thing, seen from the middle.</param>
public sealed record TrayLook(Picture Picture, float Width, Vector2 Open, Vector2 Shut, float Size, IReadOnlyList<Vector2> Places)
{
    internal const float Gap = 30;                   // between its things

    public float Height { get; init; } = Width * Picture.Size.Y / Picture.Size.X;
    /// <summary>How far its things reach from its middle, if not to its edges: friends make room beneath them.</summary>
    public float Reach { get; init; } = Width / 2;
    /// <summary>From its middle to the arrow that leads to what else there is.</summary>
    public Vector2 Corner { get; init; } = new(Width / 2 + 55, 0);
    /// <summary>Where it goes on to, if not back to where it came from.</summary>
    public Vector2? Gone { get; init; }
    /// <summary>Heard as it comes.</summary>
    public Sound? Noise { get; init; }

    /// <summary>So many things side by side, so far apart: how far each is from their middle.</summary>
    internal static IEnumerable<float> Row(int count, float apart) => Enumerable.Range(0, count).Select(i => (i - (count - 1) / 2f) * apart);

    /// <summary>One that hangs from the edge of the screen, with all things in a row.</summary>
    internal static TrayLook Board(Thing panel, int count, float size, float x = 0, bool isBelow = false)
    {
        const float frame = 62, edge = 533, away = 900, widest = 1290;
        size = MathF.Min(size, (widest - frame) / count - Gap);
        var (height, side) = (size + frame, isBelow ? -1 : 1);
        return new(((Game)panel.Scene).Counter.Board, MathF.Max(500, count * (size + Gap) + frame), new(x, side * (edge - height / 2)), new(x, side * away), size,
            [.. Row(count, size + Gap).Select(static x => new Vector2(x, 4))]) { Height = height };
    }
}

/// <summary>What tabs look like, where they stand, and on what each lays out what it has.</summary>
/// <param name="Places">One for each tab, seen from `Place`.</param>
/// <param name="Tray">For so many things.</param>
public sealed record TabsLook(Picture Picture, float Width, Vector2 Place, Vector2 Away, IReadOnlyList<Vector2> Places, Func<int, TrayLook> Tray)
{
    /// <summary>Whether they stand on the table, each with its shadow.</summary>
    public bool Stand { get; init; }
    /// <summary>Leads to more of the same kind.</summary>
    public Picture Arrow { get; init; } = Interface.ScrollRight;
    /// <summary>Heard as one is opened.</summary>
    public Sound? Noise { get; init; }

    /// <summary>Round ones, one below the other at the right edge of the screen.</summary>
    internal static TabsLook Column(Thing panel, float size) =>
        new(((Game)panel.Scene).Counter.Slot, 118, new(870, 0), new(1100, 0), [.. Enumerable.Range(0, 6).Select(static i => new Vector2(0, 390 - 128 * i))], count => TrayLook.Board(panel, count, size));
}
