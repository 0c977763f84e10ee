namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>Flour, water and salt; butter and two eggs; and oil.</summary>
sealed class Kneading(ApplePieGame game) : MixingTable(game, Ware.BowlRed, Dough,
    Ingredient.Flour, Ingredient.LittleWater, Ingredient.Salt, Ingredient.Butter, egg, egg, Ingredient.Oil)
{
    static readonly Ingredient egg = Ingredient.Egg with { Flow = new TappedOpen() };

    protected override MixingTool Only => MixingTool.HandMixer;
}
