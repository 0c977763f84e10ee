namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>What the child may choose is a song: the syrups hang on lines that are strung through the air, and all that decorates lies on a xylophone before the cupcake.</summary>
static class SongSheet
{
    const float High = 385, Apart = 196;

    /// <summary>For the syrups. It hangs beside the friends.</summary>
    public static readonly TrayLook Syrups = new(Pictures.SongSheet, 840, new(-240, High), new(-240, 900), 110,
        [.. TrayLook.Row(4, 160, x: 25).Zip(TuneOf(4), static (place, note) => place + new Vector2(0, 14 * note - 55))]);

    /// <summary>Three drums lead from one xylophone to the next.</summary>
    public static readonly TabsLook Drums =
        new(Pictures.SmallDrum, 180, new(640, -170), new(640, -900), [new(-185, -55), new(-25, -5), new(155, 28)], Xylophone) { Noise = Effects.Drum };

    static TrayLook Xylophone(int count) =>
        new(Pictures.XylophoneFrame, count * Apart + 50, new(-90, -395), new(-90, -900), 124, TrayLook.Row(count, Apart)) { Corner = new(count * Apart / 2 + 90, 0) };

    // Notes of a chord, of a scale, and of a song about a star.
    static int[] TuneOf(int count) => count switch { 4 => [0, 2, 4, 5], 5 => [4, 3, 2, 1, 0], _ => [0, 0, 4, 4, 5, 5] };

    /// <summary>Each thing that hangs there has its note.</summary>
    public static void Write(Tray tray, Conductor conductor)
    {
        foreach (var (choice, note) in tray.Choices.Zip(TuneOf(tray.Choices.Count))) _ = new Note(tray, choice, Pictures.Note, note, 176, conductor) { Turn = note > 3 ? 180 : 0 };
    }

    /// <summary>Each thing lies on a bar, from the lowest note to the highest.</summary>
    public static void Tune(Tray xylophone, Conductor conductor)
    {
        foreach (var (note, choice) in xylophone.Choices.Index())
            _ = new Note(xylophone, choice, Pictures.XylophoneBar.Recoloured(Palette.Pink, Cup.Colours[note]), note, 190, conductor);
    }

    /// <summary>When it has come, it is heard.</summary>
    public static async Task Play(Tray tray)
    {
        await Until(() => MathF.Abs(tray.Position.Y) < 450);
        await InARow(tray.Children.OfType<Note>().ToArray(), 0.12f, static note => note.Ring());
    }
}
