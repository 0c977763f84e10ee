namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>One of them begins on the left, the other on the right, and they come nearer with every bite.</summary>
sealed class BothEnds(Tasting ham) : Tasting
{
    const float Cheek = 60, Nose = 430, Place = 620;

    public override bool ComesInPieces => ham.ComesInPieces;
    public override bool IsOver => ham.IsOver;
    public override Vector2 Nearest(Vector2 place) => ham.Nearest(place);

    public override async Task Give(Character friend, Vector2? near)
    {
        var side = MathF.Sign(friend.Place.X);
        var end = ham.Nearest(new(960 * side, friend.Mouth.Y));
        friend.SlideTo(side * Math.Clamp(side * end.X + Cheek, Nose, Place), 0.3f);
        await ham.Give(friend, end);
    }
}
