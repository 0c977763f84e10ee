namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>No rolling pin: the dough is thrown up, spins, and comes down wider each time. The last time it comes down on two pointed ears.</summary>
sealed class Throwing : Panel
{
    const float Flat = 0.4f;
    static readonly Vector2 home = new(0, -255);
    readonly PizzaGame Pizza;
    readonly Thing Disc;                             // what lies on it is seen as flat as this is, however it spins
    readonly Food Base;
    readonly Item Board, Ball;
    readonly Vessel Bowl, SauceBowl;
    readonly Spoon Spoon;
    readonly Particles Flour;

    public Throwing(PizzaGame game) : base(game)
    {
        (Pizza, Base, IsFollowedByBreak) = (game, game.Pie.Base, false);
        Board = new(this, Vessels.CuttingBoard, 0, -265, 900) { IsLoose = false };
        Bowl = new(this, PizzaGame.Tub, -700, -270, 400);
        Ball = new(Bowl.Inside, Mains.DoughBall, 0, 60, 380);
        Disc = new(this, home.X, home.Y, order: 3);
        Flour = new(this, Sprays.Cloud(Pantry.FlourPuff), home.X, home.Y, order: 4);
        SauceBowl = new(this, Ware.SmallBowlWhite, 690, -300, 400);
        SauceBowl.Holds(Palette.Red).Stand();
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 620, -125, 130, order: 7) { From = SauceBowl };
        ComeLater(SauceBowl, Spoon, Base);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -590);
        Alongside(Pizza.Lean(x: 570));
        await Any(Ball.DroppedOn(Board), OneOf<Thing>([Bowl, Board]).Pressed().TakesBack(), Ball.PulledOut()).Saying(Voices.Dough);
        await Unfold();
        Alongside(Bowl.Leave());
        await Thrown().ShownAtOnce();
        await Rise(height: 420, Mains.DoughFlat3);
        await Fall(home);
        Land();
        await Thrown().Quietly();
        await OntoHisEars();
        await Spoon.Spreads(Pizza.Pie.Sauce, Dish);
        Cheer(Dish);
        await Leave(Spoon, SauceBowl);
    }

    /// <summary>A tap will do, or a swing of the hand that lets it go.</summary>
    Invitation<Thing> Thrown() => Any(OneOf([Disc, Board]).Pressed(), Disc.PulledOut()).Saying(Voices.TurnIt);

    /// <summary>Up goes a ball, and down comes a little pancake.</summary>
    async Task Unfold()
    {
        Game.Play(Effects.WhooshIn);
        Ball.PutOn(this);
        Ball.IsOnTop = true;
        Alongside(Ball.TurnTo(540, 0.45f, ease: Ease.Linear));
        await Ball.MoveTo(home.X, 330, 0.45f, ease: Ease.Out);
        (Disc.Position, Disc.IsOnTop) = (Ball.Position, true);
        Base.PutOn(Disc, 0, 0);
        (Base.Scale, Base.IsVisible, Base.Spreads) = (Vector2.One, true, true);
        Ball.Remove();
        await Fall(home);
        Land();
    }

    /// <summary>Round and round, and the wider the higher it is.</summary>
    async Task Rise(float height, Picture wider)
    {
        const float seconds = 0.55f;
        Game.Play(Effects.WhooshIn);
        Disc.IsOnTop = true;
        Game.Pipkin.Glance(new(0, height));
        Game.Guest.Glance(new(0, height));
        Alongside(Disc.ScaleTo(1, seconds));
        Alongside(Base.Become(wider, seconds));
        Alongside(Base.TurnTo(540, seconds, ease: Ease.Linear));
        await Disc.MoveTo(home.X, height, seconds, ease: Ease.Out);
    }

    async Task Fall(Vector2 place, float scale = 1)
    {
        const float seconds = 0.4f;
        Alongside(Disc.ScaleTo(new Vector2(scale, scale * Flat), seconds));
        Alongside(Base.TurnTo(720, seconds, ease: Ease.Linear));
        await Disc.MoveTo(place, seconds, ease: Ease.In);
        (Disc.IsOnTop, Base.Turn) = (false, 0);
    }

    void Land()
    {
        Game.Play(Effects.FlourPuff);
        Flour.Burst(10);
        Alongside(Base.Squash(0.25f));
    }

    /// <summary>It slips down over his eyes, and he has to give it back.</summary>
    async Task OntoHisEars()
    {
        await Rise(height: 900, Mains.PizzaBase);
        Alongside(Board.Leave());
        Alongside(Fetch(0, -270));
        Alongside(Enter(SauceBowl, Spoon));
        await After(0.3f);
        await Fall(Game.Guest.ToScene(0, 0.6f * Game.Guest.Extent.Y), scale: 0.6f);
        Disc.IsOnTop = true;
        Game.Play(Effects.ButterPlop);
        Game.Pipkin.Cheer(2);
        await Base.Squash(0.4f, 0.3f);
        await Disc.MoveToPlace(Game.Guest.ToScene(0, 0.2f * Game.Guest.Extent.Y), 0.5f, ease: Ease.In);
        Game.Guest.ShakeHead();
        await Base.Squash(0.2f, 0.4f);
        await Base.JumpOnto(Pizza.Pie, 0, 0);
        Cheer(Dish);
    }
}
