namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>The boards from the easiest on, and a row of stars that shows how many are done.</summary>
sealed class MemoryLevels : Thing
{
    const float Step = 96, Size = 76;

    /// <summary>The colour of the cards, and how many lie in each row.</summary>
    static readonly (Palette Colour, int[] Rows)[] levels =
    [
        (Palette.Teal, [3, 3]),
        (Palette.Plum, [4, 4]),
        (Palette.Coral, [5, 5]),
        (Palette.Sky, [4, 4, 4]),
        (Palette.Pink, [5, 6, 5]),
        (Palette.Leaf, [6, 6, 6]),
        (Palette.Orange, [5, 5, 5, 5]),
        (Palette.Berry, [6, 6, 6, 6]),
    ];

    readonly StoredValues stored;
    readonly int level;
    readonly Image[] stars;

    public MemoryLevels(Thing parent, Random random, StoredValues stored, float x, float y) : base(parent, x, y, order: 2)
    {
        this.stored = stored;
        level = Completed < levels.Length ? Completed : random.Next(levels.Length);
        stars = [.. levels.Select((_, i) => new Image(this, i < Completed ? Interface.StarYellow : Interface.StarEmpty, (i - 3.5f) * Step, 0, Size))];
    }

    public int[] Rows => levels[level].Rows;
    public Palette Colour => levels[level].Colour;

    int Completed
    {
        get => stored.Ints.Get("MemoryLevels", 0, 0, int.MaxValue - 1);
        set => stored.Ints.Set("MemoryLevels", value);
    }

    public void Complete() => Completed++;

    /// <summary>The new star whirls up here, is admired, and flies to its place in the row.</summary>
    public async Task Award(Vector2 from)
    {
        var star = new Image(this, Interface.StarYellow, 0, 0, Size, order: 1) { Position = ToLocal(from), Scale = Vector2.Zero };
        Scene.Speaker.Play(Effects.Sparkle);
        Alongside(star.TurnTo(720, 0.6f));
        await star.ScaleTo(4, 0.6f, ease: Ease.Back);
        await star.Punch(0.2f, 0.4f);
        Scene.Speaker.Play(Effects.WhooshIn);
        Alongside(star.ScaleTo(1, 0.45f, ease: Ease.In));
        await star.MoveTo(stars[level].Position, 0.45f, ease: Ease.In);
        Scene.Speaker.Play(Effects.StarBurst);
        Alongside(star.Punch(0.5f));
    }
}
