namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>What a jelly is made of, and the colour that it gives it.</summary>
sealed record Flavour(Picture Fruit, Palette Colour, Sound Name)
{
    /// <summary>As the stored values count them.</summary>
    public static readonly Flavour[] All =
    [
        new(Pictures.CottonCandy, Palette.Pink, Voices.Candy), new(Sweets.Mango, Palette.Honey, Voices.Mango),
        new(Sweets.Orange, Palette.Orange, Voices.Orange), new(Sweets.CandyGumdropPurple, Palette.Plum, Voices.Candy),
    ];
    static readonly Collage emptied = new("empty bowl", Vessels.SmallBowlTealBack, Vessels.SmallBowlTealFront);

    /// <summary>Three of them in a bowl.</summary>
    public Ingredient Bowl { get; } = new(Heaped(Fruit), 290, Name, new Pieces(Fruit)) { Heap = (Fruit, 0.5f), Emptied = emptied };

    static Collage Heaped(Picture fruit)
    {
        var bowl = Vessels.SmallBowlTealBack.Size;
        var width = 0.32f * bowl.X;
        return new($"bowl of {fruit.Name}", bowl, (Vessels.SmallBowlTealBack, 0, 0, bowl.X),
            (fruit, 0, 0.24f * bowl.X, width), (fruit, -0.19f * bowl.X, 0.14f * bowl.X, width), (fruit, 0.19f * bowl.X, 0.14f * bowl.X, width),
            (Vessels.SmallBowlTealFront, 0, 0, bowl.X));
    }
}
