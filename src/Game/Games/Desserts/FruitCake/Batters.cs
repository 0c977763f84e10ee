namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Flour is sifted, and milk, eggs, butter and chocolate follow: the lower layer will be a dark one.</summary>
sealed class FirstBatter : MixingTable
{
    static readonly Ware sieve = new(Pictures.SieveBack, Pictures.SieveFront) { Surface = (-0.16f, 0.046f, 0.52f) };
    readonly Item Flour;
    readonly Spoon Spoon;
    readonly Vessel Sieve;
    readonly Content Caught, Sifted;

    public FirstBatter(FruitCakeGame game) : base(game, Ware.BowlRed,
        [Vessels.BowlFillHalfMixed.Recoloured(Palette.Cream, Palette.Chocolate), Vessels.BowlFillBatter.Recoloured(Palette.Cream, Palette.Chocolate)],
        Ingredient.LittleMilk, Ingredient.Egg, Ingredient.Egg, Ingredient.Butter, Ingredient.BakingPowder, Ingredient.ChocolatePieces)
    {
        Flour = new(this, Pantry.FlourBagOpen, 500, -200, 280);
        Spoon = new(this, Vessels.TableSpoon, Vessels.TableSpoonFlour, 745, -360, 110) { From = Flour, Sound = Effects.Sprinkle, Powder = new(Pantry.FlourGrains) };
        Sieve = new(Bowl, sieve, 85, 250, 530, order: 4);
        Caught = Sieve.Holds(Pictures.SieveFillFlour);
        Sifted = Bowl.Holds(Ingredient.Flour);
        Wait(Flour, Spoon, Sieve);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -640));
        Alongside(Game.Guest.Enter());
        await Enter(Bowl, Flour);
        Alongside(Sieve.PopUp());
        await Spoon.PopUp();
        await Spoon.EmptiedOn([Sieve], _ => Caught.Rise(0.3f), Voices.Flour);
        Alongside(Leave(Spoon, Flour));
        await Sift();
        await base.Steps();
    }

    /// <summary>Shaken, it lets fine snow fall into the bowl.</summary>
    async Task Sift()
    {
        const float seconds = 1.3f;
        var snow = new Particles(Bowl.Inside, Sprays.Falling(Pantry.FlourGrains) with { Area = new(110, 6) }, 0, 190, order: 60) { Flows = true };
        Game.Play(Effects.ShakeSalt);
        Alongside(Caught.FadeTo(0, seconds, ease: Ease.In));
        Alongside(Sifted.Rise(seconds));
        await Sieve.Shake(22, seconds);
        snow.Remove();
        Cheer(Bowl);
        await Sieve.ScaleTo(0, 0.2f);
    }
}

/// <summary>Cream and one more egg: the upper layer is light.</summary>
sealed class SecondBatter(FruitCakeGame game) : MixingTable(game, Ware.BowlTeal, Batter, Ingredient.Cream, Ingredient.Egg, Ingredient.BakingPowder);
