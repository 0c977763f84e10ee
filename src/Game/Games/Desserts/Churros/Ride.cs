namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// What the child has made is a roller coaster as large as the fair, and chocolate floods that. Friends race to and fro over its humps, after the finger if that pulls
/// them, and eat what they ride on: where a bite is missing, it goes bump. When no hump is left, they fall into the chocolate, where cars are boats.
/// </summary>
sealed class Ride : Thing
{
    const int Humps = 3, Each = 3;                   // bites
    const float Apart = 540, Churro = 600, High = 276, Ground = -178, Mouthful = 130;
    const float Small = 0.8f, Seat = 214, Reach = 430, Coupled = 196, Leisure = 0.45f, Swift = 2.6f;
    const float Dry = -900, Flooded = -500, Berth = 738, Afloat = -112, Boat = 1.2f;
    const float Spring = -680, Bath = 418, Jet = 590, Lift = 230;    // of chocolate: where its middle is at first, who bathes on it, and how high it lifts him and the boats
    static readonly Spray drops = new(Pictures.Splat.Recoloured(Palette.Red, Palette.Chocolate))
    {
        Width = (90, 40), Life = (0.7f, 1.2f), Speed = (500, 1300), Spread = 90, Gravity = 1900, Area = new(Berth, 20),
    };
    readonly Bites[] churros;
    readonly Image[] ends;                           // it goes on and on
    readonly Car[] cars;
    readonly Image lake, fountain;
    readonly Image[] jets;
    readonly int[] bites = new int[Humps];
    float pace = Swift, way, time;
    float spout, risen;                              // parts of the fountain's height
    float? pulled;                                   // there, by hand
    bool isFalling;

    /// <param name="made">As the child has decorated them, from left to right.</param>
    public Ride(Game game, ChurroShape shape, Food[] made) : base(game, order: 1)
    {
        IsFixed = true;
        ends = [.. ((int[])[-2, 2]).Select(end => Copy(this, made[end < 0 ? ^1 : 0], end * Apart, Ground))];
        churros = [.. Enumerable.Range(0, Humps).Select(i => new Bites(this, (i - 1) * Apart, Ground, Mouthful, order: 2) { Crumb = Palette.Butter })];
        foreach (var (churro, one) in churros.Zip(made)) Copy(churro, one);
        fountain = new(game, Pictures.Fountain, 0, Spring, 520) { IsFixed = true, IsVisible = false, LetsPressesThrough = true };
        cars = [new(this), new(this)];
        jets = [.. cars.Select(_ => new Image(this, Pictures.Fountain, 0, Spring, 300) { IsVisible = false, LetsPressesThrough = true })];
        lake = new(game, Pictures.Lake, 0, Dry, order: 2) { IsFixed = true, LetsPressesThrough = true };
        Advance(0);

        Image Copy(Thing on, Food one, float x = 0, float y = 0)
        {
            var size = Churro / one.Width;
            var churro = new Image(on, shape.Sugared, x, y, Churro) { Turn = shape.Upright, IsFixed = true };
            foreach (var part in one.Children.OfType<Image>().Where(static part => part is Bit or Layer { IsVisible: true }))
                _ = new Image(churro, part.Picture, size * part.Position.X, size * part.Position.Y, size * part.Scale.X * part.Width)
                    { Turn = part is Bit ? -shape.Upright : 0, LetsPressesThrough = true };
            return churro;
        }
    }

    /// <summary>The cars are boats by now.</summary>
    public bool IsAfloat { get; private set; }

    /// <summary>All aboard!</summary>
    public async Task TakeOn(Character friend, int number)
    {
        var sitting = friend.GetOn(cars[number], Vector2.Zero, Small, order: 0);
        friend.TurnTo(0, 0.4f);
        await sitting;
        friend.Cheer();
    }

    /// <summary>Nothing bears them any more: what is left of it sinks, and they follow.</summary>
    public async Task Fall()
    {
        const float seconds = 0.45f;
        isFalling = true;
        foreach (var rest in (Thing[])[.. churros, .. ends]) rest.MoveTo(rest.Position - new Vector2(0, 700), 2 * seconds, ease: Ease.In);
        Play(Effects.Whee);
        await Task.WhenAll(cars.Select(async (car, number) =>
        {
            car.TurnTo(30 * SideOf(number), seconds);
            car.ScaleTo(Boat, seconds);
            await car.MoveTo(BerthOf(number) - new Vector2(0, 130), seconds, ease: Ease.In);
        }));
        IsAfloat = true;
        Play(Effects.Splash);
        new Particles(Scene, drops, y: Flooded + 160, order: 3).Burst(46);
        foreach (var spring in (Image[])[fountain, .. jets]) spring.IsVisible = true;
        Alongside(new Onlooker(fountain, Pictures.Bather, 0, Bath, 270, Effects.Slurp) { IsVisible = false }.PopUp());       // who would stay in the sky?
    }

    /// <summary>Chocolate springs up to this part of its height, under whoever bathes or floats there.</summary>
    public void Spout(float part)
    {
        part = MathF.Min(1, part);
        if (part > spout) Play(Effects.Splash, speed: 0.8f + 0.5f * part);
        spout = part;
    }

    /// <summary>Whee! It slows down by itself.</summary>
    public void Push()
    {
        Play(Effects.Whee, volume: 0.5f);
        pace = Swift;
        foreach (var car in cars) car.Hop(70, 0.5f);
    }

    static int SideOf(int number) => 2 * number - 1;
    static Vector2 BerthOf(int number) => new(SideOf(number) * Berth, Afloat);

    /// <summary>How high the wheels are there, and how steep it is.</summary>
    (float Height, float Slope) Track(float x)
    {
        const float valley = 0.4f, hump = 1 - valley, dent = 50;
        var number = Math.Clamp((int)MathF.Round(x / Apart) + 1, 0, Humps - 1);
        var (sin, cos) = MathF.SinCos(MathF.PI * MathF.IEEERemainder(x, Apart) / Apart);
        return (Ground + High * (valley + hump * cos) - dent * bites[number] * MathF.Pow(cos, 6), -High * hump * MathF.PI / Apart * sin);
    }

    protected override void Advance(float seconds)
    {
        time += seconds;
        lake.Position = new(90 * MathF.Sin(0.7f * time), float.Lerp(lake.Position.Y, Flooded, Ease.Follow(1.6f * seconds)));
        if (IsAfloat) Float(seconds);
        else if (!isFalling) Drive(seconds);
    }

    void Drive(float seconds)
    {
        pace = float.Lerp(pace, Leisure, Ease.Follow(1.2f * seconds));
        way = pulled is { } goal ? float.Lerp(way, goal, Ease.Follow(9 * seconds)) : way + pace * seconds;
        foreach (var (number, car) in cars.Index())
        {
            var x = Reach * MathF.Sin(way) + SideOf(number) * Coupled;
            var (height, slope) = Track(x);
            (car.Position, car.Turn) = (new(x, height + Seat), 0.55f * float.RadiansToDegrees(MathF.Atan(slope)));
        }
    }

    void Float(float seconds)
    {
        risen = float.Lerp(risen, spout, Ease.Follow(5 * seconds));
        fountain.Position = new(0, Spring + Jet * risen + 8 * risen * MathF.Sin(9 * time));
        foreach (var (number, car) in cars.Index())
        {
            var (sin, cos) = MathF.SinCos(1.9f * time + 2 * number);
            car.Position = Vector2.Lerp(car.Position, BerthOf(number) + new Vector2(0, 16 * sin + Lift * risen), Ease.Follow(5 * seconds));
            car.Turn = float.Lerp(car.Turn, 5 * cos, Ease.Follow(5 * seconds));
            jets[number].Position = car.Position - new Vector2(0, 518);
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
            ride.bites[next]++;
            if (ride.churros[next].Nearest(place with { Y = 300 }) is { } edge) await friend.Taste(ride.churros[next].BiteOff(edge, isHeld: true));
        }
    }

    /// <summary>Somebody sits in it.</summary>
    sealed class Car : Thing
    {
        public Car(Ride ride) : base(ride, order: 4) => _ = new Image(this, Pictures.Car, 0, -128, 290, order: 3) { LetsPressesThrough = true };
    }
}
