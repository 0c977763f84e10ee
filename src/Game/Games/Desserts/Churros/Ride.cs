namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// What the child has made is a roller coaster as large as the fair. Friends race to and fro over its humps, after the finger if that pulls them, and eat what they ride
/// on: where a bite is missing, it goes bump. When no hump is left, the finger lays rails of its own.
/// </summary>
sealed class Ride : Thing
{
    const int Humps = 3, Each = 2;                   // bites
    const float Apart = 540, Churro = 600, High = 276, Ground = -178, Mouthful = 130;
    const float Small = 0.8f, Seat = 214, Reach = 430, Coupled = 196, Leisure = 0.45f, Swift = 2.6f;
    readonly Bites[] churros;
    readonly Image[] ends;                           // it goes on and on
    readonly Car[] cars;
    readonly int[] bites = new int[Humps];
    float pace = Swift, way;
    float? pulled;                                   // there, by hand
    Rails? rails;

    public Ride(Game game, ChurroShape shape, Picture sauced) : base(game, order: 1)
    {
        IsFixed = true;
        ends = [.. ((int[])[-2, 2]).Select(end => new Image(this, sauced, end * Apart, Ground, Churro) { Turn = shape.Upright, IsFixed = true })];
        churros = [.. Enumerable.Range(0, Humps).Select(i => new Bites(this, (i - 1) * Apart, Ground, Mouthful, order: 2) { Crumb = Palette.Butter })];
        foreach (var churro in churros)
            _ = new Image(new Image(churro, shape.Sugared, width: Churro) { Turn = shape.Upright }, sauced, width: Churro) { LetsPressesThrough = true };
        cars = [new(this), new(this)];
        Advance(0);
    }

    /// <summary>All aboard!</summary>
    public async Task TakeOn(Character friend, int number)
    {
        var sitting = friend.GetOn(cars[number], Vector2.Zero, Small, order: 0);
        friend.TurnTo(0, 0.4f);
        await sitting;
        friend.Cheer();
    }

    /// <summary>Nothing is left of it: the cars drive on what the child lays for them.</summary>
    public void TakeOff()
    {
        foreach (var end in ends) end.ScaleTo(0, 0.3f);
        rails = new(this, cars);
    }

    /// <summary>Whee! It slows down by itself.</summary>
    public void Push()
    {
        Play(Effects.Whee, volume: 0.5f);
        pace = Swift;
        foreach (var car in cars) car.Hop(70, 0.5f);
    }

    /// <summary>How high the wheels are there, and how steep it is.</summary>
    (float Height, float Slope) Track(float x)
    {
        const float valley = 0.4f, hump = 1 - valley, dent = 60;
        var number = Math.Clamp((int)MathF.Round(x / Apart) + 1, 0, Humps - 1);
        var (sin, cos) = MathF.SinCos(MathF.PI * MathF.IEEERemainder(x, Apart) / Apart);
        return (Ground + High * (valley + hump * cos) - dent * bites[number] * MathF.Pow(cos, 6), -High * hump * MathF.PI / Apart * sin);
    }

    protected override void Advance(float seconds)
    {
        if (rails is not null) return;
        pace = float.Lerp(pace, Leisure, Ease.Follow(1.2f * seconds));
        way = pulled is { } goal ? float.Lerp(way, goal, Ease.Follow(9 * seconds)) : way + pace * seconds;
        foreach (var (number, car) in cars.Index())
        {
            var x = Reach * MathF.Sin(way) + (2 * number - 1) * Coupled;
            var (height, slope) = Track(x);
            (car.Position, car.Turn) = (new(x, height + Seat), 0.55f * float.RadiansToDegrees(MathF.Atan(slope)));
        }
    }

    /// <summary>To this place of the scene they roll.</summary>
    void Pull(float x)
    {
        if (pulled is null) way = MathF.Asin(MathF.Sin(way));        // the same place on the shortest way
        pulled = MathF.Asin(Math.Clamp(x / Reach, -1, 1));
    }

    /// <summary>Whoever is touched bites into the hump that was touched, or the one below him, and each touch pushes the cars. A finger pulls them over the humps.</summary>
    public sealed class Snack(Ride ride) : Leading
    {
        const float Bite = 330;                      // so far they are pulled for each
        int given;

        public override bool IsOver => given >= Humps * Each;
        protected override Vector2[] Way => [.. ((float[])[0, -Reach, Reach, 0]).Select(static x => new Vector2(x, Ground + High))];

        protected override bool Lead(Vector2 finger)
        {
            ride.Pull(finger.X);
            return HasGone(Bite);
        }

        protected override void Rest() => ride.pulled = null;

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            given++;
            ride.Push();
            var place = near ?? friend.Place;
            var next = Enumerable.Range(0, Humps).Where(i => ride.bites[i] < Each).MinBy(i => MathF.Abs(ride.churros[i].Place.X - place.X));
            var churro = ride.churros[next];
            if (churro.Nearest(place with { Y = 300 }) is not { } edge) return;
            var piece = churro.BiteOff(edge, isHeld: true);
            if (++ride.bites[next] == Each) churro.ScaleTo(0, 0.25f, ease: Ease.In);
            await friend.Taste(piece);
        }
    }

    /// <summary>Somebody sits in it.</summary>
    sealed class Car : Thing
    {
        public Car(Ride ride) : base(ride, order: 4) => _ = new Image(this, Pictures.Car, 0, -128, 290, order: 3) { LetsPressesThrough = true };
    }
}
