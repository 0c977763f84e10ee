namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>A finger holds the runaway back, and whoever has caught up with it gets bite after bite. Let go, it is off again. A tap is a bite, too.</summary>
sealed class Chase(Thing burger, Tasting eating) : Leading
{
    const float Farthest = 190, Pause = 0.5f;        // so far back it comes, and so long a bite takes
    float? lane;                                     // where it runs by itself
    float next;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    protected override Vector2[] Way => [burger.Place, burger.Place - new Vector2(420, 0), burger.Place - new Vector2(330, 30)];

    void GoTo(float x, float haste) => burger.Position = burger.Position with { X = float.Lerp(burger.Position.X, x, haste) };

    protected override bool Lead(Vector2 finger)
    {
        var now = burger.Scene.Clock.Now;
        var free = lane ??= burger.Rest.X;
        GoTo(Math.Clamp(finger.X, free - Farthest, free), 0.25f);
        if (now < next || finger.X > free - Farthest / 2) return false;
        next = now + Pause;
        return true;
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
