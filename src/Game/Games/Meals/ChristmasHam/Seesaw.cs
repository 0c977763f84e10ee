namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>The finger lifts the sledge by its front, and the ham slides down to the two at the back. Pressed into the snow, it throws them up to the ham.</summary>
sealed class Seesaw(ChristmasHamGame game, Descent descent, Tasting eating) : Leading
{
    const float Enough = 0.5f;
    const int Slow = 5;                              // bites, and they have got into the swing
    float? grip;
    int given;

    public override bool IsOver => eating.IsOver;
    /// <summary>From then on more flies into a mouth at once.</summary>
    public override bool ComesInPieces => given > Slow;
    protected override float Pause => 0.45f;
    protected override Vector2[] Way => [.. ((float[])[0, 320, 0, 320]).Select(y => game.Dish.Place + new Vector2(60, y))];

    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    public override Task Give(Character friend, Vector2? near)
    {
        given++;
        return eating.Give(friend, near);
    }

    protected override bool Lead(Vector2 finger)
    {
        grip ??= finger.Y;
        return MathF.Abs(descent.Lift(finger.Y - grip.Value)) > Enough && !IsTooSoon;
    }

    protected override void Rest()
    {
        if (grip is not null) descent.Drop();
        grip = null;
    }
}
