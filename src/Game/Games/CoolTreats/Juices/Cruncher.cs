namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Has teeth under its lid, and chews as long as the child holds that. Then somebody has to turn the tap.</summary>
sealed class Cruncher : JuiceMachine
{
    const int Bites = 5;
    const float Chewing = 1.2f, Shut = 128 * Unit, Widest = 100;
    Particles? crumbs;
    int bites;

    public Cruncher(Panel panel, float x, float y) : base(panel, x, y, Pictures.Bench, Loops.TapWater, Effects.Gulp)
    {
        _ = new Image(Lid, Pictures.Teeth, 0, -62 * Unit, 310 * Unit, order: -1);
        Switch = new Image(this, Pictures.Valve, 110 * Unit, 92 * Unit, 125 * Unit, order: 2);
    }

    public override Invitation<Thing> Worked => OneOf([Lid, Jar]).HeldFor(Chewing, filling: Chew, round: new(0.01f));      // taps are bites, too
    public override bool IsBusy => crumbs is not null;

    /// <summary>Up and down, and each bite is crunchier.</summary>
    void Chew(float part)
    {
        crumbs ??= new(Jar, Sprays.Chips(Whole!.Picture), order: 2);
        Lid.Position = new(0, Shut + Widest * MathF.Abs(MathF.Sin(MathF.PI * Bites * part)));
        Juice.Fill = part;
        Whole!.Scale = new(1 - 0.9f * part);
        if (part * Bites < bites + 1) return;
        bites++;
        Play(Effects.BiteCrunchy, speed: 1.2f - 0.08f * bites);
        crumbs.Burst(7);
        Jar.Squash(0.04f * bites, 0.2f);
    }

    public override async Task Blend()
    {
        Dissolve();
        await Lid.MoveTo(0, Shut, 0.1f);
        crumbs?.Remove();
        (crumbs, bites) = (null, 0);
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Squeak);
        await Switch.TurnTo(isOn ? 180 : 0, 0.25f);
    }
}
