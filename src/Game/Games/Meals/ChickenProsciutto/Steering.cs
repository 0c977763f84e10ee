namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Whoever flies nearest follows the finger on his carpet, and takes a bite wherever he comes past the dish.</summary>
sealed class Steering(ChickenProsciuttoGame game, Waiter waiter, Tasting eating) : Leading
{
    const float Near = 330;
    Waiter.Flyer? pilot;

    public override bool IsOver => eating.IsOver;
    public override bool ComesInPieces => true;
    protected override float Pause => 0.4f;
    protected override Vector2[] Way => [game.Guest.Place, game.Dish.Place + new Vector2(150, 160), game.Dish.Place + new Vector2(-150, 160), game.Pipkin.Place];

    public override Vector2 Nearest(Vector2 place) => eating.Nearest(place);
    public override Task Give(Character friend, Vector2? near) => eating.Give(friend, near);
    protected override Character Next(Game game) => pilot!.Rider;

    protected override bool Lead(Vector2 finger)
    {
        pilot ??= waiter.Flyers.MinBy(flyer => Vector2.Distance(flyer.Position, finger))!;
        pilot.Goal = finger;
        var mouth = pilot.Rider.Mouth;
        return !IsTooSoon && Vector2.Distance(Nearest(mouth), mouth) < Near;
    }

    protected override void Rest()
    {
        pilot?.Goal = null;
        pilot = null;
    }
}
