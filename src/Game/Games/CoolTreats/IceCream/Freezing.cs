namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>The cream freezes behind the glass, has three flavours when it comes out, and three scoops become a tower.</summary>
sealed class Freezing : Panel
{
    readonly Tower Tower;
    readonly Vessel Mixed, Bowl;
    readonly Snow Snow;
    readonly Content Stiff, Slush, Ice;
    readonly Content[] Peaks;
    readonly Freezer Freezer;
    readonly Scooper Scooper;

    /// <param name="mixed">The bowl in which all was stirred, with snow on it.</param>
    public Freezing(IceCreamGame game, Vessel mixed, Snow snow) : base(game)
    {
        (Tower, Mixed, Snow) = (game.Tower, mixed, snow);
        Bowl = new(this, Ware.BowlTeal, -480, -280, 460);
        Stiff = Bowl.Holds(Palette.Cream);
        Peaks = [.. Enumerable.Range(0, 5).Select(_ => Bowl.Holds(Pictures.SnowyHill, 0.42f))];
        Slush = Bowl.Holds(Vessels.BowlFillBatter);
        Ice = Bowl.Holds(Pictures.ThreeIces);
        Freezer = new(this, 300, -130) { Meanwhile = Stiffen };
        Scooper = new(this, -150, -200);
        ComeLater(Bowl, Freezer, Scooper);
    }

    protected override async Task Steps()
    {
        await Pour();
        await Freeze();
        await Scoop();
        await Next();
    }

    async Task Pour()
    {
        Mixed.PutOn(this, 300, -235);
        Stand(pipkin: -660, guest: 760);
        await Bowl.Enter();
        await Mixed.DroppedOn(Bowl).Saying(Voices.PourItIn);
        Alongside(Snow.FadeTo(0, 0.3f));
        await Mixed.TipOnto(Stiff, Pictures.SnowyHill);
        foreach (var peak in Peaks) Alongside(peak.Rise(0.7f));
        Alongside(Mixed.Leave());
    }

    async Task Freeze()
    {
        await Freezer.Enter();
        await Freezer.Bakes(Bowl, ByHand.Opened | ByHand.Shut | ByHand.OpenedAgain);
        Alongside(Freezer.Leave());
        foreach (var soft in (Content[])[Stiff, .. Peaks, Slush]) soft.Opacity = 0;
    }

    async Task Stiffen()
    {
        foreach (var look in new[] { Slush, Ice })
        {
            look.Stand(0.01f);
            await look.FadeTo(1, Machine.Seconds / 2);
        }
    }

    async Task Scoop()
    {
        Stand(pipkin: -230, guest: 560);
        Tower.PutOn(this, 170, -15);
        await Enter(Tower, Scooper);
        foreach (var (i, flavour) in Tower.Flavours.ToArray().Index())
        {
            Alongside(Ice.Rise(1, to: 0.92f - 0.08f * i));
            await Scooper.RollUp(Bowl, (i - 1) * 0.3f * Bowl.Surface, flavour);
            await Scooper.DroppedOn(Tower).Saying(Voices.IceCream);
            await Scooper.GiveTo(Tower);
        }
        Alongside(Leave(Scooper, Bowl));
    }
}
