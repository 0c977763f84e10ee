/*
 * Ties each vegetable to its bowl, so that Cutting and Rolling work from the same list. Row sets
 * nine slices 54 apart, from -216 to 216, turn about 3 below and above the middle.
 */
namespace Pipkin.Games.Meals.Sushi;

/// <summary>A vegetable with its bowl, and in a row on the rice.</summary>
sealed record Filling(Cuttable Vegetable, Ware Ware)
{
    /// <summary>
    /// Cutting pairs these by index with its four bowl places, and Zip would drop a fifth without a
    /// word.
    /// </summary>
    public static readonly Filling[] All =
    [
        new(Cuttable.Onion, Ware.SmallBowlWhite),
        new(new(Voices.Chili, 270, Vegetables.ChiliRed, Vegetables.ChiliRedSlice, Vegetables.ChiliRedCut1, Vegetables.ChiliRedCut2, Pictures.ChiliRedSlices), Ware.SmallBowlYellow),
        new(new(Voices.Carrot, 290, Vegetables.Carrot, Vegetables.CarrotSlice, Vegetables.CarrotCut1, Vegetables.CarrotCut2, Pictures.CarrotSlices), Ware.SmallBowlTeal),
        new(new(Voices.Cucumber, 290, Vegetables.Cucumber, Vegetables.CucumberSlice, Vegetables.CucumberCut1, Vegetables.CucumberCut2, Pictures.CucumberSlices),
            Ware.SmallBowlCoral),
    ];

    public Sound Name => Vegetable.Name;
    public Picture Slice => Vegetable.Slice;

    /// <summary>Slice beside slice.</summary>
    public Picture Row => new Collage($"row of {Slice.Name}", new(520, 74), [.. Enumerable.Range(0, 9).Select(i => (Slice, -216f + 54 * i, i % 2 * 6f - 3, 66f))]);
}
