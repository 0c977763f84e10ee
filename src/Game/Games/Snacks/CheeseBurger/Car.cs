namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>It drives in, for this is a drive-in. Its engine has to be cranked, and soon its bonnet is as hot as a pan.</summary>
sealed class Car : Machine
{
    const float Wide = 682, Unit = Wide / 800;
    static readonly Ware bonnet = new(Pictures.BonnetBack, Pictures.BonnetFront) { Surface = (0, 0, 0.75f) };
    /// <summary>Of dough, with icing and sprinkles.</summary>
    public static readonly Collage Tyre = new("sweet tyre", Sweets.DonutRingPlain, Sweets.DonutIcingRingPink, Sweets.DonutSprinklesRing);
    readonly Thing springs;
    readonly Image body;
    readonly Wheel crank;
    readonly Content oil;
    readonly Particles jet;
    Image[] load = [];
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
        Starts = _ => crank.RubbedOn(crank, 500).ShownAtOnce();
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

    /// <summary>Off it goes, and in again on the other side, quicker each time. Whoever jumps in comes along.</summary>
    public async Task TakeOut(Character friend)
    {
        const float seats = 95, high = 235;
        var (home, size, side) = (friend.Rest, friend.FullScale, friend.Rest.X < 0 ? -1 : 1);
        friend.PutOn(this);
        friend.Order = -1;
        friend.ScaleTo(0.5f * size, 0.35f);
        await friend.MoveTo(new Vector2(side * seats, high), 0.35f);      // along the counter, which hides its feet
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

    /// <summary>A burger for everybody, and one more. They lie low, for somebody sits behind them.</summary>
    public void LoadBurgers() => Load((Mains.Burger, -165, 10, 165), (Mains.Burger, 165, 10, 165), (Mains.Burger, 0, -20, 165));

    /// <summary>A sweet tyre for everybody, and one burger is still there.</summary>
    public void LoadTyres() => Load((Tyre, -165, 85, 210), (Tyre, 165, 85, 210), (Mains.Burger, 0, 25, 230));

    void Load(params (Picture Look, float X, float Y, float Width)[] treats)
    {
        foreach (var old in load) old.Remove();
        load = [.. treats.Select((treat, i) => new Image(Bonnet.Bottom, treat.Look, treat.X, treat.Y, treat.Width, order: i))];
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
