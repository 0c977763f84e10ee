namespace Pipkin.Games.CoolTreats;

/// <summary>Some of a kind in a bowl.</summary>
static class FruitBowl
{
    public static Ingredient Of(Picture fruit, Sound name) =>
        Ingredient.InBowl(fruit.Heaped(), name, ware: Ware.SmallBowlTeal) with { Flow = new Pieces(fruit), Heap = (fruit, 0.5f) };
}
