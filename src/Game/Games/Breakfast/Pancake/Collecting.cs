namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Seven ingredients go into the bowl, and are mixed to batter.</summary>
sealed class Collecting : Panel
{
    readonly Vessel Bowl, EggBowl;
    readonly Portion Sugar, Milk, Salt, Egg1, Egg2, Oil, Flour;
    readonly Mixing Mixing;

    public Collecting(PancakeGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlTeal, 0, -200, 600);
        Salt = new(this, Ingredient.Salt, Bowl, -810, -260);
        EggBowl = new(this, Ware.SmallBowlCoral, -540, -330, 330);
        Egg1 = new(EggBowl.Inside, Ingredient.Egg, Bowl, -55, 70) { Turn = 12 };
        Egg2 = new(EggBowl.Inside, Ingredient.Egg, Bowl, 55, 64) { Turn = -14 };
        Sugar = new(this, Ingredient.Sugar, Bowl, 510, -110);
        Milk = new(this, Ingredient.Milk, Bowl, 730, -300);
        Oil = new(this, Ingredient.Oil, Bowl, 670, -220);
        Flour = new(this, Ingredient.Flour, Bowl, -630, -220);
        Mixing = new(this, MixingTool.HandMixer, Bowl, 588, -200, Bowl.Holds(Vessels.BowlFillHalfMixed), Bowl.Holds(Vessels.BowlFillBatter)) { Splash = Pantry.FlourPuff };
        Wait(Bowl, Salt, EggBowl, Sugar, Milk, Oil, Flour);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -480));
        await Bowl.DropIn();
        await Portion.OneByOne(Sugar, Milk, Salt, Egg1, Egg2);
        Alongside(EggBowl.Leave());
        Cheer(Bowl);
        await Portion.OneByOne(Oil, Flour);
        Cheer(Bowl);
        Alongside(Game.Pipkin.SlideTo(x: 60));
        await Bowl.SlideTo(x: -355);
        await Mixing.Run();
        Alongside(Game.Pipkin.SlideTo(x: -440));
        await Bowl.SlideTo(x: 0);
        await Next();
    }
}
