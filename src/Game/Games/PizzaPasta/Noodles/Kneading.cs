namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Flour, water and salt.</summary>
sealed class Kneading(NoodlesGame game) : MixingTable(game, Ware.BowlRed, Dough, Ingredient.Flour, Ingredient.LittleWater, Ingredient.Salt)
{
    protected override MixingTool Only => MixingTool.Spoon;
}
