namespace Pipkin.Games.Breakfast.PancakeMaker;

/// <summary>The panda sits on top of a small mill. Whatever is thrown on his head goes in there, rumbles about, and shoots out over the bowl.</summary>
sealed class Grinder : Item
{
    const float Wide = 820, Tower = -90;             // how far its middle is from that of the picture
    static readonly Vector2 spout = new(290, 100);
    readonly Character panda;
    readonly Image cog;
    readonly Particles dust;
    float pace;
    int ground;

    public Grinder(Panel panel, Character panda, float x, float y) : base(panel, Pictures.MillWorks, x, y, Wide)
    {
        (this.panda, IsLoose, HasShadow) = (panda, false, false);
        _ = new Image(this, Interface.Shadow, Tower, -262, 620, order: -1) { LetsPressesThrough = true };
        Sails = new(panda, Pictures.MillSails, 0, -20, 900, order: -9) { LetsPressesThrough = true };
        cog = new(this, Pictures.CogTab, Tower - 50, -50, 170, order: 1) { LetsPressesThrough = true };
        dust = new(this, Sprays.Cloud(Pantry.FlourPuff) with { Width = (30, 90), Speed = (60, 200) }, spout.X, spout.Y, order: 2);
        panda.Aloft = y + 295;
    }

    /// <summary>They turn behind his head.</summary>
    public Image Sails { get; }
    /// <summary>Where he sits.</summary>
    public float Seat => Position.X + Tower;

    /// <summary>Bonk, rumble, and out.</summary>
    public async Task Grind(Portion thing, Vessel bowl)
    {
        using var errand = new Errand(thing, bowl);
        var (table, size) = (thing.Parent!, thing.Scale);
        thing.IsOnTop = true;
        thing.NameAloud();
        await thing.JumpTo(table.ToLocal(panda.ToScene(0, 0.9f * panda.Extent.Y)), 160, 0.45f, turn: 360);
        Play(Effects.Boing, speed: 1 + 0.1f * ground);
        panda.Squash(0.2f);
        panda.OpenMouth(1);
        await thing.ScaleTo(0, 0.15f);
        pace = 420 + 90 * ++ground;
        Play(Effects.Lever);
        Wobble(2 + ground, 0.5f);
        await After(0.4f);
        (thing.Position, thing.Turn) = (table.ToLocal(ToScene(spout)), 0);
        Play(Effects.Pop, speed: 0.8f + 0.1f * ground);
        dust.Burst(5);
        thing.ScaleTo(0.8f * size, 0.25f);
        await thing.JumpTo(table.ToLocal(bowl.ToScene(0, 0.6f * bowl.Width)), 90, 0.3f, turn: 360);
        thing.Turn = 0;
        await thing.Spill(bounce: 300);
    }

    protected override void Advance(float seconds)
    {
        pace = MathF.Max(25, pace - 300 * seconds);
        Sails.Turn -= pace * seconds;
        cog.Turn += pace * seconds;
    }
}
