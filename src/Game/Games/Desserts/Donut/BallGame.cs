namespace Pipkin.Games.Desserts.Donut;

/// <summary>The dog takes everything round for a ball: along the counter, and into Pipkin's hat.</summary>
sealed class BallGame(DonutGame game)
{
    const float Dog = 480, Bounce = 0.17f;
    static readonly Vector2[] seats = [new(0, 0.86f), new(-0.6f, 0.74f), new(0.6f, 0.74f)];
    readonly List<Image> balls = [];
    int goals;
    Image? held;                                     // in the child's hand

    float Counter => game.View.Back + 39;

    /// <summary>The hole is out: she dribbles it to Pipkin, and shoots. The next ones she shoots from where she stands, in turn.</summary>
    public async Task Play(Image hole)
    {
        var (dog, goal, number) = (game.Guest, game.Pipkin, balls.Count);
        balls.Add(hole);
        hole.Hop(90);
        await Until(() => goals == number);
        hole.Order = 5;
        await hole.JumpTo(new(Dog - 130, Counter), 190, 0.3f, turn: -360);
        dog.Cheer(2.5f);
        for (var x = Dog - 130; goals == 0 && x > goal.Rest.X + 330; x -= 130)
        {
            game.Play(Effects.Boing);
            dog.SlideTo(x, Bounce, ease: Ease.Linear);
            await hole.JumpTo(new(x - 130, Counter), 90, Bounce);
        }
        game.Play(Effects.WhooshIn);
        Alongside(dog.Jump());
        Nest(number);
        await hole.JumpTo(Seat(number), 60 + 90 * number, 0.4f);
        game.Play(Effects.ButterPlop);
        game.Celebration.Burst(hole.Place, 12);
        goal.Squash(0.06f);
        goal.OpenMouth(0.7f);
        if (goals == 0) dog.SlideTo(Dog, 0.3f);
        goals++;
    }

    /// <summary>Behind the curtain all of them get there, however quick the child was.</summary>
    public void End()
    {
        for (; goals < balls.Count; goals++)
        {
            Nest(goals);
            balls[goals].Position = Seat(goals);
        }
    }

    /// <summary>She knows exactly where they are: one for her cap, and one for each ear.</summary>
    public async Task Fetch()
    {
        var dog = game.Guest;
        await InARow(balls.Zip(seats), 0.2f, place =>
        {
            var (ball, seat) = place;
            ball.PutOn(dog);
            ball.Order = 5;
            game.Play(Effects.Boing);
            ball.JumpTo(dog.Extent * seat, 160, 0.4f);
        });
        dog.Cheer(2);
        await After(0.2f);
    }

    /// <summary>A donut in a deck chair is a goal: through its hole, and the cloth throws the ball to somebody else, with a mouthful.</summary>
    public async Task Shoot(Character friend, Func<Thing> bite)
    {
        var ball = held ?? balls.Find(ball => ball.Parent == friend) ?? balls.First(static ball => ball.Parent is Character);
        var other = game.Guest == friend ? game.Pipkin : game.Guest;
        ball.PutOn(game);
        if (ball != held)
        {
            await ball.JumpTo(friend.ToScene(friend.Extent * seats[0]), 120, 0.25f);
            game.Play(Effects.Boing);
            friend.Squash(0.12f);
        }
        else held = null;
        ball.ScaleTo(0.4f * ball.Scale, 0.3f);
        await ball.JumpTo(game.Donut.Place, 60, 0.3f);
        game.Play(Effects.Drum);
        game.Donut.Wobble(12, 0.8f);
        game.Celebration.Burst(ball.Place, 16);
        Alongside(other.Taste(bite()));
        var landing = Land(ball, other);
        ball.ScaleTo(2.5f * ball.Scale, 0.4f);
        await landing;
        other.Squash(0.12f);
    }

    /// <summary>The child has the nearest one in its hand, and both friends would like to have it. True if it is in the hole.</summary>
    public bool Hold(Vector2 finger)
    {
        const float hole = 170;
        var isIn = Vector2.Distance(finger, game.Donut.Place) < hole;
        if (held is null)
        {
            var worn = balls.Where(static ball => ball is { Parent: Character, IsJumping: false });
            if (isIn || worn.MinBy(ball => Vector2.Distance(ball.Place, finger)) is not { } ball) return false;
            held = ball;
            ball.PutOn(game);
            ball.IsOnTop = true;
            game.Play(Effects.Boing);
        }
        held.MoveTo(finger, 0.1f, ease: Ease.Linear);
        foreach (var friend in (Character[])[game.Guest, game.Pipkin]) friend.Glance(finger);
        return isIn;
    }

    /// <summary>Back to whoever is nearest.</summary>
    public void LetGo()
    {
        if (held is not { } ball) return;
        held = null;
        Land(ball, ball.Place.X < 0 ? game.Pipkin : game.Guest);
    }

    Motion Land(Image ball, Character friend)
    {
        var seat = seats[balls.Count(ball => ball.Parent == friend)];
        ball.PutOn(friend);
        return ball.JumpTo(friend.Extent * seat, 220, 0.4f);
    }

    /// <summary>They were donuts, too! All of them are for him.</summary>
    public Task FeedTo(Character friend) => InARow(balls, 0.15f, ball => friend.Swallow(ball));

    /// <summary>It sinks into the hat, behind those before.</summary>
    void Nest(int number)
    {
        balls[number].PutOn(game.Pipkin);
        balls[number].Order = -1 - number;
        balls[number].ScaleTo(1, 0.3f);              // it fits his hat, however far away he is
    }

    Vector2 Seat(int number) => game.Pipkin.Extent * new Vector2(new[] { 0.02f, -0.3f, 0.32f }[number], number == 0 ? 1.02f : 0.9f);
}
