namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>It drives in, for this is a drive-in. Its engine has to be cranked, and soon its bonnet is as hot as a pan.</summary>
sealed class Car : Machine
{
    const float Wide = 682, Unit = Wide / 800, Aside = 318, High = 190;
    static readonly Ware bonnet = new(Pictures.BonnetBack, Pictures.BonnetFront) { Surface = (0, 0, 0.75f) };
    readonly Thing springs;
    readonly Image body;
    readonly Wheel crank;
    readonly Content oil;
    readonly Particles jet;
    Task? tour;
    int tours;

    public Car(Thing parent, float x, float y) : base(parent, x, y, Loops.MixerMotor)
    {
        _ = new Shadow(this) { Foot = (0, -290 * Unit, Wide) };
        springs = new(this);
        body = new(springs, Pictures.Car, 0, 55 * Unit, Wide);
        Bonnet = new(this, springs, bonnet, 0, 84 * Unit, 600);
        oil = Bonnet.Holds(Ingredient.Oil);
        jet = new(Bonnet, Sprays.Spatter(Interface.OilDrop) with { Width = (54, 30), Speed = (700, 1000), Spread = 34 }, 0, -60, order: 5);
        Switch = crank = new(springs, Pictures.Crank, 0, -138 * Unit, 170);
        Starts = _ => crank.Turned(way: 500).ShownAtOnce();
        WhenTouched = Honk;
    }

    /// <summary>What is hot.</summary>
    public FryingPan Bonnet { get; }
    protected override float BarHeight => 440;

    /// <summary>Others squirt water onto their windscreen. This one is ticklish, and has oil for its bonnet.</summary>
    public async Task Oiled()
    {
        await Any(Bonnet.Pressed(), Pressed().TakesBack()).Saying(Voices.Oil);
        Honk();
        Play(Effects.Spray);
        for (var squirt = 0; squirt < 3; squirt++)
        {
            jet.Burst(9);
            await After(0.12f);
        }
        Play(Effects.PourWater);
        await oil.Rise(0.6f);
    }

    void Honk()
    {
        Play(Effects.NoseTrumpet, speed: 0.9f + 0.4f * Scene.Loop.Random.NextSingle());
        Squash(0.06f);
    }

    /// <summary>Off it goes, and in again on the other side, quicker each time. Whoever jumps up beside the windscreen comes along.</summary>
    public async Task TakeOut(Character friend)
    {
        var (home, size, side) = (friend.Rest, friend.FullScale, friend.Rest.X < 0 ? -1 : 1);
        friend.PutOn(this);
        friend.Order = -1;
        friend.ScaleTo(0.62f * size, 0.35f);
        await friend.MoveTo(new Vector2(side * Aside, High), 0.35f);      // along the counter, which hides its feet
        Squash(0.1f);
        await (tour ??= Lap());
        friend.PutOn(Scene);
        friend.Order = Layers.Friends;
        friend.ScaleTo(size, 0.35f);
        await friend.MoveTo(home, 0.35f);
    }

    async Task Lap()
    {
        const float far = 1900;
        var (home, seconds) = (Rest, 0.6f - 0.05f * Math.Min(tours++, 6));
        await After(0.25f);                          // for who is quick, too
        Play(Effects.NoseTrumpet, speed: 0.9f + 0.08f * tours);
        await TurnOn();
        await MoveTo(home + new Vector2(far, 0), seconds, ease: Ease.In);
        Position = home - new Vector2(far, 0);
        await MoveTo(home, seconds, ease: Ease.Back);
        await TurnOff();
        tour = null;
    }

    /// <summary>A spare wheel for everybody, of cheese, and one burger as large as a car likes them.</summary>
    public void LoadWheels()
    {
        foreach (var (i, (look, x, y, width)) in new[] { (Pictures.CheeseWheel, -205f, 40f, 170f), (Pictures.CheeseWheel, 205, 40, 170), (Mains.Burger, 0, 125, 390) }.Index())
            _ = new Image(Bonnet.Bottom, look, x, y, width, order: i);
    }

    /// <summary>A honk, and it springs open: whatever lies on it flies.</summary>
    public void SpringOpen()
    {
        Play(Effects.NoseTrumpet);
        Bonnet.Hop(130, 0.4f);
        Squash(0.08f);
    }

    protected override Task Show(bool isOn)
    {
        Play(isOn ? Effects.NoseTrumpet : Effects.Sigh);
        body.Picture = isOn ? Pictures.Car.Recoloured(Palette.Sky, Palette.Butter) : Pictures.Car;
        crank.IsDriven = isOn;
        return Task.CompletedTask;
    }

    // It can't wait to drive on.
    protected override void Advance(float seconds) => springs.Position = new(0, IsOn ? 4 * MathF.Sin(45 * Scene.Clock.Now) : 0);
}
