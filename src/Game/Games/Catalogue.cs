namespace Pipkin.Games;

/// <summary>All games that can be played, a line each.</summary>
public static class Catalogue
{
    public static IReadOnlyList<Recipe> Games { get; } =
    [
        new("Pancake", "2-PencakeMaking", Kind.Breakfast, Tiles.Pancake, static app => new Breakfast.Pancake.PancakeGame(app), Place: 1),
        new("Turkey", "Turkey", Kind.Meals, Tiles.Turkey, static app => new Meals.Turkey.TurkeyGame(app)),
        new("Waffles", "Waffles", Kind.Snacks, Tiles.Waffles, static app => new Snacks.Waffles.WafflesGame(app)),
        new("Christmas Ham", "ChristmasHam", Kind.Meals, Tiles.ChristmasHam, static app => new Meals.ChristmasHam.ChristmasHamGame(app)),
        new("Omelette", "Omelette", Kind.Breakfast, Tiles.Omelette, static app => new Breakfast.Omelette.OmeletteGame(app)),
        new("Breakfast", "Breakfast", Kind.Breakfast, Tiles.Breakfast, static app => new Breakfast.FunnyBreakfast.BreakfastGame(app)),
        new("Memory Pairs", "MemoryPairs", Kind.Puzzles, Tiles.Memory, static app => new Puzzles.MemoryPairs.MemoryPairsGame(app)),
    ];
}
