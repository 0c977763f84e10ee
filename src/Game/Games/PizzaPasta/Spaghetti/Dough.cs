namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Water, salt, flour and two eggs become dough.</summary>
sealed class Dough : Panel
{
    readonly Vessel Bowl, EggBowl;
    readonly Portion Water, Salt, Flour, Egg1, Egg2;
    readonly Mixing Mixing;

    public Dough(SpaghettiGame game) : base(game)
    {
        Bowl = new(this, Ware.BowlYellow, -300, -220, 600);
        Water = new(this, Ingredient.Water, Bowl, 400, -270);
        Salt = new(this, Ingredient.Salt, Bowl, 400, -290);
        Flour = new(this, Ingredient.Flour, Bowl, 400, -240);
        EggBowl = new(this, Ware.SmallBowlCoral, 400, -330, 330);
        Egg1 = new(EggBowl.Inside, Ingredient.Egg, Bowl, -55, 70) { Turn = 12 };
        Egg2 = new(EggBowl.Inside, Ingredient.Egg, Bowl, 55, 64) { Turn = -14 };
        Mixing = new(this, MixingTool.HandMixer, Bowl, 450, -220, Bowl.Holds(Vessels.BowlFillDoughLumps), Bowl.Holds(Vessels.BowlFillDough)) { Splash = Pantry.FlourPuff };
        Wait(Bowl, Water, Salt, Flour, EggBowl);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 190));
        Alongside(Game.Guest.Enter());
        await Bowl.DropIn();
        await Portion.OneByOne(Water, Salt, Flour, Egg1, Egg2);
        await EggBowl.Leave();
        Cheer(Bowl);
        await Mixing.Run();
        await Next();
    }
}
