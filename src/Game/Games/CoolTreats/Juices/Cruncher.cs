namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>
/// A mole as large as a table, with a belly of glass. It chews as long as the child holds its head. Its second meal is heavy, and the belly wants to be
/// rubbed; the third hops out of the way of every bite, and two of them miss.
/// </summary>
sealed class Cruncher : JuiceMachine
{
    const int Bites = 5, Manners = 3, Snaps = 3;
    const float Large = 1.15f;                       // there is room for it in the burrow
    const float Chewing = 1.2f, Rubbing = 700, Shut = 196 * Unit, Widest = 100;
    Particles? crumbs;
    int bites, meals;

    public Cruncher(Panel panel, float x) : base(panel, x, Pictures.MolePress, new(Pictures.BellyBack, Pictures.BellyFront, Pictures.BellyJuice), -25, Loops.TapWater, Effects.Gulp)
    {
        (Scale, Position) = (new(Large), new(x, -45));
        (Jar.Order, Jar.Position) = (1, new(0, 236 * Unit));         // on his lap, and not behind it
        (Lid.Picture, Lid.Position) = (Pictures.MoleHead, new(0, Shut));
        _ = new Image(Lid, Pictures.Teeth, 0, -130 * Unit, 310 * Unit, order: -1);
        _ = new Image(this, Interface.Glow, 0, -190 * Unit, 400 * Unit) { LetsPressesThrough = true };       // a lamp for the jug
        Switch = new Image(this, Pictures.Valve, -25 * Unit, 48 * Unit, 165 * Unit, order: 2);
    }

    public override async Task Work(bool isKnown)
    {
        if (IsCheeky) await Catch();
        else if (meals % Manners > 0) await Jar.RubbedOn(Jar, Rubbing, filling: Digest).Saying(Voices.ShakeIt).ShownAtOnce();
        else await OneOf([Lid, Jar]).HeldFor(Chewing, filling: Chew, round: new(0.01f)).Saying(Voices.PressIt).Quietly(isKnown && meals > 0);       // taps are bites, too
    }

    protected override float Room => 220 * Unit;
    bool IsCheeky => meals % Manners == 2;

    /// <summary>Snap: missed! And again. But then...</summary>
    async Task Catch()
    {
        for (var snap = 1; snap <= Snaps; snap++)
        {
            await OneOf([Lid, Jar]).Pressed().Saying(Voices.PressIt).Quietly(snap > 1);
            if (snap == Snaps) break;
            Play(Effects.Giggle, speed: 1 + 0.2f * snap);
            Whole!.Hop(60 + 40 * snap, 0.4f);
            await Snap(0.2f);
        }
    }

    /// <summary>Its lid flies up, and down.</summary>
    async Task Snap(float seconds)
    {
        Lid.Position = new(0, Shut + Widest);
        await Lid.MoveTo(0, Shut, seconds, ease: Ease.In);
        Play(Effects.BiteCrunchy);
    }

    /// <summary>Up and down, and each bite is crunchier.</summary>
    void Chew(float part)
    {
        crumbs ??= new(Jar, Sprays.Chips(Whole!.Picture), order: 2);
        Lid.Position = new(0, Shut + Widest * MathF.Abs(MathF.Sin(MathF.PI * Bites * part)));
        if (!Swallow(part)) return;
        Play(Effects.BiteCrunchy, speed: 1.2f - 0.08f * bites);
        crumbs.Burst(7);
        Jar.Squash(0.04f * bites, 0.2f);
    }

    /// <summary>Round and round it goes in there, and rumbles.</summary>
    void Digest(float part)
    {
        crumbs ??= new(Jar, Sprays.Suds, order: 2);
        Whole!.Turn = 720 * part;
        Jar.Turn = 5 * MathF.Sin(MathF.PI * Bites * part);
        if (!Swallow(part)) return;
        Play(Effects.Burp, speed: 1.5f - 0.1f * bites);
        crumbs.Burst(4);
        Jar.Squash(0.14f, 0.3f);
    }

    /// <summary>So much of it is juice. Whether that was another bite.</summary>
    bool Swallow(float part)
    {
        (IsBusy, Juice.Fill) = (true, 0.7f * part);       // full only when it is done
        Whole!.Scale = new(1 - 0.7f * part);
        if (part * Bites < bites + 1) return false;
        bites++;
        return true;
    }

    public override async Task Blend()
    {
        Dissolve();
        Jar.TurnTo(0, 0.1f);
        Juice.FillTo(1, 0.3f);
        if (!IsCheeky) await Lid.MoveTo(0, Shut, 0.1f, ease: Ease.In);
        else
        {
            await Snap(0.1f);
            Play(Effects.Burp, delay: 0.3f);
            Jar.Squash(0.25f, 0.7f);
        }
        meals++;
        crumbs?.Remove();
        (crumbs, bites) = (null, 0);
    }

    protected override void Advance(float seconds)
    {
        if (!IsCheeky || Whole is null || !Landing.IsCompleted) return;
        Whole.Position = new Vector2(60 * MathF.Cos(5 * Scene.Clock.Now), 45 * MathF.Abs(MathF.Sin(10 * Scene.Clock.Now)) - 20) * Unit;
    }

    protected override async Task Show(bool isOn)
    {
        Play(Effects.Squeak);
        await Switch.TurnTo(isOn ? 180 : 0, 0.18f);
    }
}
