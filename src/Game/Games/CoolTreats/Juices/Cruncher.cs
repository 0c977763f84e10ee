namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>A belly on a hollow stump. It has teeth under its lid, and chews as long as the child holds that. Then somebody has to turn the tap.</summary>
sealed class Cruncher : JuiceMachine
{
    const int Bites = 5;
    const float Chewing = 1.2f, Shut = 128 * Unit, Widest = 100;
    Particles? crumbs;
    int bites, meals;

    public Cruncher(Panel panel, float x) : base(panel, x, Pictures.Stump, new(Pictures.BellyBack, Pictures.BellyFront, Pictures.BellyJuice), -25, Loops.TapWater, Effects.Gulp)
    {
        (Jar.Order, Jar.Position) = (1, new(0, 236 * Unit));         // on the stump, and not behind it
        _ = new Image(Lid, Pictures.Teeth, 0, -62 * Unit, 310 * Unit, order: -1);
        Switch = new Image(this, Pictures.Valve, -25 * Unit, 48 * Unit, 120 * Unit, order: 2);
    }

    public override Invitation<Thing> Worked => OneOf([Lid, Jar]).HeldFor(Chewing, filling: Chew, round: new(0.01f));      // taps are bites, too
    public override bool IsBusy => crumbs is not null;

    /// <summary>The third one hops out of the way of every bite, until it is swallowed whole.</summary>
    bool IsCheeky => meals == 2;

    /// <summary>Up and down, and each bite is crunchier.</summary>
    void Chew(float part)
    {
        crumbs ??= new(Jar, Sprays.Chips(Whole!.Picture), order: 2);
        var (sway, gape) = MathF.SinCos(MathF.PI * Bites * part);
        Lid.Position = new(0, Shut + (IsCheeky ? 1.3f : 1) * Widest * MathF.Abs(sway));
        var eaten = IsCheeky ? MathF.Max(0, 8 * part - 7) : part;
        if (IsCheeky) Whole!.Position = new Vector2(75 * gape, 90 * MathF.Abs(sway) - 40) * Unit;
        Juice.Fill = eaten;
        Whole!.Scale = new(1 - 0.9f * eaten);
        if (part * Bites < bites + 1) return;
        bites++;
        Play(IsCheeky ? Effects.Giggle : Effects.BiteCrunchy, speed: 1.2f - 0.08f * bites);
        if (!IsCheeky) crumbs.Burst(7);
        Jar.Squash(0.04f * bites, 0.2f);
    }

    public override async Task Blend()
    {
        Dissolve();
        await Lid.MoveTo(0, Shut, 0.1f);
        if (IsCheeky)
        {
            Play(Effects.Burp);
            Jar.Squash(0.25f, 0.7f);
        }
        meals++;
        crumbs?.Remove();
        (crumbs, bites) = (null, 0);
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Squeak);
        await Switch.TurnTo(isOn ? 180 : 0, 0.25f);
    }
}
