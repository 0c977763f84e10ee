namespace Pipkin.Games.CoolTreats;

/// <summary>Three of a kind in a bowl.</summary>
static class FruitBowl
{
    const float Part = 0.32f;                        // of the bowl's width
    static readonly Collage emptied = new("empty bowl", Vessels.SmallBowlTealBack, Vessels.SmallBowlTealFront);

    public static Ingredient Of(Picture fruit, Sound name) => new(Heaped(fruit), 290, name, new Pieces(fruit)) { Heap = (fruit, 0.5f), Emptied = emptied };

    static Collage Heaped(Picture fruit)
    {
        var bowl = Vessels.SmallBowlTealBack.Size;
        return new($"bowl of {fruit.Name}", bowl, (Vessels.SmallBowlTealBack, 0, 0, bowl.X),
            (fruit, 0, 0.24f * bowl.X, Part * bowl.X), (fruit, -0.19f * bowl.X, 0.14f * bowl.X, Part * bowl.X), (fruit, 0.19f * bowl.X, 0.14f * bowl.X, Part * bowl.X),
            (Vessels.SmallBowlTealFront, 0, 0, bowl.X));
    }
}
