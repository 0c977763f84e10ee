/*
 * Plays the step in which a ball of dough becomes a pizza base and is given its sauce. Flop swaps
 * the dropped ball for the crust, which rides on the disc. Steps then lets the child throw it once
 * for each of the crust's looks: ThrowUp takes it up, and Land or, the last time, OntoHisEars
 * brings it down. The disc carries position and flatness while the crust turns inside it, so these
 * methods must leave both ready for the next throw.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The dough is thrown up, and spins, and each time it is larger when it comes down: at last on two pointed ears.</summary>
sealed class Tossing : Panel<PizzaGame>
{
    const float Flat = 0.4f, Down = 0.35f;
    static readonly Vector2 home = new(0, -255);
    readonly Thing disc;                             // what lies on it is seen as flat as this is, however it spins
    readonly Food crust;
    readonly Image lump;                             // before it has ever been thrown
    readonly Item board, ball;
    readonly Vessel bowl, sauceBowl;
    readonly Spoon spoon;
    readonly Particles flour;

    public Tossing(PizzaGame game) : base(game)
    {
        (crust, IsFollowedByBreak) = (Game.Pie.Base, false);
        board = new(this, Vessels.CuttingBoard, 0, -265, 900) { IsLoose = false, Tint = new(0xFFD9A070) };          // dark, or no dough is seen on it
        bowl = new(this, PizzaGame.Tub, -700, -270, 400);
        ball = new(bowl.Inside, Mains.DoughBall, 0, 60, 380);
        disc = new(this, home.X, home.Y, order: 3);
        // Stretched by 1 / 0.4 = 2.5 against the disc's 0.4, so the lump keeps its full height
        // while the disc lies flat.
        lump = new(disc, Pictures.DoughMound, 0, 110, 640, order: 2) { Scale = new(1, 1 / Flat), IsVisible = false, LetsPressesThrough = true };
        flour = new(this, Sprays.Cloud(Pantry.FlourPuff), home.X, home.Y, order: 4);
        sauceBowl = new(this, Ware.SmallBowlWhite, 690, -300, 400);
        sauceBowl.Fill(Palette.Red).Stand();
        spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonSauce, 620, -125, 130, order: 7) { From = sauceBowl };
        ComeLater(sauceBowl, spoon, crust);
    }

    protected internal override View View => View.Closer;

    protected override async Task Steps()
    {
        Stand(pipkin: -590);
        Alongside(Game.Lean(x: 570));
        await ball.DroppedOn(board).Saying(Voices.Dough);
        await Flop();
        bowl.Leave();
        // With three looks, tosses 1 and 2 land on the board and toss 3 on the ears.
        for (var toss = 1; toss <= crust.Looks.Length; toss++)
        {
            await Any(OneOf([disc, board]).Pressed(), disc.PulledOut()).Saying(Voices.TurnIt).ShownAtOnce();       // a tap will do, or a swing of the hand
            await ThrowUp(toss);
            await (toss < crust.Looks.Length ? Land() : OntoHisEars());
        }
        await spoon.Spreads(Game.Pie.Sauce, Dish);
        Cheer(Dish);
        Leave(spoon, sauceBowl);
    }

    async Task Flop()
    {
        ball.ScaleTo(0.8f, 0.3f);
        await ball.JumpOnto(this, home.X, home.Y, height: 160);
        disc.Scale = new(1, Flat);
        crust.PutOn(disc, 0, 0);
        (crust.Scale, crust.IsVisible, crust.Spreads) = (Vector2.One, true, true);
        // The crust is already on the disc but unseen; the first throw fades it in as the lump
        // fades out.
        ball.Remove();
        (lump.IsVisible, crust.Opacity) = (true, 0);
        Play(Effects.FlourPuff);
        flour.Burst(10);
        lump.Squash(0.25f);
    }

    async Task ThrowUp(int toss)
    {
        // Toss 1 goes to 300 in 0.28 seconds, toss 2 to 600 in 0.41.
        float high = 300 * toss, up = 0.15f + 0.13f * toss;
        Play(Effects.WhooshIn, speed: 1.3f - 0.1f * toss);
        disc.IsOnTop = true;
        Game.Pipkin.Glance(new(0, high));
        Game.Guest.Glance(new(0, high));
        disc.ScaleTo(1, up);
        // The lump loses its stretch in the same time as the disc loses its flatness, so neither
        // ends up distorted.
        lump.ScaleTo(1, up);
        lump.FadeTo(0, up);
        crust.FadeTo(1, 0.1f);
        // Without this, toss 2 would start from the 360 degrees left by toss 1 and turn once, not
        // twice.
        crust.Turn = 0;
        // The spin lasts through the rise and the fall, so whatever brings the disc down has to
        // take Down seconds too.
        crust.TurnTo(360 * toss, up + Down, ease: Ease.Linear);
        await disc.MoveTo(home.X, high, up, ease: Ease.Out);
        crust.Part = toss / (float)crust.Looks.Length;
    }

    async Task Land()
    {
        disc.ScaleTo(new Vector2(1, Flat), Down);
        await disc.MoveTo(home, Down, ease: Ease.In);
        disc.IsOnTop = false;
        Play(Effects.FlourPuff);
        flour.Burst(10);
        crust.Squash(0.25f);
    }

    /// <summary>It comes down on his ears and slips over his eyes, and he has to give it back.</summary>
    async Task OntoHisEars()
    {
        board.Leave();
        Alongside(Fetch(0, -275, scale: 1.2f));
        Alongside(Enter(sauceBowl, spoon));
        disc.ScaleTo(0.6f * new Vector2(1, Flat), Down);
        // Awaited, so that the plop and the squash come when the dough meets the ears.
        await disc.MoveTo(Game.Guest.ToScene(0, 0.6f * Game.Guest.Extent.Y), Down, ease: Ease.In);
        crust.Turn = 0;
        Play(Effects.ButterPlop);
        Game.Pipkin.Cheer(2);
        crust.Squash(0.4f, 0.3f);
        await disc.MoveToPlace(Game.Guest.ToScene(0, 0.2f * Game.Guest.Extent.Y), 0.5f, ease: Ease.In);
        Game.Guest.ShakeHead();
        await crust.Squash(0.2f, 0.3f);
        // The crust has to be on the pie before this returns, as Steps goes on to the sauce.
        await crust.JumpOnto(Game.Pie, 0, 0);
        Cheer(Dish);
    }
}
