namespace Pipkin.Games.Desserts.Donut;

/// <summary>Flour, two spoonfuls of sugar, salt and milk; butter and two eggs.</summary>
sealed class Kneading(DonutGame game) : MixingTable(game, Ware.BowlTeal, Dough,
    Ingredient.Flour, sugar, Ingredient.Salt, Ingredient.LittleMilk, Ingredient.Butter, Ingredient.Egg, Ingredient.Egg)
{
    static readonly Ingredient sugar = Ingredient.Sugar with
    {
        Packet = Pantry.SugarBowl,
        Emptied = null,
        Flow = new Spooned(Vessels.TableSpoonSugar, Pantry.SugarGrains),
    };

    protected override MixingTool Only => MixingTool.HandMixer;
}
