namespace Pipkin.Games.Desserts.Cake;

/// <summary>Two spoonfuls of flour, milk, butter and salt; an egg, and two drops of vanilla.</summary>
sealed class Stirring(CakeGame game) : MixingTable(game, Ware.BowlYellow, Batter,
    flour, Ingredient.LittleMilk, Ingredient.Butter, Ingredient.Salt, Ingredient.Egg, vanilla)
{
    static readonly Ingredient flour = Ingredient.Flour with { Emptied = null, Flow = new Spooned(Vessels.TableSpoonFlour, Pantry.FlourGrains) };
    static readonly Ingredient vanilla = Ingredient.Vanilla with { Heap = (Pantry.OilPuddle, 0.3f), Flow = new Dripping() };

    protected override MixingTool Only => MixingTool.HandMixer;
}
