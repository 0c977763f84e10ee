namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>Down the mountain on one sledge, with the ham at its front. Firs duck away, and the wind blows every bite back into a mouth.</summary>
sealed class Descent : Thing
{
    const float Slope = -14, Wide = 1680, Rider = 0.95f, Speed = 850, Round = 3000, First = 420, Last = -850;
    static readonly Vector2 home = new(-35, -125), way = new(1, MathF.Tan(float.DegreesToRadians(Slope)));
    // Between these two firs make themselves small. What goes by: where it is on its way, how far below the track, and how large.
    static readonly (Picture Picture, float Ahead, float Below, float Width, int Order)[] sights =
    [
        (Pictures.Fir, 0, 150, 330, -3), (Pictures.Fir, 1000, 120, 270, -3), (Pictures.Fir, 2000, 160, 360, -3),
        (Pictures.SnowPuff, 500, 455, 260, 5), (Pictures.SnowPuff, 1400, 480, 340, 5), (Pictures.SnowPuff, 2600, 450, 230, 5),
    ];
    static readonly Spray trail = new(Pictures.SnowPuff)
        { Width = (120, 40), Life = (0.4f, 0.8f), Speed = (400, 800), Direction = 150, Spread = 40, Gravity = 500, Area = new(60, 10), Rate = 26 };
    const float Steep = 26;                          // so far it can be tipped
    readonly Thing sledge;
    readonly Image[] passing;
    float tipped, tipping;                           // from -1 to 1: its front is high up

    public Descent(ChristmasHamGame game) : base(game)
    {
        IsFixed = true;
        passing = [.. sights.Select(sight => new Image(this, sight.Picture, 0, 0, sight.Width, sight.Order) { LetsPressesThrough = true })];
        sledge = new(this, home.X, home.Y) { Turn = Slope, Scale = new(0.95f) };
        _ = new Image(sledge, Pictures.Toboggan, width: Wide, order: 2);
        _ = new Particles(sledge, trail, -0.46f * Wide, -190, order: 3) { Flows = true };
        foreach (var (i, friend) in new[] { game.Pipkin, game.Guest }.Index())
        {
            Alongside(friend.GetOn(sledge, new(315 * i - 585, 275), Rider, order: 1 - i));
            friend.TurnTo(0, 0.4f);
        }
        game.Dish.PutOn(sledge);
        game.Dish.Order = 4;
        game.Dish.TurnTo(0, 0.4f);
        game.Dish.ScaleTo(1.3f, 0.4f);
        game.Dish.MoveTo(415, 50, 0.4f);
    }

    /// <summary>Its front is lifted so far, or pressed down. Tells how steep it is by now.</summary>
    public float Lift(float height)
    {
        tipping = Math.Clamp(height / 260, -0.6f, 1);
        return tipped;
    }

    /// <summary>Let go: thud, and all of them fly.</summary>
    public void Drop()
    {
        if (MathF.Abs(tipped) > 0.3f)
        {
            Play(Effects.DropSoft);
            Jump(90);
        }
        tipping = 0;
    }

    /// <summary>From now on this stands on its front.</summary>
    public void Load(Thing food, float high)
    {
        food.PutOn(sledge, 420, 5 + high / 2);
        (food.Order, food.Turn, food.Scale) = (5, 0, Vector2.One);
    }

    /// <summary>A bump in the track, and all of them fly.</summary>
    public void Jump(int height)
    {
        Play(Effects.Whee, volume: 0.6f, speed: 0.9f + height / 400f);
        sledge.Hop(height, 0.6f);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        tipped = float.Lerp(tipped, tipping, Ease.Follow(10 * seconds));
        (sledge.Position, sledge.Turn) = (home + new Vector2(0, 7 * MathF.Sin(11 * now)), Slope + 1.2f * MathF.Sin(5 * now) + Steep * tipped);
        for (var i = 0; i < sights.Length; i++)
        {
            var (_, ahead, below, _, order) = sights[i];
            var x = Round / 2 - (Speed * now + ahead) % Round;
            // Just in time, and up again behind them.
            var size = order > 0 ? 1 : Math.Clamp(MathF.Max(x - First, Last - x) / 150 + 1, 0.25f, 1);
            passing[i].Scale = new(1.6f - 0.6f * size, size);
            passing[i].Position = x * way + new Vector2(0, size * passing[i].Height / 2 - below);
        }
    }
}
