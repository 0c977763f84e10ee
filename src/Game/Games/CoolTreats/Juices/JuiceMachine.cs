namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A jar on a stand: fruit jumps in at the top, and its juice runs out over a glass.</summary>
abstract class JuiceMachine : Machine
{
    const float Wide = 510;
    protected const float Unit = Wide / 560;
    readonly Vector2 mouth;
    readonly Drawing drink;
    readonly Sound gulp;
    Liquid? stream;
    Vector2 from;                                    // where that was taken

    /// <param name="spout">How far beside its middle the juice runs out.</param>
    protected JuiceMachine(Panel panel, float x, Picture stand, Ware jar, float spout, Sound loop, Sound gulp) : base(panel, x, -85, loop, order: 1)
    {
        (mouth, drink, this.gulp) = (new Vector2(spout, -8) * Unit, jar.Fill!, gulp);
        _ = new Image(this, Interface.Shadow, 0, -385 * Unit, Wide, order: -3) { LetsPressesThrough = true };
        Jar = new(this, 0, 262 * Unit, order: -1);
        _ = new Image(Jar, jar.Back, width: 400 * Unit, order: -2);
        Juice = new(Jar, drink, width: 400 * Unit) { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true };
        _ = new Image(Jar, jar.Front, width: 400 * Unit, order: 3) { LetsPressesThrough = true };
        Lid = new(Jar, Pictures.JarLid, 0, 128 * Unit, 420 * Unit, order: 4);
        _ = new Image(this, stand, width: Wide);
    }

    protected Image Lid { get; }
    protected Thing Jar { get; }
    protected Image Juice { get; }
    /// <summary>What is in the jar, as long as it isn't juice.</summary>
    protected Image? Whole { get; private set; }
    /// <summary>How large that may be.</summary>
    protected virtual float Room => 150 * Unit;
    /// <summary>It is on its way there.</summary>
    public Task Landing { get; private set; } = Task.CompletedTask;
    public override Vector2 Extent => new(Wide / 2, 400 * Unit);
    /// <summary>Where a glass stands under its mouth.</summary>
    public Vector2 Stand => Position + Scale * new Vector2(mouth.X, -345 * Unit);

    /// <summary>The lid lifts for it. What was in the jar bounces out again.</summary>
    public void Take(Image thing, Juice kind)
    {
        if (Whole is not null) Alongside(GoBack(Whole, from, Landing));
        var width = kind.Whole.WidthIn(Room);
        from = Jar.ToLocal(thing.Place);
        Whole = new(Jar, kind.Whole, width: width, order: 1) { Position = from, Turn = thing.Turn };
        Juice.Picture = drink.Recoloured(Palette.Sky, kind.Colour);
        stream = Liquid.Thin(kind.Colour);
        Alongside(Landing = Land(Whole));
    }

    async Task Land(Image thing)
    {
        Lid.TurnTo(-35, 0.25f);
        await thing.JumpTo(new(0, Room / 2 - 115 * Unit), 160, 0.34f);
        Play(Effects.ButterPlop);
        Lid.TurnTo(0, 0.2f);
        Jar.Squash(0.05f);
    }

    static async Task GoBack(Image thing, Vector2 home, Task landed)
    {
        await landed;
        thing.Play(Effects.Boing);
        await thing.JumpTo(home, 320, 0.5f, turn: thing.Turn + 360).AndGone();
    }

    /// <summary>The child makes juice, each time in another way.</summary>
    /// <param name="isKnown">Whether it has done so before.</param>
    public abstract Task Work(bool isKnown);
    /// <summary>What lets it out.</summary>
    public Invitation<Thing> Opened => OneOf([Valve, Switch, Jar]).Pressed();
    /// <summary>What keeps it in, if not the switch.</summary>
    protected virtual Thing Valve => Switch;
    /// <summary>Nobody can take out what it is chewing.</summary>
    public bool IsBusy { get; protected set; }
    /// <summary>The child has done its part: in the end there is nothing but juice.</summary>
    public abstract Task Blend();

    protected void Dissolve()
    {
        Whole!.Remove();
        (Whole, IsBusy) = (null, false);
    }

    /// <summary>The jar runs out into the glass.</summary>
    public async Task Pour(Stripes glass, Palette colour)
    {
        await Open(true);
        Play(gulp);
        Play(stream!.Sound, delay: 0.2f);
        var inside = glass.Parent!;
        var flow = new Trickle(inside, stream, inside.ToLocal(ToScene(mouth)), () => glass.Surface);
        Juice.FillTo(0, 1.2f);
        await Until(() => flow.HasLanded);
        await glass.Add(colour);
        Play(Effects.ButterPlop);
        Alongside(Open(false));
        Alongside(flow.RunDry());
    }

    protected virtual Task Open(bool isOpen) => isOpen ? TurnOn() : TurnOff();
}
