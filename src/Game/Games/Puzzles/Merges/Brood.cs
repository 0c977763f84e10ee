namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Wherever somebody finds his twin, one more little one follows him. They waddle behind him, line up beside him, and sing: each time a longer scale.</summary>
/// <param name="room">For each of them in their row.</param>
sealed class Brood(MergePiece leader, float ground, float room) : Thing(leader.Parent!, order: 60)
{
    const float Wide = 130, Step = 105, Corner = -455;
    readonly List<Image> all = [];

    /// <summary>Their old one is served, and they stand in the corner and sing.</summary>
    public bool IsChoir { get; set; }

    public void Join(MergePiece twin)
    {
        all.Add(new(this, twin.Picture, twin.Place.X, twin.Place.Y, twin.Picture.WidthIn(Wide, 1.3f * Wide)) { LetsPressesThrough = true });
        Alongside(Sing());
    }

    public Task Sing() => InARow(all.ToArray(), 0.09f, child =>
    {
        Play(Effects.La, 0.6f, speed: 1 + 0.12f * all.IndexOf(child));
        child.Hop(50, 0.3f);
    });

    /// <summary>To his left and right, or in two rows.</summary>
    Vector2 Spot(int i) => !IsChoir ? new((i % 2 == 0 ? -1 : 1) * (leader.Width / 2 + 20 + room * (i / 2 + 0.5f)), ground)
        : new(-890 + Step * (i % 4) + Step / 2 * (i / 4), Corner + 80 * (i / 4));

    protected override void Advance(float seconds)
    {
        var (ahead, isUnderway) = (leader.Position, !IsChoir && Vector2.Distance(leader.Position, leader.Spot) > 60);
        foreach (var (i, child) in all.Index())
        {
            var way = isUnderway ? child.Position - ahead : default;
            var goal = isUnderway ? ahead + MathF.Min(1, Step / way.Length()) * way : Spot(i) + new Vector2(0, child.Height / 2);
            ahead = child.Position;
            child.Position = Vector2.Lerp(child.Position, goal, Ease.Follow(12 * seconds));
            child.Order = -(int)child.Position.Y;
            child.Turn = MathF.Min(15, 0.4f * Vector2.Distance(child.Position, goal)) * MathF.Sin(16 * Scene.Clock.Now + 2 * i);
        }
    }
}
