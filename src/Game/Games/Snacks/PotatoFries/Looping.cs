namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>A roller coaster goes all round the fries, and friends ride on it, now head up, now head down. With each mouthful they are quicker.</summary>
sealed class Looping : Thing
{
    const float Slow = 0.55f, Fast = 3.2f, Wild = 9; // radians a second
    const float Bite = 1.3f;                         // so far they are driven for a mouthful
    static readonly Vector2 middle = new(0, 20), rail = new(800, 452);
    readonly Thing[] cars;
    float way, speed;
    float driven;
    Vector2? finger;
    float? stop;                                     // beside the fries

    public Looping(Game game) : base(game)
    {
        (IsVisible, IsFixed) = (false, true);
        _ = new Image(this, Pictures.Looping, width: 1920, order: -5) { LetsPressesThrough = true };
        cars = [.. Enumerable.Range(0, 2).Select(_ => new Thing(this, order: 9))];
        foreach (var car in cars)
        {
            _ = new Image(car, Pictures.RideBack, 0, 96, 300);
            _ = new Image(car, Pictures.RideFront, 0, 96, 300, order: 2);
        }
        Advance(0);
    }

    /// <summary>Over the top, as the hand shows it.</summary>
    public static Vector2[] Lap { get; } = [.. Enumerable.Range(0, 7).Select(static i => PlaceAt(MathF.PI / 2 + i * MathF.PI / 6))];

    static Vector2 PlaceAt(float angle) => middle + rail * new Vector2(MathF.Sin(angle), -MathF.Cos(angle));

    /// <summary>The nearest car comes along with the finger. True if that was far enough for a mouthful.</summary>
    public bool Drive(Vector2 place)
    {
        finger = place;
        if (driven < Bite) return false;
        driven = 0;
        return true;
    }

    public void LetGo() => finger = null;

    public async Task TakeOn(Character friend, int number)
    {
        if (number == 0) (way, speed) = (-2.1f, Slow);
        var sitting = friend.GetOn(cars[number], new(0, 212), 0.68f, order: 1);
        friend.TurnTo(0, 0.4f);
        await sitting;
        Play(Effects.DropSoft);
        friend.Cheer();
    }

    /// <summary>Whee!</summary>
    public void Push()
    {
        speed = MathF.Min(Fast, speed + 0.5f);
        Play(Effects.Whee, speed: 0.8f + 0.12f * speed);
    }

    /// <summary>All want to see what comes next. They only rock to and fro, one on either side.</summary>
    public void Stop() => stop = (MathF.Ceiling(way / MathF.PI + 0.5f) + 0.5f) * MathF.PI;

    public void GoOn() => stop = null;

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Slow, Ease.Follow(0.6f * seconds));
        if (stop is { } end) way = float.Lerp(way, end + 0.25f * MathF.Sin(1.5f * Scene.Clock.Now), Ease.Follow(2.5f * seconds));
        else if (finger is { } place)
        {
            var there = (place - middle) / rail;
            var step = MathF.IEEERemainder(MathF.Atan2(there.X, -there.Y) - way, MathF.PI) * Ease.Follow(14 * seconds);
            way += step;
            driven += MathF.Abs(step);
            speed = Math.Clamp(step / seconds, -Wild, Wild);
        }
        else way += speed * seconds;
        for (var i = 0; i < cars.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(way + i * MathF.PI);
            // Its wheels stay on the rail, and it leans as that does.
            var (x, y) = (sin / rail.X, cos / rail.Y);
            (cars[i].Position, cars[i].Turn) = (PlaceAt(way + i * MathF.PI), float.RadiansToDegrees(MathF.Atan2(x, y)));
        }
    }
}
