namespace Pipkin.Games.CoolTreats;

/// <summary>Some of a kind in a bowl.</summary>
static class FruitBowl
{
    public static Ingredient Of(Picture fruit, Sound name) =>
        Ingredient.InBowl(fruit.Heaped(), name, ware: Ware.SmallBowlTeal) with { Flow = new Pieces(fruit), Heap = (Few(fruit), 0.62f) };

    /// <summary>As many as there is room for at the bottom of a blender.</summary>
    static Collage Few(Picture fruit) => new($"a few of {fruit.Name}", new(300, 320), (fruit, 0, 84, 150), (fruit, -74, -14, 150), (fruit, 74, -14, 150));
}
