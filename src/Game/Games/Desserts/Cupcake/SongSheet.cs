namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Lines are strung through the air from a big clef. What the child may choose hangs on them as a song, bar by bar.</summary>
static class SongSheet
{
    const float High = 385;

    // Notes of a chord, of a scale, and of a song about a star.
    static int[] TuneOf(int count) => count switch { 4 => [0, 2, 4, 5], 5 => [4, 3, 2, 1, 0], _ => [0, 0, 4, 4, 5, 5] };

    /// <summary>For so many things.</summary>
    public static TrayLook For(int count)
    {
        var (wide, x, size) = count == 4 ? (840, -240, 110) : (1260, -30, 130);      // the short one hangs beside the friends
        var places = TrayLook.Row(count, 1.45f * size, x: 25).Zip(TuneOf(count), (place, note) => place + new Vector2(0, 0.0168f * wide * note - 55));
        return new(Pictures.SongSheet, wide, new(x, High), new(x, 900), size, [.. places]) { Corner = new(wide / 2 - 70, 0) };
    }

    /// <summary>Three drums lead from one bar to the next.</summary>
    public static readonly TabsLook Drums = new(Pictures.SmallDrum, 150, new(560, -215), new(560, -900), [new(-165, 0), new(0, -45), new(165, 0)], For) { Noise = Effects.Drum };

    /// <summary>Each thing that hangs there has its note.</summary>
    public static void Write(Tray tray, Conductor conductor)
    {
        foreach (var (choice, note) in tray.Choices.Zip(TuneOf(tray.Choices.Count))) _ = new Note(tray, choice, note, tray.Choices.Count == 4 ? 176 : 208, conductor);
    }

    /// <summary>When it has come, it is heard.</summary>
    public static async Task Play(Tray tray)
    {
        await Until(() => tray.Position.Y <= High);
        await InARow(tray.Children.OfType<Note>().ToArray(), 0.12f, static note => note.Ring());
    }
}
