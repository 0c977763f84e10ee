namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The dough is rolled out, tossed up, and comes down on two pointed ears.</summary>
sealed class Rolling : Panel
{
    readonly PizzaGame Pizza;
    readonly Food Base;
    readonly Item Board, Ball;
    readonly Vessel Bowl, SauceBowl;
    readonly Tool Pin;
    readonly Spoon Spoon;

    public Rolling(PizzaGame game) : base(game)
    {
        (Pizza, Base, IsFollowedByBreak) = (game, game.Pie.Base, false);
        Board = new(this, Vessels.CuttingBoard, 0, -265, 900);
        Bowl = new(this, PizzaGame.Tub, -700, -270, 400);
        Ball = new(Bowl.Inside, Mains.DoughBall, 0, 60, 380);
        Pin = new(this, Craft.Rolling with { Distance = 1000 }, 640, -380);
        SauceBowl = new(this, Ware.SmallBowlWhite, 690, -300, 400);
        SauceBowl.Holds(Palette.Red).Stand();
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 620, -125, 130, order: 7) { From = SauceBowl };
        Wait(Pin, SauceBowl, Spoon, Base);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -420));
        Alongside(Pizza.Lean(x: 260));
        await Ball.DroppedOn(Board).Saying(Voices.Dough);
        await Flop();
        Alongside(Bowl.Leave());
        await Pin.Enter();
        await Pin.WorkOn(Base);
        Cheer(Base);
        Alongside(Pin.Leave());
        await Toss();
        await Spoon.EmptiedOn([Dish], _ => Spoon.Spread(Pizza.Pie.Sauce), Voices.SpreadIt);
        Cheer(Dish);
        await Leave(Spoon, SauceBowl);
    }

    async Task Flop()
    {
        await Ball.JumpOnto(Board, 0, 60, height: 160);
        Base.PutOn(Board, 0, 12);
        Base.IsVisible = true;
        Ball.Remove();
        Game.Play(Effects.FlourPuff);
        await Base.Squash(0.3f);
    }

    /// <summary>Up it goes, round and round. The fox has to give it back.</summary>
    async Task Toss()
    {
        var flat = Base.Scale;
        Base.PutOn(this);
        Base.IsOnTop = true;
        Game.Play(Effects.WhooshIn);
        Alongside(Board.Leave());
        Alongside(Base.TurnTo(720, 1.4f, ease: Ease.Linear));
        await Base.MoveTo(120, 900, 0.7f);
        Alongside(Fetch(0, -270));
        await After(0.4f);
        Alongside(Enter(SauceBowl, Spoon));
        Alongside(Base.ScaleTo(flat * new Vector2(0.62f, 0.55f), 0.3f));
        await Base.MoveTo(Game.Guest.ToScene(0, 0.6f * Game.Guest.Extent.Y), 0.35f, ease: Ease.In);
        Game.Play(Effects.ButterPlop);
        Game.Guest.ShakeHead();
        await Base.Squash(0.4f, 0.6f);
        await Base.JumpOnto(Pizza.Pie, 0, 0);
        Cheer(Dish);
    }
}
