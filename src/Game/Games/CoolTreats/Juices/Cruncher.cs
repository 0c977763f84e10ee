namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Has teeth under its lid, and takes its vegetables in big bites.</summary>
sealed class Cruncher : JuiceMachine
{
    const int Bites = 4;
    static readonly Vector2 shut = new(0, 128 * Unit);

    public Cruncher(Panel panel, float x, float y) : base(panel, x, y, Palette.Leaf, Loops.Machine, Effects.Gulp) =>
        _ = new Image(Lid, Pictures.Teeth, 0, -62 * Unit, 310 * Unit, order: -1);

    protected override async Task Crush(Image whole)
    {
        const float half = BlendSeconds / Bites / 2;
        var crumbs = new Particles(Jar, Sprays.Chips(whole.Picture), order: 2);
        for (var bite = 1; bite <= Bites; bite++)
        {
            await Lid.MoveTo(shut + new Vector2(0, 70), half, ease: Ease.Out);
            await Lid.MoveTo(shut - new Vector2(0, 8), half, ease: Ease.In);
            Play(Effects.BiteCrunchy, speed: 1.15f - 0.08f * bite);
            crumbs.Burst(7);
            Jar.Squash(0.06f, 0.2f);
            whole.ScaleTo(1 - bite / (float)Bites, 0.1f);
        }
        await Lid.MoveTo(shut, 0.1f);
        crumbs.Remove();
    }
}
