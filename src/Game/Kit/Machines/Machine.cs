namespace Pipkin.Kit;

/// <summary>Has a switch and a noise, and does its work on food while the child watches.</summary>
public abstract class Machine : Thing
{
    /// <summary>How long that takes, whatever the machine.</summary>
    public const float Seconds = 2.4f;
    const float Step = 0.05f;
    static readonly Func<Machine, Invitation<Thing>> press = static machine => OneOf(machine.Switches).Pressed();
    readonly Noise noise;
    Standing? knob;

    protected Machine(Thing parent, float x, float y, Sound loop, int order = 1) : base(parent, x, y, order) => noise = new(this, loop);

    /// <summary>What the child presses to turn it on and off.</summary>
    public Thing Switch { get; protected init; } = null!;
    /// <summary>What turns it on and off, too.</summary>
    protected virtual Thing[] Switches => [Switch, this];
    /// <summary>What the hand does to turn it on, and off again, if not press a switch.</summary>
    public Func<Machine, Invitation<Thing>> Starts { protected get; init; } = press;
    public Func<Machine, Invitation<Thing>> Stops { protected get; init; } = press;
    /// <summary>What is heard as soon as a finger begins to do that.</summary>
    public Action<bool> Heard(Sound sound) => isBegun => { if (isBegun) Play(sound); };
    public bool IsOn { get; private set; }
    /// <summary>Where the bar stands that shows how far it has come.</summary>
    protected virtual float BarHeight => 560;
    protected virtual float BarSide => 0;

    /// <summary>The child turns it on.</summary>
    public async Task TurnedOn(Sound? words = null)
    {
        await Switched(Starts, words ?? Voices.TurnItOn);
        Alongside(TurnOn());                         // it is on as soon as its knob turns
    }

    /// <summary>The child turns it off, likewise.</summary>
    public async Task TurnedOff()
    {
        await Switched(Stops, Voices.TurnItOff);
        Alongside(TurnOff());
    }

    async Task Switched(Func<Machine, Invitation<Thing>> touch, Sound words)
    {
        var beacon = touch == press ? new Beacon(Switch) : null;
        await touch(this).Saying(words);
        beacon?.Remove();
    }

    /// <summary>Oil in the pan and fire below it, in the child's own order.</summary>
    public Task HeatsUp(Portion oil) => Task.WhenAll(Portion.GoIn(oil), TurnedOn());

    /// <summary>From now on the child may turn it off and on as it likes, until something has to cook. Nobody asks for that.</summary>
    public Standing StaysInReach() => knob = Allow(Switch.Pressed().TakesBack(), () => IsOn ? TurnOff() : TurnOn());

    /// <summary>Something has to cook now: who has turned it off again turns it on.</summary>
    internal async Task Burn()
    {
        if (knob is null) return;
        await knob.DisposeAsync();
        knob = null;
        if (!IsOn) await TurnedOn();
    }

    public Task TurnOn() => Set(isOn: true);
    public Task TurnOff() => Set(isOn: false);

    /// <summary>From which number it counts down to 0 while it works, if it does.</summary>
    public int CountsFrom { get; init; }
    /// <summary>Where it counts.</summary>
    protected virtual (float X, float Y, float Size) Clock => (275, BarHeight, 80);

    /// <summary>What else happens while it works.</summary>
    public Func<Task>? Meanwhile { get; set; }

    /// <summary>Works until these have their last look. A push helps.</summary>
    public async Task Work(params Food[] foods)
    {
        foreach (var food in foods) Alongside(food.Become(Seconds));
        if (Meanwhile is { } show) Alongside(show());
        Working();
        if (CountsFrom > 0) Alongside(CountDown());
        var bar = HangBar(width: 430);
        using (Allow(Pressed().TakesBack(), Rattle)) await bar.Run(Seconds);
        bar.Remove();
        Play(Effects.OvenDing);
        foreach (var food in foods) (Scene as Game)?.Celebration.Burst(food.Place, 10);
    }

    async Task CountDown()
    {
        const float early = 0.3f;                    // it goes with the bar, and doesn't stay in the air alone
        var (x, y, size) = Clock;
        var clock = new Label(this, "", x, y, size, Palette.Butter.Base, Palette.Iron.Line, order: Layers.Controls);
        for (var left = CountsFrom; left >= 0; left--)
        {
            clock.Text = $"{left}";
            await After((Seconds - early) / (CountsFrom + 1));
        }
        clock.Remove();
    }

    /// <summary>Where else it may be held while it runs, and how far round the finger goes there.</summary>
    public (Thing Place, Vector2 Round)? Drive { get; set; }

    /// <summary>It runs only while the child holds its switch. Who only taps has turned it on.</summary>
    protected async Task RunWhileHeld(float seconds)
    {
        var still = new Vector2(0.01f);              // a finger that goes round may also tap: this one stays in its place
        var held = Drive is var (place, _) ? new[] { place, Switch } : [Switch];
        var (bar, done) = (HangBar(), 0f);
        await bar.Show();
        var holding = OneOf(held).HeldFor(Drive is null ? seconds : 2 * seconds, filling: Show, doing: isHeld => Alongside(isHeld ? TurnOn() : TurnOff()),
            round: Drive?.Round ?? still).Saying(Voices.PressIt);
        await (Drive is null ? holding.OrPressed(Switch) : holding);
        if (done < 1) await TurnOn();
        for (; done < 1; Show(MathF.Min(1, done + Step / seconds))) await After(Step);
        if (IsOn) await TurnOff();
        await bar.Hide();
        bar.Remove();

        void Show(float part) => bar.Part = done = part;
    }

    /// <summary>It hangs still above the machine, however that rattles.</summary>
    ProgressBar HangBar(float width = 560) => new(Parent!, Rest.X + FullScale.X * BarSide, Rest.Y + FullScale.Y * BarHeight, width);

    Task Set(bool isOn)
    {
        IsOn = noise.IsOn = isOn;
        return Show(isOn);
    }

    /// <summary>What else happens when it is pushed.</summary>
    public Action Pushed { get; init; } = static () => { };

    /// <summary>Somebody presses it before its turn.</summary>
    internal virtual void Tease() => Wobble();

    /// <summary>What a push does to it.</summary>
    protected virtual async Task Rattle()
    {
        Pushed();
        Play(Effects.Lever);
        Squash(0.05f, 0.4f);
        await Shake(10, 0.5f);
    }

    /// <summary>What moves on it while it works.</summary>
    protected virtual void Working() { }

    /// <summary>How it looks when it is on: knob, light, flames.</summary>
    protected abstract Task Show(bool isOn);
}
