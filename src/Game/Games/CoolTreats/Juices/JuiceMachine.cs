namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Fruit or vegetables jump in at the top, and their juice runs out over a glass.</summary>
abstract class JuiceMachine : Machine
{
    protected const float Unit = 510 / 560f;
    readonly Vector2 mouth;
    readonly Drawing drink;
    readonly Sound gulp;
    Liquid? stream;
    Vector2 from;                                    // where that was taken

    /// <param name="jar">What they jump into...</param>
    /// <param name="width">... and how wide that is.</param>
    /// <param name="mouth">Where the juice runs out, from its middle.</param>
    protected JuiceMachine(Panel panel, Vector2 place, Ware jar, float width, Vector2 mouth, Sound loop, Sound gulp) : base(panel, place.X, place.Y, loop, order: 1)
    {
        (this.mouth, drink, this.gulp) = (mouth, jar.Fill!, gulp);
        Jar = new(this, order: -1);
        _ = new Image(Jar, jar.Back, width: width, order: -2);
        Juice = new(Jar, drink, width: width) { Fill = 0, FillFrom = FillFrom.Bottom, IsSoft = true };
        _ = new Image(Jar, jar.Front, width: width, order: 3) { LetsPressesThrough = true };
    }

    protected Thing Jar { get; }
    protected Image Juice { get; }
    /// <summary>What is in the jar, as long as it isn't juice.</summary>
    protected Image? Whole { get; private set; }
    /// <summary>How large that may be.</summary>
    protected virtual float Room => 150 * Unit;
    /// <summary>All that of it which jumps in.</summary>
    protected virtual Picture Load(Picture whole) => whole;
    /// <summary>On what it lies there.</summary>
    protected virtual float Floor => -115 * Unit;
    /// <summary>Who gets what is thrown out for something else, if it doesn't go home: so one sees that only one kind goes into a juice.</summary>
    protected virtual Character? Glutton => null;
    /// <summary>It is on its way there.</summary>
    public Task Landing { get; private set; } = Task.CompletedTask;
    /// <summary>Where a glass stands under its mouth.</summary>
    public virtual Vector2 Stand => Position + Scale * new Vector2(mouth.X, -345 * Unit);

    /// <summary>The jar opens for it. What was in there bounces out again.</summary>
    public void Take(Image thing, Juice kind)
    {
        if (Whole is not null) Alongside(ThrowOut(Whole, from, Landing));
        var load = Load(kind.Whole);
        var width = load.WidthIn(Room);
        from = Jar.ToLocal(thing.Place);
        Whole = new(Jar, load, width: width, order: 1) { Position = from, Turn = load == kind.Whole ? thing.Turn : 0 };
        Juice.Picture = drink.Recoloured(Palette.Sky, kind.Colour);
        stream = Liquid.Thin(kind.Colour);
        Alongside(Landing = Land(Whole));
    }

    async Task Land(Image thing)
    {
        Gape(true);
        await thing.JumpTo(new(0, thing.Extent.Y + Floor), 160, 0.34f);
        Play(Effects.ButterPlop);
        Gape(false);
        Jar.Squash(0.05f);
    }

    /// <summary>If it has a lid.</summary>
    protected virtual void Gape(bool isOpen) { }

    async Task ThrowOut(Image thing, Vector2 home, Task landed)
    {
        await landed;
        thing.Play(Effects.Boing);
        if (Glutton is { } friend)
        {
            await friend.Swallow(thing);
            return;
        }
        await thing.JumpTo(home, 320, 0.5f, turn: thing.Turn + 360).AndGone();
    }

    /// <summary>The child makes juice, each time in another way.</summary>
    /// <param name="isKnown">Whether it has done so before.</param>
    public abstract Task Work(bool isKnown);
    /// <summary>What lets it out.</summary>
    public virtual Invitation<Thing> Opened => OneOf([Valve, Switch, Jar]).Pressed();
    /// <summary>What keeps it in, if not the switch.</summary>
    protected virtual Thing Valve => Switch;
    /// <summary>Nobody can take out what is being pressed.</summary>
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
        Juice.FillTo(0, 1.2f);
        await Rise(colour);
        Play(stream!.Sound, delay: 0.2f);
        var inside = glass.Parent!;
        var flow = new Trickle(inside, stream, inside.ToLocal(ToScene(mouth)), () => glass.Surface);
        await Until(() => flow.HasLanded);
        await glass.Add(colour);
        Play(Effects.ButterPlop);
        Alongside(Open(false));
        Alongside(flow.RunDry());
    }

    protected virtual Task Open(bool isOpen) => isOpen ? TurnOn() : TurnOff();
    /// <summary>Up to its mouth, if that is higher.</summary>
    protected virtual Task Rise(Palette colour) => Task.CompletedTask;
}
