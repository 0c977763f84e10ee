namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Lines are strung through the air from a big clef. What the child may choose hangs on them as a song, bar by bar.</summary>
static class SongSheet
{
    const float Step = 0.0168f, Lowest = -55;        // from note to note, as part of the sheet's width

    /// <param name="Y">How high it hangs.</param>
    /// <param name="Size">Units that each thing may fill.</param>
    /// <param name="Places">From left to right.</param>
    sealed record Bar(float Wide, float X, float Y, float Size, float[] Places, int[] Tune);

    static readonly Bar chord = new(840, -240, 380, 110, [-225, -60, 105, 270], [0, 2, 4, 5]),
        star = new(1260, -30, 385, 130, [-425, -230, -35, 160, 355], [4, 3, 2, 1, 0]),
        twinkle = new(1260, -30, 385, 130, [-425, -240, -55, 130, 315, 500], [0, 0, 4, 4, 5, 5]);

    static Bar Of(int count) => count switch { 4 => chord, 5 => star, _ => twinkle };

    /// <summary>For so many things.</summary>
    public static TrayLook For(int count)
    {
        var bar = Of(count);
        var step = Step * bar.Wide;
        return new(Pictures.SongSheet, bar.Wide, new(bar.X, bar.Y), new(bar.X, 900), bar.Size,
            [.. bar.Places.Zip(bar.Tune, (x, note) => new Vector2(x, Lowest + note * step))]) { Corner = new(bar.Wide / 2 - 70, 0) };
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
        await InARow(tray.Children.OfType<Note>().ToArray(), 0.12f, static note => note.Ring());
    }
}
