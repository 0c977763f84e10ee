using Pipkin.Games.Breakfast.Pancake;
using Pipkin.Games.Puzzles.MemoryPairs;
using Pipkin.Games.Meals.Turkey;
using Pipkin.Games.Breakfast.Omelette;
namespace Pipkin.Games;

/// <summary>All games that can be played, in the order of the selection screen.</summary>
public static class Catalogue
{
    public static IReadOnlyList<Recipe> Games { get; } =
    [
        new("Pancake", "2-PencakeMaking", Kind.Breakfast, Tiles.Pancake, static app => new PancakeGame(app), Place: 1),
        new("Turkey", "Turkey", Kind.Meals, Tiles.Turkey, static app => new TurkeyGame(app)),
        new("Omelette", "Omelette", Kind.Breakfast, Tiles.Omelette, static app => new OmeletteGame(app)),
        new("Memory Pairs", "MemoryPairs", Kind.Puzzles, Tiles.Memory, static app => new MemoryPairsGame(app)),
    ];
}
