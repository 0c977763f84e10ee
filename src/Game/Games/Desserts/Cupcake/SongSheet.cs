namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Five lines are strung through the air. What the child may choose hangs on them as a song, and the drums below lead from one bar of it to the next.</summary>
static class SongSheet
{
    const float Wide = 1550, Step = 26, Lowest = -55, High = 362;
    // Between both halves is room for what comes down to the cupcake.
    static readonly float[] few = [-520, -315, 85, 275, 465, 655], many = [-552, -450, -348, -246, 50, 170, 290, 410, 530, 650];
    static readonly int[] twinkle = [0, 0, 4, 4, 5, 5], star = [4, 3, 3, 2, 2, 1, 1, 0, 4, 4];

    public static readonly TabsLook Look = new(Pictures.SmallDrum, 150, new(560, -215), new(560, -900), [new(-165, 0), new(0, -45), new(165, 0)], Bar);

    static TrayLook Bar(int count) =>
        new(Pictures.SongSheet, Wide, new(100, High), new(100, 900), SizeOf(count),
            [.. (count == few.Length ? few : many).Zip(TuneOf(count), static (x, note) => new Vector2(x, Lowest + note * Step))]);

    /// <summary>Each thing that hangs there has its note.</summary>
    public static void Write(Tray bar)
    {
        foreach (var (choice, note) in bar.Choices.Zip(TuneOf(bar.Choices.Count))) _ = new Note(bar, choice, note, 1.6f * SizeOf(bar.Choices.Count));
    }

    /// <summary>When it has come, it is heard.</summary>
    public static async Task Play(Tray bar)
    {
        await Until(() => bar.Position.Y < High);
        foreach (var note in bar.Children.OfType<Note>().ToArray())
        {
            note.Ring();
            await After(0.12f);
        }
    }

    static float SizeOf(int count) => count == few.Length ? 128 : 82;
    static int[] TuneOf(int count) => count == few.Length ? twinkle : star;
}
