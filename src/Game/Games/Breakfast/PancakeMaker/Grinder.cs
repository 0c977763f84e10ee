namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>
/// The dog sits on top of a small mill, which is a teapot as well. What hops onto his head goes in there; the child tips both over, and it pours out of
/// the spout. Let go, they rock back.
/// </summary>
sealed class Grinder : Item
{
    const float Wide = 820, Tower = -90;             // how far its middle is from that of the picture
    const float Tipped = 20, Stumble = 3;            // degrees: when it pours, and how much further each time
    static readonly Vector2 spout = new(290, 100), corner = new(168, -250), behind = new(-348, -250);
    readonly Character dog;
    readonly Image cog;
    readonly Thing foot;                             // round which it tips
    readonly Particles dust;
    readonly Vector2 upright;
    Turning finger;
    Spring tilt;
    float pace, pulled;
    int poured, pouring;

    public Grinder(Panel panel, Character dog, float x, float y) : base(panel, Pictures.MillWorks, x, y, Wide)
    {
        (this.dog, IsLoose, HasShadow, upright) = (dog, false, false, new(x, y));
        foot = new(panel, x + corner.X, y + corner.Y);
        _ = new Image(panel, Interface.Shadow, x + Tower, y - 262, 620, order: 0) { LetsPressesThrough = true };
        Sails = new(dog, Pictures.MillSails, 0, -20, 900, order: -9) { LetsPressesThrough = true };
        cog = new(this, Pictures.CogTab, Tower - 50, -50, 170, order: 1) { LetsPressesThrough = true };
        dust = new(this, Sprays.Cloud(Pantry.FlourPuff) with { Width = (30, 90), Speed = (60, 200) }, spout.X, spout.Y, order: 2);
        dog.Aloft = y + 295;
    }

    /// <summary>They turn behind his head.</summary>
    public Image Sails { get; }
    /// <summary>Where he sits.</summary>
    public float Seat => upright.X + Tower;

    /// <summary>From now on he goes wherever it does.</summary>
    public async Task Mount()
    {
        await dog.Enter();
        dog.PutOn(this);
        (dog.Order, dog.Aloft) = (-1, 0);
    }

    /// <summary>By the dog or by its spout: a touch is a push, too, and so is a finger that stays while they rock back from under it.</summary>
    public Invitation<Thing> TipsOver(Portion load) =>
        Any(dog.RubbedOn(dog, 150), this.RubbedOn(this, 150).TakesBack(), OneOf<Thing>([dog, this]).HeldFor(0.6f).TakesBack(),
            OneOf<Thing>([dog, this, load]).Pressed().TakesBack()).Saying(load.Kind.Name);

    /// <summary>It hops onto his head, and in. Bonk!</summary>
    public async Task Swallow(Portion thing)
    {
        (thing.IsOnTop, thing.IsLoose) = (true, false);
        await thing.JumpTo(thing.Parent!.ToLocal(dog.ToScene(0, 0.9f * dog.Extent.Y)), 130, 0.35f, turn: 360);
        Play(Effects.Boing, speed: 1 + 0.1f * poured);
        dog.Squash(0.2f);
        dog.OpenMouth(1);
        await thing.ScaleTo(0, 0.1f);
        pace = 420 + 90 * poured;
        Play(Effects.Lever);
        this.Squash(0.1f, 0.4f);
    }

    /// <summary>Over it goes, a little further each time, and out of the spout.</summary>
    /// <param name="swallowed">When it is in.</param>
    public async Task Pour(Portion thing, Vessel bowl, Task swallowed)
    {
        using var errand = new Errand(thing, bowl);
        pouring++;
        poured++;
        Play(Effects.Whee, speed: 0.8f + 0.08f * poured);
        await After(0.2f);
        await swallowed;
        var table = thing.Parent!;
        (thing.Position, thing.Turn) = (table.ToLocal(ToScene(spout)), 0);
        Play(Effects.Pop, speed: 0.8f + 0.1f * poured);
        dust.Burst(4 * poured);
        thing.ScaleTo(0.8f, 0.2f);
        await thing.JumpTo(table.ToLocal(bowl.ToScene(0, 0.6f * bowl.Width)), 60, 0.25f, turn: -180);
        pouring--;
        dog.Hop(22 * poured);
        await thing.Spill(bounce: 300);
    }

    protected override void Advance(float seconds)
    {
        var held = Scene.Loop.Pointer.Held;
        pulled = finger.Of(foot, held == this || held == dog) is { } turn ? Math.Clamp(pulled - turn, -6, Tipped) : 0;
        tilt.Aim = pouring > 0 ? Tipped + Stumble * MathF.Min(3, poured) : pulled;
        tilt.Pull(110, 7, seconds);
        Turn = -tilt.Value;
        var edge = tilt.Value > 0 ? corner : behind;           // it stands on this one
        Position = upright + edge - Vector2.Transform(edge, Matrix3x2.CreateRotation(float.DegreesToRadians(Turn)));
        pace = MathF.Max(25, pace - 300 * seconds);
        Sails.Turn -= pace * seconds;
        cog.Turn += pace * seconds;
    }
}
