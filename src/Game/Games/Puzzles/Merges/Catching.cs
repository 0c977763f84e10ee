namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A finger that touches these, or runs along them, knocks each into somebody's mouth.</summary>
sealed class Catching(IEnumerable<Item> food, Sound knock) : Leading
{
    const float Near = 130;
    readonly List<Item> left = [.. food];

    protected override Vector2[] Way => [.. left.OrderBy(static one => one.Place.X).Select(static one => one.Place)];
    public override bool IsOver => left.Count == 0;
    /// <summary>One at a time is a mouthful.</summary>
    public bool IsLarge { get; init; }
    public override bool ComesInPieces => !IsLarge;
    public override Vector2 Nearest(Vector2 place) => Next(place)?.Place ?? place;

    Item? Next(Vector2 place) => left.MinBy(one => Vector2.Distance(one.Place, place));

    protected override bool Lead(Vector2 finger) => Next(finger) is { } next && Vector2.Distance(next.Place, finger) < Near;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (Next(near ?? friend.Place) is not { } piece) return;
        left.Remove(piece);
        piece.Play(knock, speed: 1.5f);
        await friend.Taste(piece);
    }
}
