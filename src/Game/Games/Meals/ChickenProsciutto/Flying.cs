namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>The child steers the dish on its carpet, and whoever it flies past takes a bite.</summary>
sealed class Flying : Tasting
{
    const float Near = 250, Pause = 0.35f;
    static readonly Vector2 low = new(-520, 0), high = new(520, 260);
    readonly ChickenProsciuttoGame game;
    readonly Tasting eating;
    Thing? guide;                                    // the hand that shows it
    Vector2? grip;                                   // from the finger to the dish
    float next;

    public Flying(ChickenProsciuttoGame game, Tasting eating)
    {
        (this.game, this.eating) = (game, eating);
        Alongside(Steer());
    }

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    public override Task Give(Character friend, Vector2? near) => eating.Give(friend, near);

    public override async Task Shown(Thing hand)
    {
        var from = hand.Position;
        guide = hand;
        await hand.MoveTo(from + new Vector2(420, 180), 0.8f, ease: Ease.InOut);
        await hand.MoveTo(from, 0.8f, ease: Ease.InOut);
        guide = null;
    }

    async Task Steer()
    {
        while (!IsOver)
        {
            await Until(() => IsOver || IsThere());
            var friend = Nearer;
            if (!IsOver) Alongside(eating.Give(friend, friend.Mouth));
        }
        grip = null;
    }

    Character Nearer => game.Dish.Position.X < 0 ? game.Pipkin : game.Guest;

    /// <summary>The dish follows the finger, until somebody can reach it.</summary>
    bool IsThere()
    {
        var pointer = game.Loop.Pointer;
        if ((pointer is { IsDown: true, IsTap: false } ? pointer.Place : guide?.Place) is not { } finger)
        {
            if (grip is not null) game.Steer(game.Landing, 0.4f);
            grip = null;
            return false;
        }
        grip ??= game.Dish.Position - finger;
        game.Steer(Vector2.Clamp(finger + grip.Value, game.Landing + low, game.Landing + high), 0.08f);
        if (game.Clock.Now < next || Vector2.Distance(Nearest(Nearer.Mouth), Nearer.Mouth) > Near) return false;
        next = game.Clock.Now + Pause;
        return true;
    }

    /// <summary>Whether somebody steers it just now.</summary>
    public bool IsLed => grip is not null;
}
