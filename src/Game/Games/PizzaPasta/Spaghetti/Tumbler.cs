namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>
/// All that was on the plate, wound up like wool, and both friends with it, up to their scarf: a tumbler with two heads, on two needles as long as the room. It rocks to
/// whoever is touched, who sucks in some of it, and so it gets smaller.
/// </summary>
sealed class Tumbler : Thing
{
    public const int Lengths = 6;
    const float Wide = 810, Least = 0.5f, Apart = 215, Neck = 0.87f, Foot = -500, Head = 0.95f, Free = 1.12f, Widest = 13;
    // In its sauce, and below it.
    static readonly (float X, float Y)[] spots = [(-225, 95), (225, 95), (-85, 55), (95, 50), (-110, 205), (110, 205)];
    readonly SpaghettiGame game;
    readonly Thing egg;                              // turns on its foot
    readonly Image ball, needles;
    readonly Stack<Image> riders = [];               // what else was on the plate
    readonly List<Image> seats = [];                 // each of them sits in wool, too: that is seen once the large ball is small
    float slant, speed;
    int eaten;

    /// <param name="sauce">Its colour.</param>
    public Tumbler(SpaghettiGame game, Palette sauce) : base(game, 0, -25)
    {
        (this.game, IsFixed) = (game, true);
        egg = new(this, 0, Foot);
        ball = new(egg, Pictures.NoodleBall.Recoloured(Palette.Red, sauce), 0, 0.45f * Wide, Wide);
        Picture[] toppings = [Pictures.Kebab, .. game.Dish.Children.OfType<Bit>().Select(static bit => bit.Picture).Distinct().Take(Lengths - 1)];
        foreach (var (i, (x, y)) in spots.Index())
            riders.Push(new(ball, toppings[i % toppings.Length], x, y, 150) { Turn = -0.16f * x, LetsPressesThrough = true });
        needles = new(this, Pictures.Needles, 0, -300, 1960, order: -2) { LetsPressesThrough = true };
    }

    /// <summary>Cheek to cheek.</summary>
    public async Task WindUp()
    {
        foreach (var (friend, side) in new[] { (game.Pipkin, -1), (game.Guest, 1) })
        {
            friend.Sit(egg, new(side * Apart, High), Head, order: -1);
            friend.Turn = -12 * side;                // its feet are behind the ball
            seats.Add(new(friend, Pictures.WoolBall, 0, -285, 350, order: 4) { LetsPressesThrough = true });
        }
        Position = new(-1900, Position.Y);
        IsVisible = true;
        Play(Effects.Whee);
        await this.SlideTo(x: 0, 0.9f, ease: Ease.Out);
        speed = -90;
    }

    float High => Neck * Wide * ball.Scale.Y + 85;

    public async Task RockTo(Character friend)
    {
        var size = 1 - (1 - Least) * ++eaten / Lengths;
        speed = friend == game.Pipkin ? 110 + 8 * eaten : -110 - 8 * eaten;
        Play(Effects.Whee, speed: 0.8f + 0.1f * eaten);
        var slurping = LongNoodle.Slurp(friend, ball, Palette.Butter, 1, rider: riders.Pop());
        ball.TurnTo(ball.Turn + 200, LongNoodle.Seconds, ease: Ease.Linear);
        ball.ScaleTo(size, LongNoodle.Seconds);
        await slurping;
        Alongside(Enjoy(friend));
    }

    /// <summary>With nothing round them, they are behind the table again.</summary>
    public async Task SetFree()
    {
        foreach (var part in (Image[])[ball, needles]) part.FadeTo(0, 0.2f);
        foreach (var seat in seats) Alongside(seat.FadeTo(0, 0.2f).AndGone());
        foreach (var (friend, side) in new[] { (game.Pipkin, -1), (game.Guest, 1) })
        {
            friend.PutOn(game);
            (friend.Order, friend.Turn) = (Layers.Friends, 0);
            friend.MoveTo(side * 480, friend.HeightAt(game.View, Free), 0.4f, scale: Free);
        }
        await After(0.4f);
        foreach (var friend in (ReadOnlySpan<Character>)[game.Pipkin, game.Guest]) friend.IsOnItsFeet = true;
    }

    /// <summary>As far as a finger pushes it.</summary>
    public void Push(float way) => speed -= Math.Clamp(0.12f * way, -25, 25);

    static async Task Enjoy(Character friend)
    {
        await friend.Munch();
        friend.Thank();
    }

    // It always comes up again.
    protected override void Advance(float seconds)
    {
        speed -= (30 * slant + 1.4f * speed) * seconds;
        slant = Math.Clamp(slant + speed * seconds, -Widest, Widest);
        egg.Turn = slant;
        ball.Position = new(0, 0.45f * Wide * ball.Scale.Y);
        foreach (var friend in (ReadOnlySpan<Character>)[game.Pipkin, game.Guest])
            if (friend.Parent == egg) friend.Position = friend.Position with { Y = float.Lerp(friend.Position.Y, High, Ease.Follow(25 * seconds)) };
    }
}
