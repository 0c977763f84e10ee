namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The porter gets her wages. At the first slice she gives the suitcase back.</summary>
sealed class Eating : Panel
{
    readonly ApplePieGame game;
    readonly Item NextDoor;
    readonly Worm Worm;

    public Eating(ApplePieGame game) : base(game)
    {
        this.game = game;
        NextDoor = new(this, Worm.NextDoor, 680, -210, 320);
        Worm = new(NextDoor, 10, -50);
        ComeLater(NextDoor);
    }

    protected override async Task Steps()
    {
        var rabbit = Game.Guest;
        Stand(pipkin: -560);
        Alongside(rabbit.SlideTo(x: 120));
        Serve(-60, -300);
        var pieces = Quarter.Of(this, Dish, game.Pie.Round, Pie.Wide, filling: Palette.Honey, thick: 34);
        await NextDoor.Enter();
        Alongside(Worm.LookOut());
        await rabbit.Tastes(pieces, async () =>
        {
            await HandOver();
            await Next();
        });
    }

    async Task HandOver()
    {
        var suitcase = game.Suitcase;
        suitcase.PutOn(NextDoor);
        suitcase.Order = 4;
        Game.Play(Effects.WhooshIn);
        await suitcase.JumpTo(new(10, 40), 220, 0.6f);
        await Worm.GoIn();
        await suitcase.ScaleTo(0, 0.3f, ease: Ease.In);
        Game.Play(Effects.Gulp);
        await NextDoor.Squash(0.2f);
        await Worm.LookOut();
    }
}
