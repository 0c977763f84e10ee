using Pipkin.Services;
namespace Pipkin;

/// <summary>A wrapped present. The child shakes it open, or knocks at it; left closed, it gives nothing.</summary>
sealed class PresentAd : Popup
{
    const int Knocks = 7;
    const float Shaking = 420, Wide = 560;
    static readonly Spray paper = new(Interface.ConfettiSquareBlue, Interface.ConfettiSquarePurple, Interface.ConfettiCurlRed, Interface.ConfettiSquareYellow)
    {
        Width = (44, 30), Life = (0.7f, 1.3f), Speed = (400, 900), Direction = 90, Spread = 160, Gravity = 1500, Spin = 500, Area = new(180, 60),
    };
    readonly Ad ad;
    readonly Thing rays, box, table, lid, gift, closeButton;
    readonly Particles scraps;
    readonly Celebration celebration;

    public PresentAd(Ad ad)
    {
        this.ad = ad;
        rays = new Image(this, Interface.SunRays, width: 1900) { LetsPressesThrough = true, Opacity = 0 };
        table = new Image(this, Interface.Glow, 0, -60, 1300) { IsFixed = true, Opacity = 0.03f };
        box = new Thing(this, 0, 900, order: 1);
        _ = new Image(box, Interface.PresentBack, width: Wide);
        var promised = ad.Promised ?? Interface.PadlockOpen;
        gift = new Image(box, promised, 0, -60, 220 * MathF.Min(1, promised.Size.X / promised.Size.Y)) { IsVisible = false };
        _ = new Image(box, Interface.PresentFront, width: Wide);
        lid = new Image(box, Interface.PresentLid, width: Wide);
        scraps = new(this, paper, y: 60, order: 2);
        closeButton = new Image(this, Interface.ButtonClose, 875, 455, 120, Layers.Controls);
        celebration = new(this);
    }

    protected override IEnumerable<Func<Task>> Stages => [Unwrapping, Leaving];

    async Task Unwrapping()
    {
        Allow(closeButton.Pressed().TakesBack(), ad.Close);
        Alongside(Open());
        await Until(() => !ad.IsOpen);
    }

    async Task Leaving()
    {
        Play(Effects.WhooshOut);
        foreach (var light in (ReadOnlySpan<Thing>)[Shade, rays, table, closeButton]) Alongside(light.FadeTo(0, 0.3f));
        await box.MoveTo(0, -1000, 0.35f, ease: Ease.In);
    }

    async Task Open()
    {
        Alongside(rays.FadeTo(0.5f, 0.6f));
        Alongside(table.FadeTo(1, 0.6f));
        await box.MoveTo(0, -40, 0.6f, ease: Ease.Bounce);
        for (var knock = 1; knock <= Knocks; knock++)
        {
            await Any(box.RubbedOn(table, Shaking), box.Pressed());
            Knock(knock);
        }
        ad.Earn();
        await Celebrate();
        ad.Close();
    }

    void Knock(int knock)
    {
        Play(knock % 2 == 0 ? Effects.Knock : Effects.Page);
        scraps.Position = box.Place;
        scraps.Burst(4 + 2 * knock);
        Alongside(box.Squash(0.1f));
        lid.Position += new Vector2(0, 6);
        lid.Turn = knock % 2 == 0 ? 4 : -4;
    }

    async Task Celebrate()
    {
        Play(Effects.Present);
        Say(Voices.Hooray);
        scraps.Burst(40);
        celebration.Burst(box.Place, 40);
        gift.IsVisible = true;
        Alongside(lid.TurnTo(-200, 0.9f));
        Alongside(lid.JumpTo(new(900, -900), 500, 0.9f));
        Alongside(gift.ScaleTo(1.5f, 0.8f, ease: Ease.Back));
        await gift.MoveTo(0, 260, 0.8f, ease: Ease.Back);
        celebration.Burst(gift.Place, 20);
        Alongside(gift.Wobble(14, 0.9f));
        await After(0.9f);
    }

    protected override void Advance(float seconds) => rays.Turn += 12 * seconds;
}
