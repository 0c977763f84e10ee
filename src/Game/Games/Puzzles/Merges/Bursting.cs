namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A finger that touches balloons, or runs along them, bursts them, and what hung there falls into somebody's mouth.</summary>
sealed class Bursting(IEnumerable<Item> fruit) : Leading
{
    const float Near = 120;
    readonly List<Item> left = [.. fruit];

    protected override Vector2[] Way => [.. left.OrderBy(static one => one.Place.X).Select(Middle)];
    public override bool IsOver => left.Count == 0;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => Next(place) is { } next ? Middle(next) : place;

    static Image? BalloonOf(Item fruit) => fruit.Children.OfType<Image>().FirstOrDefault(static part => part is not Shadow);
    static Vector2 Middle(Item fruit) => BalloonOf(fruit) is { } balloon ? (fruit.Place + balloon.Place) / 2 : fruit.Place;
    Item? Next(Vector2 place) => left.MinBy(one => Vector2.Distance(Middle(one), place));

    protected override bool Lead(Vector2 finger) => Next(finger) is { } next && Vector2.Distance(Middle(next), finger) < Near;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (Next(near ?? friend.Place) is not { } piece) return;
        left.Remove(piece);
        if (BalloonOf(piece) is { } balloon)
        {
            piece.Play(Effects.Pop, speed: 1.2f);
            ((Game)piece.Scene).Celebration.Burst(balloon.Place, 10);
            balloon.Remove();
        }
        await friend.Taste(piece);
    }
}
