namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Flour, oil, salt and water.</summary>
sealed class Kneading(OvenPizzaGame game) : MixingTable(game, Ware.BowlYellow, Dough,
    Ingredient.Flour, Ingredient.Oil, Ingredient.Salt, Ingredient.LittleWater)
{
    protected override bool ForgetsMixer => false;
}
