namespace Pipkin.Games.CoolTreats.IceCream;

/// <summary>The cream freezes behind the glass, and three scoops become a tower.</summary>
sealed class Freezing : Panel
{
    const int Scoops = 3;
    readonly Tower Tower;
    readonly Vessel Mixed, Bowl;
    readonly Snow Snow;
    readonly Content Liquid, Slush, Ice;
    readonly Freezer Freezer;
    readonly Scooper Scooper;

    /// <param name="mixed">The bowl in which all was stirred, with snow on it.</param>
    public Freezing(IceCreamGame game, Vessel mixed, Snow snow) : base(game)
    {
        (Tower, Mixed, Snow) = (game.Tower, mixed, snow);
        Bowl = new(this, Ware.BowlTeal, -480, -280, 460);
        Liquid = Bowl.Holds(Palette.Cream);
        Slush = Bowl.Holds(Vessels.BowlFillBatter);
        Ice = Bowl.Holds(Vessels.BowlFillIce);
        Freezer = new(this, 380, -130) { Meanwhile = Stiffen };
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
        Mixed.PutOn(this, 380, -235);
        Stand(pipkin: -660, guest: -170);
        await Bowl.Enter();
        await Mixed.DroppedOn(Bowl).Saying(Voices.PourItIn);
        Alongside(Snow.FadeTo(0, 0.8f));
        await Mixed.PourInto(Bowl, Kit.Liquid.Thick(Palette.Cream), Liquid);
        await Mixed.Leave();
    }

    async Task Freeze()
    {
        await Freezer.Enter();
        await Freezer.Bakes(Bowl, ByHand.Opened | ByHand.Shut | ByHand.OpenedAgain);
        Alongside(Freezer.Leave());
        (Liquid.Opacity, Slush.Opacity) = (0, 0);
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
        for (var scoop = 1; scoop <= Scoops; scoop++)
        {
            Alongside(Ice.Rise(1.6f, to: 1 - 0.08f * scoop));
            await Scooper.RollUp(Bowl);
            await Scooper.DroppedOn(Tower).Saying(Voices.IceCream);
            await Scooper.GiveTo(Tower);
        }
        Alongside(Leave(Scooper, Bowl));
        await Tower.ComesToRest();
    }
}
