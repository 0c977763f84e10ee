namespace Pipkin.Games;

/// <summary>All games that can be played, a line each.</summary>
public static class Catalogue
{
    public static IReadOnlyList<Recipe> Games { get; } =
    [
        new("Pancake", "2-PencakeMaking", Kind.Breakfast, Tiles.Pancake, static app => new Breakfast.Pancake.PancakeGame(app), Place: 1),
        new("Cupcake", "3-CupcakeMaking", Kind.Desserts, Tiles.Cupcake, static app => new Desserts.Cupcake.CupcakeGame(app), Place: 3),
        new("Turkey", "Turkey", Kind.Meals, Tiles.Turkey, static app => new Meals.Turkey.TurkeyGame(app)),
        new("Waffles", "Waffles", Kind.Snacks, Tiles.Waffles, static app => new Snacks.Waffles.WafflesGame(app)),
        new("Christmas Ham", "ChristmasHam", Kind.Meals, Tiles.ChristmasHam, static app => new Meals.ChristmasHam.ChristmasHamGame(app)),
        new("Paella", "Paella", Kind.Meals, Tiles.Paella, static app => new Meals.Paella.PaellaGame(app)),
        new("Bonbons", "BonBon", Kind.Desserts, Tiles.Bonbons, static app => new Desserts.Bonbons.BonbonsGame(app)),
        new("Omelette", "Omelette", Kind.Breakfast, Tiles.Omelette, static app => new Breakfast.Omelette.OmeletteGame(app)),
        new("Memory Pairs", "MemoryPairs", Kind.Puzzles, Tiles.Memory, static app => new Puzzles.MemoryPairs.MemoryPairsGame(app)),
        new("Fries", "FrenchFries", Kind.Snacks, Tiles.Fries, static app => new Snacks.Fries.FriesGame(app), Place: 5),
        new("Tacos", "Tacos", Kind.Snacks, Tiles.Tacos, static app => new Snacks.Tacos.TacosGame(app)),
        new("Fish Sticks", "FishSticks", Kind.Snacks, Tiles.FishSticks, static app => new Snacks.FishSticks.FishSticksGame(app)),
        new("Macaroni", "Macaroni", Kind.PizzaPasta, Tiles.Macaroni, static app => new PizzaPasta.Macaroni.MacaroniGame(app), Place: 8),
    ];
}
