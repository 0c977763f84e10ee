namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Under the finger rolls a snowball, which grows and grows. Into whose face it is led, he gets a slice for it.</summary>
sealed class Snowballing(CheesePizzaGame game, Encore feeding) : Leading
{
    const float Small = 0.3f, Large = 1, Rolled = 800, Near = 300;       // Rolled: until it is large
    readonly Image ball = new(game, Pictures.Snowball, width: 260, order: Layers.Controls - 2) { LetsPressesThrough = true, IsVisible = false };
    Character target = game.Guest;

    public override bool IsOver => feeding.IsOver;
    protected override Vector2[] Way => [new(0, -400), new(-450, -400), new(450, -400), game.Guest.Place];
    protected override Character Next(Game party) => target;
    protected override void Rest() => ball.IsVisible = false;

    protected override bool Lead(Vector2 finger)
    {
        if (!ball.IsVisible) (ball.IsVisible, ball.Scale) = (true, new(Small));
        var size = MathF.Min(1.3f, ball.Scale.X + Moved.Length() / Rolled);
        (ball.Position, ball.Scale, ball.Turn) = (finger, new(size), ball.Turn - 0.4f * Moved.X);
        target = new[] { game.Pipkin, game.Guest }.MinBy(friend => Vector2.Distance(friend.Place, finger))!;
        if (size < Large || Vector2.Distance(target.Place, finger) > Near) return false;
        game.Play(Effects.ButterPlop);
        game.Celebration.Burst(finger, 20);
        target.Squash(0.2f, 0.4f);
        Rest();
        return true;
    }

    public override Task Give(Character friend, Vector2? near) => feeding.Give(friend, near);
}
