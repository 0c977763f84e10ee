namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A big teacup on a table that turns: all that goes into it comes riding round it, to a music box.</summary>
abstract class Batter : Panel
{
    protected const float Left = -500, Near = 385, Far = 585;
    readonly Content[] looks;

    protected Batter(FruitCakeGame game, Ware cup, Palette colour) : base(game)
    {
        Roundabout = new(this, 0, -248);
        Cup = new(this, cup, 0, -170, 480, order: 2);
        Teacup.AddHandle(Cup);
        looks = [.. new[] { Vessels.BowlFillHalfMixed, Vessels.BowlFillBatter }.Select(look => Cup.Holds(look.Recoloured(Palette.Cream, colour)))];
    }

    protected Roundabout Roundabout { get; }
    protected Vessel Cup { get; }

    protected Portion Stand(Ingredient kind, float x, float foot, float width)
    {
        var portion = Portion.Standing(this, kind, Cup, x, foot, width, order: 3);
        portion.IsVisible = false;
        return portion;
    }

    protected async Task Mix(params Portion[][] rounds)
    {
        await Portion.InRounds(rounds);
        await new MixerGrid(this, Game) { Filling = _ => Roundabout.Push() }.Mix(Cup, Pantry.MilkSplash, looks);
        Cheer(Cup);
        await Next();
    }
}

/// <summary>Flour is sifted, and milk, eggs, butter, baking powder and chocolate follow: the lower layer will be a dark one.</summary>
sealed class FirstBatter : Batter
{
    static readonly Ware sieve = new(Pictures.SieveBack, Pictures.SieveFront) { Surface = (-0.16f, 0.046f, 0.52f) };
    readonly Item Flour;
    readonly Spoon Spoon;
    readonly Vessel Sieve;
    readonly Content Caught, Sifted;
    readonly Portion Milk, Egg1, Egg2, Butter, BakingPowder, Chocolate;

    public FirstBatter(FruitCakeGame game) : base(game, Teacup.Pink, Palette.Chocolate)
    {
        Flour = new(this, Pantry.FlourBagOpen, -460, -215, 230, order: 3);
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, -700, -330, 100) { From = Flour, Sound = Effects.Sprinkle, Powder = new(Pantry.FlourGrains) };
        Sieve = new(this, sieve, 70, 42, 440, order: 4);
        Caught = Sieve.Holds(Pictures.SieveFillFlour);
        Sifted = Cup.Holds(Ingredient.Flour);
        Milk = Stand(Ingredient.LittleMilk, Left, -380, 165);
        Egg1 = Stand(Ingredient.Egg, Near, -405, 100);
        Egg2 = Stand(Ingredient.Egg, Far, -340, 96);
        Butter = Stand(Ingredient.Butter, Left, -370, 250);
        BakingPowder = Stand(Ingredient.BakingPowder, Near, -405, 150);
        Chocolate = Stand(Ingredient.ChocolatePieces, Far, -345, 215);
        Wait(Flour, Spoon, Sieve);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.Enter());
        await Flour.Enter();
        Alongside(Sieve.PopUp());
        await Spoon.PopUp();
        await Spoon.EmptiedOn([Sieve], _ => Caught.Rise(0.3f), Voices.Flour);
        Alongside(Leave(Spoon, Flour));
        await Sift();
        await Mix([Milk, Egg1, Egg2], [Butter, BakingPowder, Chocolate]);
    }

    /// <summary>The child shakes it, and fine snow falls into the cup.</summary>
    async Task Sift()
    {
        var snow = new Particles(Sieve, Sprays.Falling(Pantry.FlourGrains) with { Area = new(90, 6) }, -70, -50, order: -2);
        await Sieve.RubbedOn(Cup, 1100, filling: Snow, doing: isShaken => snow.Flows = isShaken).Saying(Voices.ShakeIt);
        snow.Flows = false;
        Cheer(Cup);
        await Sieve.Leave();

        void Snow(float part)
        {
            Caught.Opacity = 1 - part;
            Sifted.Stand(part);
            Roundabout.Push();
        }
    }
}

/// <summary>Cream and one more egg: the upper layer is light.</summary>
sealed class SecondBatter : Batter
{
    readonly Portion Cream, Egg, BakingPowder;

    public SecondBatter(FruitCakeGame game) : base(game, Teacup.Teal, Palette.Cream)
    {
        Cream = Stand(Ingredient.Cream, Left, -380, 175);
        Egg = Stand(Ingredient.Egg, Near, -405, 100);
        BakingPowder = Stand(Ingredient.BakingPowder, Far, -340, 150);
    }

    protected override Task Steps() => Mix([Cream, Egg, BakingPowder]);
}
