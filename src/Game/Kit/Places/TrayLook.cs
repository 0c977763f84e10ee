namespace Pipkin.Kit;

/// <summary>On what things are offered to choose from, and where each of them lies.</summary>
/// <param name="Open">Where its middle is while there is something to choose.</param>
/// <param name="Size">Units that each thing may fill.</param>
/// <param name="Places">One for each thing, seen from the middle.</param>
public sealed record TrayLook(Picture Picture, float Width, Vector2 Open, Vector2 Shut, float Size, IReadOnlyList<Vector2> Places)
{
    internal const float Gap = 30;                   // between its things

    /// <summary>From one thing to the nearest other one, wherever that is in the row.</summary>
    internal float Apart => Places.SelectMany((place, i) => Places.Skip(i + 1).Select(other => Vector2.Distance(place, other))).DefaultIfEmpty().Min();
    public float Height { get; init; } = Width * Picture.Size.Y / Picture.Size.X;
    /// <summary>Where it goes, if not back to where it came from.</summary>
    public Vector2 Gone { get; init; } = Shut;
    /// <summary>Degrees that it is turned by as long as it is shut.</summary>
    public float Swing { get; init; }
    /// <summary>Degrees that it rocks by in the air.</summary>
    public float Sway { get; init; }
    /// <summary>Whether it grows out of the place where it was shut.</summary>
    public bool Grows { get; init; }
    /// <summary>From its middle to the arrow that leads to what else there is.</summary>
    public Vector2 Corner { get; init; } = new(Width / 2 + 55, 0);
    /// <summary>So high above each thing is what it hangs on, and whoever touches that has meant it.</summary>
    public float Hook { get; init; }
    /// <summary>Heard as it comes.</summary>
    public Sound? Noise { get; init; }
    /// <summary>Each thing hangs on a rubber band: it is pulled down, and what it lets go flies to the dish.</summary>
    public Palette? Elastic { get; init; }
    /// <summary>Each thing is taken to the dish and rubbed to and fro over it, as one spreads icing.</summary>
    public bool IsSpread { get; init; }
    /// <summary>Each thing swells as long as it is held, until it is off.</summary>
    public bool IsHeld { get; init; }
    /// <summary>A finger that runs along takes one after the other out of it.</summary>
    public bool IsPlayed { get; init; }

    /// <summary>One that hangs from the edge of the screen, with all things in a row.</summary>
    internal static TrayLook Board(Thing panel, int count, float size, float x = 0)
    {
        const float frame = 62, edge = 533, away = 900, widest = 1290;
        size = MathF.Min(size, (widest - frame) / count - Gap);
        var height = size + frame;
        return new(((Game)panel.Scene).Kitchen.Board, MathF.Max(500, count * (size + Gap) + frame), new(x, edge - height / 2), new(x, away), size,
            Row(count, size + Gap, y: 4)) { Height = height };
    }

    /// <summary>So many places side by side.</summary>
    /// <param name="x">Their middle.</param>
    public static Vector2[] Row(int count, float apart, float x = 0, float y = 0) =>
        [.. Enumerable.Range(0, count).Select(i => new Vector2(x + (i - (count - 1) / 2f) * apart, y))];

    /// <summary>Each thing has a holder of its own. They come from above.</summary>
    /// <param name="y">Where a thing is, seen from the middle of its holder.</param>
    public static TrayLook Held(Picture holder, float width, int count, float y, float size, Vector2 open)
    {
        var (whole, height) = (count * width, width * holder.Size.Y / holder.Size.X);
        var picture = new Collage($"{count} {holder.Name}", new(whole, height), [.. Row(count, width).Select(place => (holder, place.X, 0f, width))]);
        return new(picture, whole, open, open with { Y = 900 }, size, Row(count, width, y: y));
    }
}

/// <summary>What tabs look like, where they stand, and on what each lays out what it has.</summary>
/// <param name="Places">One for each tab, seen from `Place`.</param>
/// <param name="Tray">For so many things.</param>
public sealed record TabsLook(Picture Picture, float Width, Vector2 Place, Vector2 Away, IReadOnlyList<Vector2> Places, Func<int, TrayLook> Tray)
{
    /// <summary>How wide and high what shows the kind may be.</summary>
    public float Icon { get; init; } = 74;
    /// <summary>Whether each shows that something of it is in use.</summary>
    public bool Ticks { get; init; } = true;
    /// <summary>Whether they stand on the table, each with its shadow.</summary>
    public bool Stand { get; init; }
    /// <summary>Leads to more of the same kind.</summary>
    public Picture Arrow { get; init; } = Interface.ScrollRight;
    /// <summary>Heard as one is opened.</summary>
    public Sound? Noise { get; init; }
}
