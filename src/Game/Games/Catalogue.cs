using Pipkin.Games.Kitchen.Pancake;
using Pipkin.Games.Puzzles.MemoryPairs;
using Pipkin.Games.Snacks.Turkey;
using Pipkin.Games.Staged.Omelette;
namespace Pipkin.Games;

/// <summary>A game with its tile and the way to make it.</summary>
public sealed record Recipe(string Name, string Scene, Picture Tile, Func<App, Game> Make, int? Place = null) : Entry(Name, Scene, Place)
{
    public Kind Kind { get; init; } = Kind.Meals;
}

/// <summary>All games that can be played, in the order of the selection screen.</summary>
public static class Catalogue
{
    public static IReadOnlyList<Recipe> Games { get; } =
    [
        new("Pancake", "2-PencakeMaking", Tiles.Pancake, static app => new PancakeGame(app), Place: 1) { Kind = Kind.Breakfast },
        new("Turkey", "Turkey", Tiles.Turkey, static app => new TurkeyGame(app)),
        new("Omelette", "Omelette", Tiles.Omelette, static app => new OmeletteGame(app)) { Kind = Kind.Breakfast },
        new("Memory Pairs", "MemoryPairs", Tiles.Memory, static app => new MemoryPairsGame(app)) { Kind = Kind.Puzzles },
    ];
}
