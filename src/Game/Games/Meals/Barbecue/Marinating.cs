namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A racket is a trampoline: the jug takes off from it, and so do two pieces of chicken out of a tent. They come down with its pattern on them.</summary>
sealed class Marinating : Panel<BarbecueGame>
{
    readonly Item racket;
    readonly Vessel bowl;
    int jumps;

    public Marinating(BarbecueGame game) : base(game)
    {
        racket = new(this, Pictures.RacketLying, 75, -335, 800) { IsLoose = false };
        bowl = game.Bowl = new(this, Ware.Bowl(Palette.Cream, Pictures.StumpFront), -640, -220, 540);
    }

    protected override async Task Steps()
    {
        var tent = new Item(this, Pictures.Tent, 680, -150, 560) { IsLoose = false };
        var marinade = bowl.Fill(BarbecueGame.Fiery);
        var jug = Blender.JugOn(this, -30, -130);
        jug.Ware = jug.Ware with { Front = BarbecueGame.Jar.Front };
        jug.Fill(BarbecueGame.Fiery).Stand();
        foreach (var breast in Game.Breasts)
        {
            breast.PutOn(tent, 80 * SideOf(breast), -160);
            breast.Scale = new(0.62f);
        }
        ComeLater(racket, tent, bowl, jug);
        var marshmallow = Passing(new Marshmallow(Game.Guest.Left.Paw) { Turn = 22 });
        Stand(pipkin: 330, guest: -190);
        Alongside(Game.Guest.Left.Raise(-180, -30));
        await Enter(tent, racket, bowl, jug);
        await jug.DroppedOn(bowl).Saying(Voices.PourItIn);
        await TakeOff(jug);
        await jug.PourInto(bowl, Liquid.Thick(BarbecueGame.Fiery), marinade, seconds: 0.5f);
        jug.Leave();
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(racket).Saying(Voices.Chicken).Quietly(left.Count == 1),
            breast => breast.JumpOnto(racket, 135 * SideOf(breast) - 105, 60, height: 200));
        await Each(Game.Breasts, left => Any(OneOf(left).Pressed(), OneOf(left).MeantBy(racket)).Saying(Voices.CutIt).Quietly(left.Count == 1), Mark);
        await bowl.Done();
        await Each(Game.Breasts, left => OneOf(left).DroppedOn(bowl).Saying(Voices.DipIt).Quietly(left.Count == 1), breast => Dip(breast, marshmallow));
        Alongside(Try(marshmallow));
        Leave(racket, tent);
        await bowl.SlideTo(x: 0);
        await Next();
    }

    /// <summary>Up, and down again on the strings: they cut a neat pattern.</summary>
    async Task Mark(Breast breast)
    {
        Spring();
        await breast.JumpTo(breast.Position, 130 * jumps, 0.3f + 0.1f * jumps, turn: 360);
        (breast.Turn, breast.Picture) = (0, Pictures.BreastScored);
        Play(Effects.Slice);
        racket.Squash();
        Game.Celebration.Burst(breast.Place, 8);
    }

    /// <summary>Head over heels to the tub.</summary>
    async Task TakeOff(Thing jumper)
    {
        Spring();
        jumper.IsOnTop = true;
        await jumper.JumpTo(jumper.Parent!.ToLocal(bowl.ToScene(0, 330)), 200, 0.5f, turn: 360);
        jumper.Turn = 0;
    }

    /// <summary>Higher every time.</summary>
    void Spring()
    {
        Play(Effects.Boing, speed: 0.8f + 0.1f * ++jumps);
        racket.Squash(0.15f);
    }

    async Task Dip(Breast breast, Marshmallow marshmallow)
    {
        await TakeOff(breast);
        await breast.DipInto(bowl, Pictures.BreastMarinated, Interface.OilDrop, seconds: 0.7f);
        breast.PutOn(bowl.Inside);
        (breast.Order, breast.IsOnTop) = (bowl.Inside.Children.Count, false);
        breast.TurnTo(15 * SideOf(breast));
        await breast.MoveTo(bowl.Middle + new Vector2(75 * SideOf(breast), 20), 0.3f, ease: Ease.In);
        Play(Effects.ButterPlop);
        marshmallow.Roast();
    }

    /// <summary>Lukewarm.</summary>
    async Task Try(Marshmallow marshmallow)
    {
        await After(0.5f);
        await marshmallow.GoTo(Game.Guest);
        Alongside(Game.Guest.Left.DrawBack());
        Game.Guest.ShakeHead();
    }

    int SideOf(Breast breast) => breast == Game.Breasts[0] ? -1 : 1;
}
