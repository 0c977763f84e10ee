namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>
/// A bath under the meadow, cut open like all the earth. Moles wait for their turn, each fatter than the one before: the child drops them onto what lies in there. Up a root climbs
/// the juice, and runs into a jug that stands in the sun.
/// </summary>
sealed class Treading : JuiceMachine
{
    const float Large = 1.25f, Wide = 620;           // Large: as the jug is, too
    static readonly Vector2 middle = new(0, -352), grass = new(0, 14), rim = new(-24, 425);
    /// <summary>Where they wait, and how fat they are.</summary>
    static readonly (float X, float Width)[] seats = [(-490, 175), (-715, 250), (690, 300)];
    static readonly Spray drops = Sprays.Stars with { Width = (60, 30), Speed = (500, 1300) };
    readonly Image[] moles;
    readonly Vector2[] homes;
    readonly Riser root;
    readonly Game meadow;
    Picture? kind;                                   // of what lies in there
    int jumps;

    public Treading(Panel panel, Game meadow) : base(panel, middle, new(Pictures.TubBack, Pictures.TubFront, Pictures.TubJuice), Wide, (rim - middle) / Large,
        Loops.TapWater, Effects.Gulp)
    {
        const float floor = -488;
        (Scale, this.meadow) = (new(Large), meadow);
        Jar.Order = 1;
        _ = new Image(this, Interface.Shadow, 0, -112, 1.1f * Wide, order: -3) { LetsPressesThrough = true };
        moles = [.. seats.Select((seat, i) => new Image(this, Pictures.MoleDiver, width: seat.Width / Large, order: 2 + i))];
        homes = [.. moles.Zip(seats, static (mole, seat) => (new Vector2(seat.X, floor) - middle) / Large + new Vector2(0, mole.Height / 2))];
        foreach (var (mole, home) in moles.Zip(homes)) (mole.Position, mole.WhenTouched) = (home, () => Play(Effects.Squeak, speed: 1.3f));
        root = new(this);
        Switch = new Image(this, Pictures.Valve, (-236 - middle.X) / Large, (-92 - middle.Y) / Large, 112, order: 6);
    }

    public override Vector2 Extent => new(Wide / 2, 115);
    public override Vector2 Stand => grass;
    protected override float Room => 450;
    protected override float Floor => -78;
    /// <summary>It brings all its family.</summary>
    protected override Picture Load(Picture whole)
    {
        kind = whole;
        return new Collage($"family of {whole.Name}", new(600, 260), (whole, -110, 40, whole.WidthIn(200)), (whole, 110, 40, whole.WidthIn(200)),
            (whole, -200, -20, whole.WidthIn(220)), (whole, 200, -20, whole.WidthIn(220)), (whole, 0, -10, whole.WidthIn(240)));
    }

    /// <summary>Whose turn it is. Who only touches him or the bath sees him jump.</summary>
    Image Mole => moles[jumps % moles.Length];

    public override async Task Work(bool isKnown)
    {
        Mole.Hop(40);
        await Mole.DroppedOn(Jar).OrPressed(Mole, Jar).Saying(Voices.PressIt).ShownAtOnce(!isKnown);
        IsBusy = true;
    }

    /// <summary>Up, and down on his bottom. The fattest shakes the jug, and everybody beside it.</summary>
    public override async Task Blend()
    {
        var (mole, home, fat) = (Mole, homes[jumps % moles.Length], jumps++ % moles.Length + 1);
        mole.StayHere();
        Play(Effects.Whee, speed: 1.5f - 0.25f * fat);
        mole.PutOn(Jar);
        mole.Order = 2;
        await mole.JumpTo(new(0, 190 + mole.Height / 4), 60, 0.17f, turn: 360);
        await mole.MoveTo(0, Floor + 0.42f * mole.Height, 0.12f, ease: Ease.In);
        Play(Effects.BiteCrunchy, speed: 1.3f - 0.2f * fat);
        Play(Effects.Splash, speed: 1.3f - 0.2f * fat);
        var splash = new Particles(Jar, drops with { Pictures = [kind!, Interface.JuiceBubble] }, 0, 40, order: 4);
        splash.Burst(9 * fat);
        Dissolve();
        Juice.FillTo(1, 0.15f);
        if (fat == moles.Length) Alongside(Shoot());
        Jar.SquashDown(0.05f * fat, 0.4f);
        foreach (var thing in (Thing[])[meadow.Pipkin, meadow.Guest, .. moles.Where(one => one != mole)]) thing.Hop(22 * fat * fat, 0.4f);
        Alongside(ClimbOut(mole, home, splash));
    }

    /// <summary>So much that some of it is up there before anybody has turned the wheel, and a mole with it.</summary>
    async Task Shoot()
    {
        var (top, passenger) = ((rim - middle) / Large, new Image(this, Pictures.MoleDiver, order: 7) { LetsPressesThrough = true });
        passenger.Position = top;
        passenger.Scale = new(0.4f);
        var fountain = new Particles(this, drops with { Pictures = [kind!, Interface.JuiceBubble] }, top.X, top.Y, order: 6);
        fountain.Burst(16);
        Play(Effects.Whee, speed: 1.6f);
        await passenger.JumpTo(top + new Vector2(900, 300), 160, 0.9f, turn: -720).AndGone();       // nobody has seen him land
        fountain.Remove();
    }

    async Task ClimbOut(Image mole, Vector2 home, Particles splash)
    {
        await After(0.8f);
        mole.PutOn(this);
        mole.Order = 2 + Array.IndexOf(moles, mole);
        await mole.JumpTo(home, 130, 0.45f, turn: home.X < 0 ? 360 : -360);
        Play(Effects.DropSoft);
        splash.Remove();
    }

    protected override Task Rise(Palette colour) => root.Run(colour);
    protected override Task Open(bool isOpen)
    {
        Alongside(base.Open(isOpen));
        return Task.CompletedTask;
    }

    /// <summary>A wheel may be turned, too.</summary>
    public override Invitation<Thing> Opened => Any(base.Opened, Switch.RubbedOn(Switch, 170, part => Switch.Turn = 150 * part, round: new(45)).TakesBack());

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Squeak);
        await Switch.TurnTo(isOn ? 180 : 0, 0.18f);
    }

    /// <summary>Out of the bath, through the grass, and over the rim of the jug.</summary>
    sealed class Riser(Thing bath) : Hose(bath, Palette.Leaf, thick: 2)
    {
        protected override float Pace => 6000;

        protected override void Lay(List<Vector2> line)
        {
            var (low, bend) = (ToLocal(new(-236, -430)), ToLocal(new(-200, 300)));
            Tube.Bend(line, Step, low, ToLocal(new(-250, -250)), ToLocal(new(-190, 60)), bend);
            Tube.Bend(line, Step, bend, ToLocal(new(-205, 500)), ToLocal(new(-30, 500)), ToLocal(rim));
        }
    }
}
