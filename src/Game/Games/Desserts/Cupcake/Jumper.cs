namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Stands on a bar of the xylophone. When that is struck it jumps head over heels into the drum, which throws it out again, empty.</summary>
class Jumper : Item
{
    protected const float Flight = 0.5f, High = 290;
    readonly Ingredient kind;
    readonly Sound landing;
    readonly Particles splash;
    Task latest = Task.CompletedTask;                // of the strikes

    public Jumper(Bar bar, Ingredient kind, float width, Vessel drum, Sound landing, Spray splash) : base(bar, kind.Packet, 0, 0, width)
    {
        (this.kind, Drum, this.landing, Content, IsVisible) = (kind, drum, landing, drum.Holds(kind), false);
        Content.IsCovered = kind.Flow is Liquid;
        this.splash = new(drum, splash, drum.Middle.X, drum.Extent.Y * 0.5f, order: 3);
    }

    /// <summary>How many strikes it takes.</summary>
    public virtual int Strikes => 1;
    protected Vessel Drum { get; }
    protected Content Content { get; }

    /// <summary>What the next strike does to it, as soon as the one before is over.</summary>
    public Task Strike() => latest = StrikeAfter(latest);

    async Task StrikeAfter(Task before)
    {
        await before;
        Scene.Speaker.Say(kind.Name, isWanted: () => IsShown);
        await Jump();
    }

    protected virtual async Task Jump()
    {
        await FlyIn(this);
        Land(part: 1);
        if (kind.Emptied is { } empty) Picture = empty;
        Alongside(TurnTo(560, 0.7f, ease: Ease.Linear));
        await JumpTo(Position + new Vector2(-700, 100), High, 0.7f);
        IsVisible = false;
    }

    protected async Task FlyIn(Image thing)
    {
        Scene.Speaker.Play(Effects.Boing);
        thing.PutOn(Drum.Inside);
        thing.Order = 900;
        Alongside(thing.TurnTo(200, Flight, ease: Ease.Linear));
        await thing.JumpTo(Content.Position + new Vector2(0, 0.3f * thing.Height), High, Flight);
    }

    /// <summary>So much of it is in the drum now.</summary>
    protected void Land(float part, int drops = 9)
    {
        Scene.Speaker.Play(landing);
        splash.Burst(drops);
        Alongside(Drum.Squash(0.1f));
        Alongside(Content.Rise(0.4f, part));
    }
}

/// <summary>The first strike cracks it, and with the second one it goes to pieces in the drum.</summary>
sealed class JumpingEgg(Bar bar, Vessel drum) : Jumper(bar, Ingredient.Egg, 100, drum, Effects.EggCrack, shells)
{
    static readonly Spray shells = new(Pantry.EggWhiteShellLeft, Pantry.EggWhiteShellRight)
    {
        Width = (100, 100), Life = (0.9f, 1.1f), Speed = (800, 1000), Spread = 70, Gravity = 1500, Spin = 300,
    };

    public override int Strikes => 2;

    protected override async Task Jump()
    {
        if (Picture != Pantry.EggWhiteCrack)
        {
            Picture = Pantry.EggWhiteCrack;
            Scene.Speaker.Play(Effects.EggTap);
            Alongside(this.Hop(160, 0.45f));
            return;
        }
        await FlyIn(this);
        Land(part: 1, drops: 2);
        IsVisible = false;
    }
}

/// <summary>Stays on its bar: the spoon that sticks in it jumps into the drum, full, and back.</summary>
sealed class JumpingSpoon : Jumper
{
    readonly Image spoon;
    readonly Vector2 home;
    int given;

    /// <param name="full">The spoon with what it brings.</param>
    public JumpingSpoon(Bar bar, Ingredient kind, float width, Vessel drum, Sound landing, Spray splash, Picture full, int spoonfuls)
        : base(bar, kind, width, drum, landing, splash)
    {
        Strikes = spoonfuls;
        spoon = new(this, full, 0.12f * width, 0.42f * Height, 0.46f * width, order: -1) { Turn = -12 };
        home = spoon.Position;
    }

    public override int Strikes { get; }

    protected override async Task Jump()
    {
        var full = spoon.Picture;
        await FlyIn(spoon);
        Land((float)++given / Strikes);
        spoon.Picture = Vessels.TableSpoon;
        spoon.PutOn(this);
        spoon.Order = -1;
        Alongside(spoon.TurnTo(348, 0.3f, ease: Ease.Linear));
        await spoon.JumpTo(home, High, 0.35f);
        (spoon.Turn, spoon.Picture) = (-12, full);
        if (given == Strikes) Alongside(this.HopOff());
    }
}
