namespace Pipkin.Games.Meals.Paella;

/// <summary>The pan is a merry-go-round, seen from above: friends ride round it on prawns, and faster with every bite. Round something high they stand.</summary>
sealed class Carousel : Thing
{
    const float Calm = 0.45f, Wild = 2.4f, Quarter = MathF.PI / 2, Aside = 0.2f;
    static readonly Vector2 reach = new(755, 315), middle = new(0, 25);
    readonly Image[] lamps;
    float angle = MathF.PI / 4, pace = Calm, side = -1;
    float? stop;                                     // where all of them are seen, beside what stands in the pan
    float aside;

    public Carousel(PaellaGame game) : base(game)
    {
        IsFixed = true;
        game.Dish.PutOn(this);
        game.Dish.ScaleTo(new Vector2(0.98f, 1.05f), 0.4f);
        game.Dish.MoveTo(0, -40, 0.4f);
        lamps = [.. new[] { Pictures.LampsEven, Pictures.LampsOdd }.Select(lights => new Image(this, lights, 0, -40, 1330, order: -1) { LetsPressesThrough = true })];
        foreach (var (i, friend) in game.Crowd.All.Index()) _ = new Rider(this, game, friend, MathF.PI / 2 * i);
    }

    /// <summary>Where its rim is, and how far round a finger is.</summary>
    public Vector2 RimAt(float angle) => ToScene(middle + reach * new Vector2(MathF.Cos(angle), MathF.Sin(angle)));
    public float AngleAt(Vector2 place)
    {
        var way = (ToLocal(place) - middle) / reach;
        return MathF.Atan2(way.Y, way.X);
    }

    /// <summary>By a hand, and it goes on turning that way.</summary>
    public void Turned(float way)
    {
        angle += way;
        if (way != 0) (pace, side) = (MathF.Min(Wild, pace + 0.5f * MathF.Abs(way)), MathF.Sign(way));
    }

    /// <summary>Whee!</summary>
    public void Push()
    {
        Play(Effects.Whee, volume: 0.5f, speed: 0.8f + 0.2f * pace);
        if (stop is null) pace = MathF.Min(Wild, pace + 0.5f);
    }

    /// <summary>From now on nobody rides before what stands in the pan, nor behind it. For the next dish all move on by one place.</summary>
    public void MakeRoom() => stop = (MathF.Round(angle / Quarter - 0.5f) + 0.5f + side) * Quarter;

    protected override void Advance(float seconds)
    {
        if (stop is { } place)
        {
            aside = float.Lerp(aside, Aside, Ease.Follow(4 * seconds));
            angle = float.Lerp(angle, place, Ease.Follow(5 * seconds));
        }
        else angle += side * pace * seconds;
        pace = float.Lerp(pace, stop is null ? Calm : 0, Ease.Follow(0.5f * seconds));
        for (var i = 0; i < lamps.Length; i++) lamps[i].Opacity = MathF.Sin(6 * Scene.Clock.Now + MathF.PI * i) > 0 ? 1 : 0.35f;
    }

    /// <summary>Behind the pan, and before it.</summary>
    sealed class Rider : Mount
    {
        readonly Carousel carousel;
        readonly float ahead;

        public Rider(Carousel carousel, PaellaGame game, Character rider, float ahead) : base(game, rider, 0.8f, order: 2)
        {
            (this.carousel, this.ahead) = (carousel, ahead);
            _ = new Image(this, Pictures.PrawnRide, 0, -205, 500, order: 2);
        }

        protected override (Vector2 Place, float Turn) Go(float seconds)
        {
            var at = carousel.angle + ahead;
            var (sin, cos) = MathF.SinCos(at - carousel.aside * MathF.Sin(2 * at));
            Order = sin > 0 ? -1 : 2;
            var clear = 45 * MathF.Min(0, sin);      // in front nobody hides the rim
            return (middle + reach * new Vector2(cos, sin) + new Vector2(0, clear + 14 * MathF.Sin(4 * Scene.Clock.Now + 2 * ahead)), 5 * carousel.side * carousel.pace * cos);
        }
    }
}
