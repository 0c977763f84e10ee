namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A touch, and the fruit in it whirls. The second one is too fat for that: a gull stamps it flat. With the third the jar takes off. And a crab is the tap.</summary>
sealed class Whirler : JuiceMachine
{
    const int Pieces = 4, Stamps = 3;
    const float Wide = 510, Large = 1.12f;
    const float Whirling = 0.38f, Roost = 445 * Unit;  // on its lid
    static readonly Vector2 spout = new Vector2(110, -62) * Unit, beside = new Vector2(330, -340) * Unit;
    readonly PushButton button;
    readonly Image lid;
    readonly Image crab;                             // it holds the spout shut
    Picture? fruit;
    Thing? whirl;
    float part;                                      // how far it has come, from 0 to 1
    int juices;
    bool isFlying;

    public Whirler(Panel panel, float x, Character glutton) : base(panel, new(x, -66), new(Pictures.JarBack, Pictures.JarFront, Pictures.JarJuice), 400 * Unit,
        new Vector2(110, -8) * Unit, Loops.Blender, Effects.Bubble)
    {
        (Scale, Glutton) = (new(Large), glutton);
        _ = new Image(this, Interface.Shadow, 0, -385 * Unit, Wide, order: -3) { LetsPressesThrough = true };
        Jar.Position = new(0, 262 * Unit);
        lid = new(Jar, Pictures.JarLid, 0, 128 * Unit, 420 * Unit, order: 4);
        _ = new Image(this, Pictures.Castle, width: Wide);
        Switch = button = new PushButton(this, -147 * Unit, -130 * Unit, 150 * Unit);
        crab = new(panel, Pictures.Crab, Position.X + Large * spout.X, Position.Y + Large * spout.Y, Large * 175 * Unit, order: 3) { IsVisible = false };
    }

    public override Vector2 Extent => new(Wide / 2, 400 * Unit);
    protected override Thing Valve => crab;
    protected override float Room => 330 * Unit;
    protected override Character? Glutton { get; }

    /// <summary>One, then a pair, and then the jar is full.</summary>
    protected override Picture Load(Picture whole)
    {
        fruit = whole;
        var (one, two, many) = (whole.WidthIn(200), whole.WidthIn(185), whole.WidthIn(150));
        (Picture, float, float, float)[] pile = (juices % 3) switch
        {
            0 => [(whole, 0, -12, one)],
            1 => [(whole, -80, -20, two), (whole, 80, -20, two)],
            _ => [(whole, -62, 45, many), (whole, 62, 45, many), (whole, -112, -38, many), (whole, 112, -38, many), (whole, 0, -38, many)],
        };
        return new Collage($"{pile.Length} of {whole.Name}", new(350, 230), pile);
    }
    protected override void Gape(bool isOpen) => lid.TurnTo(isOpen ? -35 : 0, 0.2f);

    public override Task Work(bool isKnown) => (juices % 3) switch
    {
        0 => Start(isKnown),
        1 => Stamp(),
        _ => Fly(),
    };

    async Task Start(bool isKnown)
    {
        await OneOf([Switch, Jar]).Pressed().Saying(Voices.PressIt).Quietly(isKnown);
        Whirl();
    }

    /// <summary>Up and down she jumps, higher each time.</summary>
    async Task Stamp()
    {
        var gull = new Image(this, Pictures.Gull, 700, 700, 250, order: 1);
        Play(Effects.Squeak);
        gull.JumpTo(new(0, Roost), 60, 0.4f);
        for (var stamp = 1; stamp <= Stamps; stamp++)
        {
            await OneOf([gull, Jar, Switch, crab]).Pressed().Saying(Voices.PressIt).Quietly(stamp > 1);
            IsBusy = true;
            Play(Effects.Boing, speed: 0.9f + 0.15f * stamp);
            await gull.Hop(30 + 25 * stamp, 0.3f);
            await Landing;
            Play(Effects.ButterPlop);
            Jar.SquashDown(0.07f * stamp, 0.35f);
            var flat = 1 - 0.28f * stamp;            // the jar is no wider than that
            Whole!.ScaleTo(new Vector2(1 + 0.03f * stamp, flat), 0.1f);
            Whole.MoveTo(0, flat * Whole.Extent.Y + Floor, 0.1f);
            Juice.FillTo(stamp / (float)Stamps, 0.2f);
        }
        Alongside(gull.JumpTo(new(700, 700), 60, 0.5f).AndGone());
    }

    /// <summary>Its lid is a propeller, and it only works on the ground: somebody has to fetch it down again.</summary>
    async Task Fly()
    {
        var home = Jar.Position;
        IsBusy = isFlying = true;
        Play(Effects.WhooshIn);
        Jar.MoveTo(home + new Vector2(150, 170), 0.4f, ease: Ease.Back);
        await Any(Jar.DroppedOn(this), Jar.PulledOut().TakesBack()).Saying(Voices.PullIt);       // it finds its seat, wherever it is let go
        isFlying = false;
        await Jar.MoveTo(home, 0.15f, ease: Ease.In);
        Play(Effects.DropPlate);
        Jar.SquashDown(0.12f, 0.4f);
        Whirl();
    }

    void Whirl()
    {
        (IsBusy, part, whirl) = (true, 0, new(Jar, 0, -20 * Unit, order: 1));
        for (var i = 0; i < Pieces; i++) _ = new Piece(this, fruit!, i);
        Whole!.IsVisible = false;
        Alongside(TurnOn());
    }

    /// <summary>Pinch! And down it goes, for a look at the juice.</summary>
    protected override async Task Open(bool isOpen)
    {
        Play(isOpen ? Effects.Pop : Effects.Squeak);
        await crab.JumpTo(Position + Large * (isOpen ? beside : spout), 60, 0.18f);
    }

    public override async Task Blend()
    {
        if (!crab.IsVisible) Alongside(crab.PopUp());
        if (whirl is not null)
        {
            await Until(() => part == 1);
            whirl.Remove();
            whirl = null;
            Alongside(TurnOff());
        }
        juices++;
        Dissolve();
    }

    protected override Task Show(bool isOn) => button.Show(isOn);

    protected override void Advance(float seconds)
    {
        Switch.Turn = IsOn ? 5 * MathF.Sin(Scene.Clock.Now * 60) : 0;
        lid.Scale = new(isFlying ? MathF.Cos(Scene.Clock.Now * 25) : 1, 1);
        if (whirl is null) return;
        Juice.Fill = part = MathF.Min(1, part + seconds / Whirling);
        whirl.Scale = new(1, 1 - 0.8f * part);
    }

    /// <summary>Flies round, and is drawn out into a stripe while it gets smaller.</summary>
    sealed class Piece(Whirler jar, Picture fruit, int number) : Image(jar.whirl!, fruit, width: fruit.WidthIn(170 * Unit))
    {
        protected override void Advance(float seconds)
        {
            var turn = 14 * jar.part + number * MathF.Tau / Pieces;
            Position = new Vector2(105 * MathF.Cos(turn), 25 * MathF.Sin(turn) + 22 * (number - 1.5f)) * Unit;
            Scale = new Vector2(1 + 0.8f * MathF.Abs(MathF.Sin(turn)), 0.8f) * 0.75f * (1 - jar.part);
            Order = MathF.Sin(turn) < 0 ? 1 : 0;
        }
    }
}
