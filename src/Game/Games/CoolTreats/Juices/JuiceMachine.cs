namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A jar on a stand: fruit jumps in at the top, and its juice runs out over a glass.</summary>
abstract class JuiceMachine : Machine
{
    const float Wide = 510;
    protected const float Unit = Wide / 560, BlendSeconds = 1.2f;
    static readonly Vector2 mouth = new(110 * Unit, -8 * Unit);
    readonly Sound gulp;
    readonly PushButton button;
    readonly Image juice;
    Liquid? stream;
    Image? whole;
    Vector2 from;                                    // where that was taken
    Task landing = Task.CompletedTask;

    /// <param name="gulp">Heard before it pours.</param>
    protected JuiceMachine(Panel panel, float x, float y, Palette colour, Sound loop, Sound gulp) : base(panel, x, y, loop, order: 1)
    {
        this.gulp = gulp;
        _ = new Image(this, Interface.Shadow, 0, -385 * Unit, Wide, order: -3) { LetsPressesThrough = true };
        Jar = new(this, -18 * Unit, 262 * Unit, order: -1);
        _ = new Image(Jar, Pictures.JarBack, width: 400 * Unit, order: -2);
        juice = new(Jar, Pictures.JarJuice, width: 400 * Unit) { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true };
        _ = new Image(Jar, Pictures.JarFront, width: 400 * Unit, order: 3) { LetsPressesThrough = true };
        Lid = new(Jar, Pictures.JarLid, 0, 128 * Unit, 420 * Unit, order: 4);
        _ = new Image(this, Pictures.Machine.Recoloured(Palette.Coral, colour), width: Wide);
        Switch = button = new PushButton(this, -147 * Unit, -130 * Unit, 150 * Unit);
    }

    protected Image Lid { get; }
    protected Thing Jar { get; }
    public override Vector2 Extent => new(Wide / 2, 400 * Unit);
    /// <summary>Where a glass stands under its mouth.</summary>
    public Vector2 Stand => Position + new Vector2(mouth.X, -345 * Unit);

    /// <summary>The lid lifts for it. What was in the jar jumps back.</summary>
    public void Take(Image thing, Juice kind)
    {
        if (whole is not null) Alongside(GoBack(whole, from, landing));
        var width = kind.Whole.WidthIn(150 * Unit);
        from = Jar.ToLocal(thing.Place);
        whole = new(Jar, kind.Whole, width: width, order: 1) { Position = from, Turn = thing.Turn };
        juice.Picture = Pictures.JarJuice.Recoloured(Palette.Sky, kind.Colour);
        stream = Liquid.Thin(kind.Colour);
        Alongside(landing = Land(whole));
    }

    async Task Land(Image thing)
    {
        Lid.TurnTo(-35, 0.25f);
        await thing.JumpTo(new(0, -40 * Unit), 160, 0.55f);
        Play(Effects.ButterPlop);
        Lid.TurnTo(0, 0.2f);
        Jar.Squash(0.05f);
    }

    static async Task GoBack(Image thing, Vector2 home, Task landed)
    {
        await landed;
        await thing.JumpTo(home, 200, 0.4f);
        thing.Remove();
    }

    /// <summary>What is in the jar becomes juice.</summary>
    public async Task Blend()
    {
        await landing;
        await TurnOn();
        juice.FillTo(1, BlendSeconds);
        await Crush(whole!);
        whole!.Remove();
        whole = null;
        await TurnOff();
    }

    /// <summary>Each machine has its own way with it.</summary>
    protected abstract Task Crush(Image whole);

    /// <summary>The jar runs out into the glass.</summary>
    public async Task Pour(Stripes glass, Palette colour)
    {
        await TurnOn();
        Play(gulp);
        Play(stream!.Sound, delay: 0.2f);
        var inside = glass.Parent!;
        var flow = new Trickle(inside, stream, inside.ToLocal(ToScene(mouth)), () => glass.Surface);
        juice.FillTo(0, 1.2f);
        await Until(() => flow.HasLanded);
        await glass.Add(colour);
        Play(Effects.ButterPlop);
        Alongside(TurnOff());
        await flow.RunDry();
    }

    protected override Task Show(bool isOn) => button.Show(isOn);
}
