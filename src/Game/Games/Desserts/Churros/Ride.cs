namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// High above the fair runs a track that is one great churro. Friends race round on its inside, head down above, and in the middle hangs what the child has made:
/// they bite into it from all sides. Where one is nearly eaten, there is another.
/// </summary>
sealed class Ride : Thing
{
    const int Mouthfuls = 12, Hanging = 3, Each = 4;                 // bites
    const float Leisure = 22, Swift = 230, Churro = 390, Apart = 350, Mouthful = 62, Small = 0.72f;
    static readonly Vector2 round = new(686, 268);   // where somebody's middle is
    readonly Bites[] churros;
    readonly Image[] sauces;
    readonly ChurroShape shape;
    readonly Car[] cars;
    readonly int[] bites = new int[Hanging];
    float speed = Swift, way = -60;

    public Ride(Game game, ChurroShape shape, Picture sauced) : base(game, order: 1)
    {
        (this.shape, IsFixed) = (shape, true);
        _ = new Image(this, Pictures.ChurroLoop, width: 1920) { LetsPressesThrough = true };
        // They hang, and don't stand.
        churros = [.. Enumerable.Range(0, Hanging).Select(i => new Bites(this, (i - 1) * Apart, 0, Mouthful, order: 2) { Crumb = Palette.Butter, Turn = 180 })];
        Image[] golden = [.. churros.Select(churro => new Image(churro, shape.Sugared, width: Churro) { Turn = shape.Upright + 180 })];
        sauces = [.. golden.Select(churro => new Image(churro, sauced, width: Churro) { LetsPressesThrough = true })];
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

    async Task Renew(int churro)
    {
        await churros[churro].ScaleTo(0, 0.12f);
        churros[churro].Heal();
        Play(Effects.Pop);
        await churros[churro].ScaleTo(1, 0.25f, ease: Ease.Back);
    }

    /// <summary>Fresh ones, each with another sauce.</summary>
    public Task Refill(IReadOnlyList<Sauce> others) => InARow(churros.Index(), 0.12f, churro =>
    {
        sauces[churro.Index].Picture = shape.Sauced(others[churro.Index]);
        return Renew(churro.Index);
    });

    /// <summary>Whee! It slows down by itself.</summary>
    public void Push()
    {
        Play(Effects.Whee, volume: 0.5f);
        speed = Swift;
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Leisure, Ease.Follow(1.4f * seconds));
        way -= speed * seconds;
        for (var i = 0; i < cars.Length; i++)
        {
            var (up, side) = MathF.SinCos(float.DegreesToRadians(way + 180 * i));
            cars[i].Position = round * new Vector2(side, up);
            // Wheels are on the track, and heads point away from it.
            cars[i].Turn = 90 + float.RadiansToDegrees(MathF.Atan2(up / round.Y, side / round.X));
        }
    }

    /// <summary>Whoever is touched bites in wherever he is, and each touch pushes the cars.</summary>
    public sealed class Snack(Ride ride) : Tasting
    {
        int given;

        public override bool IsOver => given >= Mouthfuls;

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            given++;
            ride.Push();
            var next = Enumerable.Range(0, Hanging).MinBy(i => Vector2.Distance(ride.churros[i].Place, near ?? friend.Mouth));
            var churro = ride.churros[next];
            var below = churro.Place + new Vector2(friend.Place.X > churro.Place.X ? 200 : -200, -400);
            if (churro.Nearest(below) is not { } edge) return;
            var piece = churro.BiteOff(edge, isHeld: true);
            if (++ride.bites[next] % Each == 0) Alongside(ride.Renew(next));
            await friend.Taste(piece);
        }
    }

    /// <summary>Somebody sits in it.</summary>
    sealed class Car : Thing
    {
        public Car(Ride ride) : base(ride, order: 4) => _ = new Image(this, Pictures.Car, 0, -115, 250, order: 3) { LetsPressesThrough = true };
    }
}
