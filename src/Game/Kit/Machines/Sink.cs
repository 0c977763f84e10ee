namespace Pipkin.Kit;

/// <summary>A wash basin with a tap. What is dirty floats in it while it is scrubbed.</summary>
public sealed class Sink : Machine
{
    const float Wide = 740, Unit = Wide / 880, Deep = 25;
    readonly Image stream, water, dirt;
    readonly Thing afloat;                           // behind the rim
    readonly Particles splashes;
    bool isKnown;

    public Sink(Thing parent, float x, float y) : base(parent, x, y, Loops.TapWater)
    {
        _ = new Image(this, Interface.Shadow, 0, -335 * Unit, Wide, order: -4) { LetsPressesThrough = true };
        _ = new Image(this, Appliances.Sink, width: Wide, order: -3);
        water = new(this, Appliances.SinkWater, width: Wide, order: -2) { Opacity = 0, LetsPressesThrough = true };
        dirt = new(water, Appliances.SinkWater.Recoloured(Palette.Sky, Palette.Shell), width: Wide) { Opacity = 0, LetsPressesThrough = true };
        stream = new(this, Appliances.SinkStream, width: Wide, order: -1) { Fill = 0, FillFrom = FillFrom.Top, LetsPressesThrough = true };
        afloat = new(this, 0, 50 * Unit);
        _ = new Image(this, Appliances.SinkFront, width: Wide, order: 1);
        splashes = new(this, Sprays.Spatter(Interface.WaterDrop) with { Area = new(220, 12) }, 0, 30 * Unit, order: 2);
        Switch = new Image(this, Appliances.SinkTap, -190 * Unit, 226 * Unit, 170 * Unit, order: 3);
    }

    /// <summary>What its front looks like, in register with it, if it isn't enamelled.</summary>
    public Picture Front { init => _ = new Image(this, value, width: Wide, order: 1) { LetsPressesThrough = true }; }
    public override Vector2 Extent => new(400 * Unit, 340 * Unit);

    /// <summary>How muddy its water is, from 0 to 1.</summary>
    float Dirt { set => dirt.Opacity = 0.8f * value; }

    /// <summary>The child turns the tap. While water fills the basin something may go in already, and the tap closes by itself.</summary>
    public async Task FilledUp()
    {
        await TurnedOn();
        Alongside(Fill());

        async Task Fill()
        {
            water.Scale = new(0.7f, 0.5f);
            water.FadeTo(1, 0.5f);
            await water.ScaleTo(1, Seconds);
            await TurnOff();
        }
    }

    /// <summary>The child puts one of these into fresh water and scrubs it until it has its last look.</summary>
    /// <param name="each">Told again and again while it is scrubbed.</param>
    public async Task<Food> Washes(IEnumerable<Food> dirty, Tool brush, Action<Food>? each = null)
    {
        var food = await Takes(dirty, brush);
        await brush.WorkOn(food, () =>
        {
            Dirt = food.Part;
            each?.Invoke(food);
        });
        brush.Leave();
        return food;
    }

    /// <summary>The child puts one of these into fresh water, where it floats.</summary>
    async Task<Food> Takes(IEnumerable<Food> dirty, Tool? brush = null)
    {
        var food = await OneOf(dirty).DroppedOn(this).Saying(Voices.PutItIn).Quietly(isKnown);
        isKnown = true;
        food.PutOn(afloat);
        food.TurnTo(0, 0.2f);
        dirt.FadeTo(0, 0.3f);
        var coming = brush?.Enter() ?? Task.CompletedTask;
        await food.MoveTo(0, Deep, 0.3f, ease: Ease.In);
        Splash(12);
        await coming;
        return food;
    }

    /// <summary>Something falls in or jumps out.</summary>
    public void Splash(int drops)
    {
        splashes.Burst(drops);
        Play(Effects.Splash);
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Switch);
        stream.FillTo(isOn ? 1 : 0, 0.3f);
        await Switch.TurnTo(isOn ? 180 : 0, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        splashes.Flows = IsOn;
        var now = Scene.Clock.Now;
        afloat.Turn = 2.5f * MathF.Sin(2 * now);
        stream.Scale = new(1, 1 + 0.02f * MathF.Sin(40 * now));
    }
}
