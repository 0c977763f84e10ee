/*
 * Turns a ball of dough into a rolled base, throws it onto the fox's ears and has it spread with
 * sauce. Steps sets the order, and Flop swaps the ball for Base, which the pin then works on. Base
 * lies on Disc, so Disc carries the movement and the flattened view while Base spins in it, until
 * OntoHisEars moves Base over to the pie.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The dough is rolled out, thrown up, spins, and comes down on two pointed ears.</summary>
sealed class Rolling : Panel<PizzaGame>
{
    const float Flat = 0.4f;
    static readonly Vector2 home = new(0, -255);
    readonly Thing Disc;                             // what lies on it is seen as flat as this is, however it spins
    readonly Food Base;
    readonly Item Board, Ball;
    readonly Vessel Bowl, SauceBowl;
    readonly Tool Pin;
    readonly Spoon Spoon;
    readonly Particles Flour;

    public Rolling(PizzaGame game) : base(game)
    {
        (Base, IsFollowedByBreak) = (Game.Pie.Base, false);
        Board = new(this, Vessels.CuttingBoard, 0, -265, 900) { IsLoose = false };
        Bowl = new(this, PizzaGame.Tub, -700, -270, 400);
        Ball = new(Bowl.Inside, Mains.DoughBall, 0, 60, 380);
        Disc = new(this, home.X, home.Y, order: 3);
        Pin = new(this, Craft.Rolling with { Distance = 1000 }, 650, -390);
        Flour = new(this, Sprays.Cloud(Pantry.FlourPuff), home.X, home.Y, order: 4);
        SauceBowl = new(this, Ware.SmallBowlWhite, 690, -300, 400);
        SauceBowl.Holds(Palette.Red).Stand();
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 620, -125, 130, order: 7) { From = SauceBowl };
        ComeLater(SauceBowl, Spoon, Base);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -590);
        Alongside(Game.Lean(x: 570));
        await Ball.DroppedOn(Board).Saying(Voices.Dough);
        await Flop();
        Bowl.Leave();
        await Pin.WorkOn(Base);
        Pin.Leave();
        await Any(OneOf([Disc, Board]).Pressed(), Disc.PulledOut()).Saying(Voices.TurnIt).ShownAtOnce();       // a tap will do, or a swing of the hand
        await OntoHisEars();
        await Spoon.Spreads(Game.Pie.Sauce, Dish);
        Cheer(Dish);
        Leave(Spoon, SauceBowl);
    }

    async Task Flop()
    {
        Ball.ScaleTo(0.8f, 0.3f);
        // The ball lands before Base appears in the same spot, and is removed only then, so the
        // dough is never missing.
        await Ball.JumpOnto(this, home.X, home.Y, height: 160);
        Disc.Scale = new(1, Flat);
        Base.PutOn(Disc, 0, 0);
        (Base.Scale, Base.IsVisible, Base.Spreads) = (Vector2.One, true, true);
        Ball.Remove();
        Game.Play(Effects.FlourPuff);
        Flour.Burst(10);
        Base.Squash(0.25f);
    }

    /// <summary>Up it goes, round and round, comes down on his ears and slips over his eyes, and he has to give it back.</summary>
    async Task OntoHisEars()
    {
        const float high = 900, up = 0.55f, down = 0.35f;
        Game.Play(Effects.WhooshIn);
        Disc.IsOnTop = true;
        Game.Pipkin.Glance(new(0, high));
        Game.Guest.Glance(new(0, high));
        // Loses its flattening on the way up, so the dough is seen as a full circle at the top.
        Disc.ScaleTo(1, up);
        // Two whole turns over 0.9 seconds, rise and fall together, at an even speed. They end
        // where they began, so setting Turn to 0 after landing shows no jerk.
        Base.TurnTo(720, up + down, ease: Ease.Linear);
        await Disc.MoveTo(home.X, high, up, ease: Ease.Out);
        // The board goes while the dough is in the air, and the dish and the sauce come in without
        // being waited for.
        Board.Leave();
        Alongside(Fetch(0, -270));
        Alongside(Enter(SauceBowl, Spoon));
        Disc.ScaleTo(0.6f * new Vector2(1, Flat), down);
        await Disc.MoveTo(Game.Guest.ToScene(0, 0.6f * Game.Guest.Extent.Y), down, ease: Ease.In);
        Base.Turn = 0;
        Game.Play(Effects.ButterPlop);
        Game.Pipkin.Cheer(2);
        Base.Squash(0.4f, 0.3f);
        await Disc.MoveToPlace(Game.Guest.ToScene(0, 0.2f * Game.Guest.Extent.Y), 0.5f, ease: Ease.In);
        Game.Guest.ShakeHead();
        await Base.Squash(0.2f, 0.3f);
        // Base has to be on the pie before Steps lets the spoon spread the sauce.
        await Base.JumpOnto(Game.Pie, 0, 0);
        Cheer(Dish);
    }
}
