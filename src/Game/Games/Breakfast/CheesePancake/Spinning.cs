namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>So small a moon goes round with every bite, and everybody on it.</summary>
sealed class Spinning(Sharing eating, Thing moon) : Tasting
{
    float turn;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Thing? Take(Vector2 touched) => eating.Take(touched);
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);

    public override Task Give(Character friend, Vector2? near)
    {
        var eaten = eating.Give(friend, near);
        if (MathF.Abs(turn - moon.Turn) < 120)       // else it is still on its way
        {
            turn += friend.Rest.X < 0 ? 360 : -360;
            moon.Play(Effects.Whee, speed: 1.2f);
            moon.TurnTo(turn, 1.1f, ease: Ease.InOut);
        }
        return eaten;
    }
}
