namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>All that was on the plate, wound up like wool. It rolls to whoever is touched, who sucks in some of it, and so it gets smaller.</summary>
sealed class NoodleBall : Thing
{
    public const int Lengths = 8;
    const float Wide = 620, Least = 0.55f;
    readonly Image ball, shadow;
    readonly Stack<Image> riders = [];               // what else was on the plate
    int eaten;

    /// <param name="sauce">Its colour.</param>
    public NoodleBall(SpaghettiGame game, Palette sauce) : base(game, 0, -150)
    {
        shadow = new(this, Interface.Shadow, 0, -0.46f * Wide, 1.1f * Wide, order: -1) { LetsPressesThrough = true };
        ball = new(this, Pictures.NoodleBall.Recoloured(Palette.Red, sauce), width: Wide);
        Picture[] toppings = [Pictures.Kebab, .. game.Dish.Children.OfType<Bit>().Select(static bit => bit.Picture).Distinct().Take(Lengths - 1)];
        for (var i = 0; i < Lengths; i++)              // in its sauce
        {
            var aside = 0.6f * i % 1 - 0.5f;
            var place = Wide * new Vector2(0.55f * aside, 0.4f - 0.5f * aside * aside - 0.09f * (i % 2));
            riders.Push(new(ball, toppings[i % toppings.Length], place.X, place.Y, 118) { Turn = -70 * aside, LetsPressesThrough = true });
        }
    }

    public async Task RollTo(Character friend)
    {
        const float seconds = 0.35f;
        var (place, size) = (0.5f * ToLocal(friend.Place).X, 1 - (1 - Least) * ++eaten / Lengths);
        Play(Effects.Whee, speed: 0.8f + 0.1f * eaten);
        ball.TurnTo(ball.Turn - 0.5f * (place - ball.Position.X), seconds, ease: Ease.InOut);
        shadow.MoveTo(place, shadow.Position.Y, seconds, ease: Ease.InOut);
        await ball.MoveTo(place, ball.Position.Y, seconds, ease: Ease.InOut);
        var slurping = LongNoodle.Slurp(friend, ball, Palette.Butter, 1, rider: riders.Pop());
        ball.TurnTo(ball.Turn + 300, LongNoodle.Seconds, ease: Ease.Linear);
        ball.ScaleTo(size, LongNoodle.Seconds);
        shadow.ScaleTo(size, LongNoodle.Seconds);
        ball.MoveTo(place, -0.46f * Wide * (1 - size), LongNoodle.Seconds);
        await slurping;
        ball.IsVisible = eaten < Lengths;
        if (!ball.IsVisible) shadow.MoveTo(0, shadow.Position.Y);        // whoever comes next stands in the middle
        Alongside(Enjoy(friend));
    }

    static async Task Enjoy(Character friend)
    {
        await friend.Munch();
        friend.Thank();
    }
}
