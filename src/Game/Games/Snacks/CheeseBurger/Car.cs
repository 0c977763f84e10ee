namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>It drives in, for this is a drive-in. Its engine has to be cranked, and soon its bonnet is as hot as a pan.</summary>
sealed class Car : Machine
{
    const float Wide = 682, Unit = Wide / 800;
    static readonly Ware bonnet = new(Pictures.BonnetBack, Pictures.BonnetFront) { Surface = (0, 0, 0.75f) };
    readonly Thing springs;
    readonly Image body;
    readonly Wheel crank;
    readonly Content oil;
    readonly Particles jet;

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
    protected override float BarHeight => 385;

    /// <summary>Others squirt water onto their windscreen. This one is ticklish, and has oil for its bonnet.</summary>
    public async Task Oiled()
    {
        await Bonnet.Pressed().OrPressed(this).Saying(Voices.Oil);
        Honk();
        Play(Effects.Spray);
        for (var squirt = 1; squirt <= 3; squirt++)
        {
            jet.Burst(6 * squirt);                   // the last one is a fountain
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
