namespace Pipkin.Games.Meals.Sushi;

/// <summary>A vegetable: whole, cut, in its bowl, and in a row on the rice.</summary>
sealed record Filling(Sound Name, Picture Whole, float Width, Picture[] Cuts, Ware Ware, Picture Slice)
{
    public static readonly Filling[] All =
    [
        new(Voices.Onion, Vegetables.Onion, 230, [Vegetables.OnionCut1, Vegetables.OnionCut2, Vegetables.OnionChopped], Ware.SmallBowlWhite, Vegetables.OnionSlice),
        new(Voices.Chili, Vegetables.ChiliRed, 330, [Vegetables.ChiliRedCut1, Vegetables.ChiliRedCut2, Pictures.ChiliRedSlices, Vegetables.ChiliRedChopped],
            Ware.SmallBowlYellow, Vegetables.ChiliRedSlice),
        new(Voices.Carrot, Vegetables.Carrot, 340, [Vegetables.CarrotCut1, Vegetables.CarrotCut2, Pictures.CarrotSlices, Vegetables.CarrotChopped],
            Ware.SmallBowlTeal, Vegetables.CarrotSlice),
        new(Voices.Cucumber, Vegetables.Cucumber, 340, [Vegetables.CucumberCut1, Vegetables.CucumberCut2, Pictures.CucumberSlices, Vegetables.CucumberChopped],
            Ware.SmallBowlCoral, Vegetables.CucumberSlice),
    ];

    /// <summary>The last look of it: a heap.</summary>
    public Picture Chopped => Cuts[^1];

    /// <summary>Slice beside slice.</summary>
    public Picture Row => new Collage($"row of {Slice.Name}", new(520, 74), [.. Enumerable.Range(0, 9).Select(i => (Slice, -216f + 54 * i, i % 2 * 6f - 3, 66f))]);
}
