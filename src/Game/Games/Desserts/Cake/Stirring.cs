namespace Pipkin.Games.Desserts.Cake;

/// <summary>Flour, milk, butter and salt; an egg, and two drops of vanilla.</summary>
sealed class Stirring(CakeGame game) : MixingTable(game, Ware.BowlYellow, Batter,
    Ingredient.Flour, Ingredient.LittleMilk, Ingredient.Butter, Ingredient.Salt, Ingredient.Egg, Ingredient.Vanilla)
{
    protected override MixingTool Only => MixingTool.HandMixer;
}
