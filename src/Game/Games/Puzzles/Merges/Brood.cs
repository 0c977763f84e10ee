namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Wherever somebody finds his twin, one more little one stands in line, and all sing: each time a longer scale.</summary>
/// <param name="size">How wide each may be.</param>
sealed class Brood(MergePiece leader, float ground, float size) : Thing(leader.Parent!, order: 56)
{
    const float Step = 105, Corner = -455, Singer = 145;
    readonly List<Image> all = [];

    /// <summary>Where each of them is, if they don't stand in line.</summary>
    public Func<int, Vector2>? Way { get; init; }
    /// <summary>Their old one is served, and they stand in the corner and sing.</summary>
    public bool IsChoir { get; set; }

    public void Join(MergePiece twin)
    {
        all.Add(new(this, twin.Picture, twin.Place.X, twin.Place.Y, twin.Picture.WidthIn(size, 1.3f * size)) { LetsPressesThrough = true });
        Alongside(Sing());
    }

    public Task Sing() => InARow(all.ToArray(), 0.09f, child =>
    {
        Play(Effects.La, 0.6f, speed: 1 + 0.12f * all.IndexOf(child));
        child.Hop(50, 0.3f);
    });

    /// <summary>Side by side, so that all are seen, or in two rows.</summary>
    Vector2 Spot(int i) => IsChoir ? new(-890 + Step * (i % 4) + Step / 2 * (i / 4), Corner + 80 * (i / 4))
        : new((i % 2 == 0 ? -1 : 1) * 1.1f * size * (i / 2 + 0.5f), ground);

    protected override void Advance(float seconds)
    {
        foreach (var (i, child) in all.Index())
        {
            if (IsChoir) child.Scale = new(float.Lerp(child.Scale.X, MathF.Min(1, Singer / size), Ease.Follow(8 * seconds)));
            var goal = Way is null || IsChoir ? Spot(i) + new Vector2(0, child.Scale.Y * child.Height / 2) : Way(i);
            child.Position = Vector2.Lerp(child.Position, goal, Ease.Follow(12 * seconds));
            child.Order = -(int)child.Position.Y;
            child.Turn = MathF.Min(15, 0.4f * Vector2.Distance(child.Position, goal)) * MathF.Sin(16 * Scene.Clock.Now + 2 * i);
        }
    }
}
