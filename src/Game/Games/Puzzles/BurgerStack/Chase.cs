namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>A finger holds the runaway back, and whoever has caught up with it gets bite after bite. Let go, it is off again. A tap is a bite, too.</summary>
sealed class Chase(Thing burger, Tasting eating) : Leading
{
    const float Farthest = 190;                      // so far back it comes
    float? lane;                                     // where it runs by itself

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    protected override float Pause => 0.5f;
    protected override Vector2[] Way => [burger.Place, burger.Place - new Vector2(420, 0), burger.Place - new Vector2(330, 30)];

    void GoTo(float x, float haste) => burger.Position = burger.Position with { X = float.Lerp(burger.Position.X, x, haste) };

    protected override bool Lead(Vector2 finger)
    {
        var free = lane ??= burger.Rest.X;
        GoTo(Math.Clamp(finger.X, free - Farthest, free), 0.25f);
        return !IsTooSoon && finger.X < free - Farthest / 2;
    }

    protected override void Rest()
    {
        if (lane is { } free) GoTo(free, 0.12f);
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        await eating.Give(friend, near);
        if (IsOver && lane is { } free) burger.SlideTo(free, 0.3f);
    }
}
