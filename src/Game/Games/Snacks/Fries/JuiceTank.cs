namespace Pipkin.Games.Snacks.Fries;

/// <summary>A tank of juice that hangs from a rail. The fruit in it blocks the way out, until it pops up again.</summary>
sealed class JuiceTank : Thing
{
    readonly Palette colour;
    readonly Image tank, fruit, lever;
    readonly Noise noise;
    Present? present;

    public JuiceTank(Thing rail, float x, Picture fruit, Palette colour) : base(rail, x, 250)
    {
        this.colour = colour;
        tank = new(this, Pictures.JuiceTank.Recoloured(Palette.Orange, colour), 0, -195, 245);
        this.fruit = new(tank, fruit, 0, 75, fruit.WidthIn(90)) { LetsPressesThrough = true };
        lever = new(tank, Pictures.JuiceLever, 90, -122, 147, order: 1);
        noise = new(this, Loops.TapWater);
    }

    public Thing Lever => lever;

    /// <summary>Wrapped up, until the child wants it.</summary>
    public void Lock() => present = new(tank, 0, 75, 100);

    /// <summary>Fills the glass below it with its own colour, also if there is another juice in it.</summary>
    public async Task<Content> Pour(Vessel glass)
    {
        if (present is not null) Alongside(present.Open());
        present = null;
        Play(Effects.Lever);
        await lever.TurnTo(-35, 0.12f);
        await fruit.MoveTo(0, -100, 0.2f, ease: Ease.In);
        Play(Effects.ButterPlop);
        await tank.Shake(8, 0.25f);
        Play(Effects.Pop);
        fruit.MoveTo(0, 75, 0.5f, ease: Ease.Back);
        noise.IsOn = true;
        var juice = glass.Fill(colour);
        var flow = new Trickle(glass.Inside, Liquid.Thin(colour), glass.Inside.ToLocal(tank.ToScene(0, -0.46f * tank.Height)), () => juice.Surface) { Width = 11 };
        await Until(() => flow.HasLanded);
        await juice.Rise(0.7f);
        noise.IsOn = false;
        lever.TurnTo(0, 0.3f);
        Alongside(flow.RunDry());
        return juice;
    }

    protected override void Advance(float seconds) => fruit.Turn = 12 * MathF.Sin(2 * Scene.Clock.Now + Position.X);
}
