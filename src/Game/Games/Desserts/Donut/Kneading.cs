/*
 * Gathers seven ingredients in one bowl, has them mixed, and ends with a game of ball. The
 * constructor sets out the bowl, the ingredients and the mixer, which Steps then brings into play
 * in that order. PlayBall swaps the dough in the bowl for a flying image of it and puts it back at
 * the end.
 */
namespace Pipkin.Games.Desserts.Donut;

/// <summary>Half a beach ball is the bowl, and the cat heads into it whatever the child throws. What she makes of it is a real ball at last.</summary>
sealed class Kneading : Panel
{
    const float Foot = -415;
    static readonly Ware halfBall = Ware.BowlTeal with { Back = Pictures.BallBack, Front = Pictures.BallFront };
    static readonly Ingredient sugar = Ingredient.Sugar with
    {
        Packet = Pantry.SugarBowl,
        Emptied = null,
        Flow = new Spooned(Vessels.TableSpoonSugar, Pantry.SugarGrains),
    };
    readonly Vessel Bowl;
    readonly Portion Flour, Sugar, Salt, Milk, Butter, Egg1, Egg2;
    readonly Content Lumps, Dough;
    readonly Mixing Mixing;

    public Kneading(DonutGame game) : base(game)
    {
        Bowl = new(this, halfBall, 440, -215, 560, order: 2);
        Flour = Throw(Ingredient.Flour, -330, 220);
        Sugar = Stand(sugar, -590, 210);
        Salt = Throw(Ingredient.Salt, -310, 135);
        Milk = Throw(Ingredient.LittleMilk, -490, 155);
        Butter = Throw(Ingredient.Butter, -720, 250);
        Egg1 = Throw(Ingredient.Egg, -330, 115);
        Egg2 = Throw(Ingredient.Egg, -520, 115);
        (Lumps, Dough) = (Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough));
        Mixing = new(this, MixingTool.HandMixer, Bowl, -330, -200, Lumps, Dough);
        Wait(Bowl, Flour, Sugar, Salt, Milk, Butter, Egg1, Egg2);
    }

    /// <summary>
    /// Wraps the ingredient's own flow in one that takes in the guest. The copy made by with leaves
    /// the shared Ingredient as it was. Sugar is spooned, so it goes straight to Stand.
    /// </summary>
    Portion Throw(Ingredient kind, float x, float width) => Stand(kind with { Flow = new Headed(Game.Guest, kind.Flow) }, x, width);

    Portion Stand(Ingredient kind, float x, float width) => Portion.Standing(this, kind, Bowl, x, Foot, width);

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Game.Guest.Position = Game.Guest.Position with { X = -70 };
        Alongside(Game.Guest.Enter());
        await Bowl.Enter();
        await Portion.InRounds([Flour, Sugar], [Salt, Milk, Butter], [Egg1, Egg2]);
        await Mixing.Run();
        Cheer(Bowl);
        // Not awaited, so Next is already waiting while the ball still bounces.
        Alongside(PlayBall());
        await Next();
    }

    /// <summary>Round it is, and it bounces.</summary>
    async Task PlayBall()
    {
        const float size = 310;
        // In scene coordinates, since the ball belongs to the panel and not to the bowl. It starts
        // from home and comes back there.
        var (cat, home) = (Game.Guest, Bowl.ToScene(Bowl.Middle));
        var ball = new Image(this, Mains.DoughBall, home.X, home.Y, size, order: 5) { LetsPressesThrough = true };
        // The ball takes the place of the dough, so nothing may show in the bowl until it is back.
        Dough.Opacity = Lumps.Opacity = 0;
        var head = cat.ToScene(0, 0.5f * cat.Extent.Y) + new Vector2(0, 0.9f * ball.Extent.Y);
        // Halving gives two bounces, 130 and 65 high; 32.5 ends the loop.
        for (var height = 130f; height > 50; height /= 2)
        {
            await ball.JumpTo(head, height, 0.4f);
            Game.Play(Effects.Boing);
            Alongside(ball.Squash(0.2f));
            Alongside(cat.Squash(0.1f));
        }
        cat.Cheer(2);
        await ball.JumpTo(home, 140, 0.45f);
        Game.Play(Effects.ButterPlop);
        ball.Remove();
        Dough.Opacity = 1;
        await Bowl.Squash();
    }
}
