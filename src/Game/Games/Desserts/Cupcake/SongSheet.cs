namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Lines are strung through the air from a big clef. What the child may choose hangs on them as a song, bar by bar.</summary>
static class SongSheet
{
    const float Step = 26, Lowest = -55;             // from note to note, on a sheet of full size

    /// <param name="Y">How high it hangs.</param>
    /// <param name="Size">Units that each thing may fill.</param>
    /// <param name="Places">From left to right. Between both halves of a wide one is room for what comes down to the cupcake.</param>
    sealed record Bar(float Wide, float X, float Y, float Size, float[] Places, int[] Tune);

    static readonly Bar chord = new(1010, -60, 412, 104, [-270, -60, 150, 360], [0, 2, 4, 5]),
        twinkle = new(1550, 100, 362, 128, [-520, -315, 85, 275, 465, 655], [0, 0, 4, 4, 5, 5]),
        star = new(1550, 100, 362, 82, [-552, -450, -348, -246, 50, 170, 290, 410, 530, 650], [4, 3, 3, 2, 2, 1, 1, 0, 4, 4]);

    static Bar Of(int count) => count switch { 4 => chord, 6 => twinkle, _ => star };

    /// <summary>For so many things.</summary>
    public static TrayLook For(int count)
    {
        var bar = Of(count);
        var step = Step * bar.Wide / twinkle.Wide;
        return new(Pictures.SongSheet, bar.Wide, new(bar.X, bar.Y), new(bar.X, 900), bar.Size, [.. bar.Places.Zip(bar.Tune, (x, note) => new Vector2(x, Lowest + note * step))]);
    }

    /// <summary>Three drums lead from one bar to the next.</summary>
    public static readonly TabsLook Drums = new(Pictures.SmallDrum, 150, new(560, -215), new(560, -900), [new(-165, 0), new(0, -45), new(165, 0)], For) { Noise = Effects.Drum };

    /// <summary>Each thing that hangs there has its note.</summary>
    public static void Write(Tray tray, Conductor conductor)
    {
        var bar = Of(tray.Choices.Count);
        foreach (var (choice, note) in tray.Choices.Zip(bar.Tune)) _ = new Note(tray, choice, note, 1.6f * bar.Size, conductor);
    }

    /// <summary>When it has come, it is heard.</summary>
    public static async Task Play(Tray tray)
    {
        await Until(() => tray.Position.Y <= Of(tray.Choices.Count).Y);
        foreach (var note in tray.Children.OfType<Note>().ToArray())
        {
            note.Ring();
            await After(0.12f);
        }
    }
}
