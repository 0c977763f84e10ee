namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>The child steers the dish on its carpet, and whoever it flies past takes a bite.</summary>
sealed class Flying(ChickenProsciuttoGame game, Tasting eating) : Leading
{
    const float Near = 250, Pause = 0.35f;
    static readonly Vector2 low = new(-520, 0), high = new(520, 260);
    Vector2? grip;                                   // from the finger to the dish
    float next;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    /// <summary>Whether somebody steers it just now.</summary>
    public bool IsLed => grip is not null && !IsOver;
    protected override Vector2[] Way => [game.Landing, game.Landing + new Vector2(420, 180), game.Landing];

    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    public override Task Give(Character friend, Vector2? near) => eating.Give(friend, IsLed ? friend.Mouth : near);
    protected override Character Next(Game game) => game.Dish.Position.X < 0 ? game.Pipkin : game.Guest;

    /// <summary>The dish follows the finger, until somebody can reach it.</summary>
    protected override bool Lead(Vector2 finger)
    {
        grip ??= game.Dish.Position - finger;
        game.Steer(Vector2.Clamp(finger + grip.Value, game.Landing + low, game.Landing + high), 0.08f);
        var mouth = Next(game).Mouth;
        if (game.Clock.Now < next || Vector2.Distance(Nearest(mouth), mouth) > Near) return false;
        next = game.Clock.Now + Pause;
        return true;
    }

    protected override void Rest()
    {
        if (grip is not null) game.Steer(game.Landing, 0.4f);
        grip = null;
    }
}
