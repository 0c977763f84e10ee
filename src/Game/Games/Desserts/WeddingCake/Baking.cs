namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Three spoonfuls of batter go into the tin, and the tin into the oven. Bells ring for it until it comes out.</summary>
sealed class Baking : Panel<WeddingCakeGame>
{
    const int Spoonfuls = 3;
    static readonly Ware tin = new(Vessels.CakeTinBack, Vessels.CakeTinFront) { Surface = (0, 0.06f, 0.86f) };
    readonly Vessel Bowl, Tin;
    readonly Content Batter, Cake;
    readonly Spoon Spoon;
    readonly Oven Oven;
    readonly Belfry Bells;

    public Baking(WeddingCakeGame game) : base(game)
    {
        Bowl = new(this, WeddingCakeGame.Coach, -480, -250, 520);
        Bowl.Holds(Vessels.BowlFillBatter).Stand();
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonBatter, -70, -345, 110) { From = Bowl, Liquid = Liquid.Thick(Palette.Cream) };
        Tin = new(this, tin, 350, -290, 520);
        Batter = Tin.Holds(Vessels.CakeTinFillBatter);
        Cake = Tin.Holds(Vessels.CakeTinFillCake);
        Oven = new(this, 370, -72) { Colour = Palette.White, Meanwhile = Rise };
        Bells = new(this, 370, apart: 300);
        ComeLater(Bowl, Spoon, Tin, Oven);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -160);
        await Enter(Bowl, Spoon, Tin);
        for (var spoonful = 1; spoonful <= Spoonfuls; spoonful++)
        {
            await Spoon.EmptiedOn([Tin], _ => Batter.Rise(0.6f, to: spoonful / (float)Spoonfuls));
            Cheer(Tin);
        }
        Leave(Spoon, Bowl);
        await Tin.SlideTo(x: -480);
        Stand(pipkin: -530, guest: -180);
        await Oven.Enter();
        await Oven.Bakes(Tin, ByHand.Opened | ByHand.Shut | ByHand.TurnedOn | ByHand.OpenedAgain);
        Game.Strew(Tin);
        await Next();
    }

    Task Rise()
    {
        Alongside(Game.Witness.Cry());
        Alongside(Bells.Peal(Machine.Seconds));
        return Cake.Rise(Machine.Seconds);
    }
}
