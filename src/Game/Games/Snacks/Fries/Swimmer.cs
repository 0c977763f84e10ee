namespace Pipkin.Games.Snacks.Fries;

/// <summary>Somebody up to the chest in fries. Where there is something to eat he dives, and comes up there with his mouth full.</summary>
sealed class Swimmer : Mount
{
    const float Afloat = 70, Deep = -640, Widest = 660, Apart = 430;
    readonly Action<float> splash;
    bool isUnder;

    /// <param name="splash">Told where he goes in, or comes out.</param>
    public Swimmer(Game game, Character friend, float x, Action<float> splash) : base(game, friend, size: 1.15f, Layers.Friends) => (this.splash, Spot) = (splash, new(x, Afloat));

    /// <summary>Who is there already isn't pushed away.</summary>
    public Swimmer? Other { private get; set; }
    public Vector2 Spot { get; set; }

    public override async Task Snatch(Thing mouthful)
    {
        if (Spot.Y != Afloat)                        // who sits up there has it thrown to him
        {
            await mouthful.JumpTo(Rider.ToLocal(Rider.Mouth), 150, 0.4f);
            return;
        }
        var (x, other) = (Math.Clamp(mouthful.Place.X, -Widest, Widest), Other!.Spot.X);
        mouthful.PutOn(Parent!);
        mouthful.MoveTo(mouthful.Position - new Vector2(0, 300), 0.3f, ease: Ease.In);
        splash(Position.X);
        isUnder = true;
        await After(0.28f);
        if (MathF.Abs(x - other) < Apart) x = other + Apart * (x < other && other - Apart > -Widest || other + Apart > Widest ? -1 : 1);
        Spot = Spot with { X = x };
        Position = Position with { X = x };
        isUnder = false;
        splash(x);
        mouthful.PutOn(Rider);
        mouthful.MoveTo(Rider.ToLocal(Rider.Mouth), 0.1f);
        await After(0.25f);
    }

    protected override (Vector2, float) Go(float seconds)
    {
        var sin = MathF.Sin(1.9f * Scene.Clock.Now + 0.01f * Spot.X);
        return (isUnder ? new(Position.X, Deep) : Spot + new Vector2(0, 14 * sin), 5 * sin);
    }
}
