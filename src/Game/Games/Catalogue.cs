/*
 * Holds the list of playable games as plain data, one Recipe to a game. A line gives a name, a
 * second string, a Kind, a tile picture and a delegate that builds the game for a given App.
 * Nothing is built while the list is made: a game comes into being when its delegate is called,
 * and a second call makes a second game rather than handing back the first. The list itself is
 * filled once, when the class is first used, and offers no way to add to it later, so a game gets
 * in by having a line here.
 */
namespace Pipkin.Games;

/// <summary>All games that can be played, a line each.</summary>
public static class Catalogue
{
    /// <summary>
    /// The second string isn't derived from the name and often differs from it: Patty Burger has
    /// BurgerScene, and Pancake has 2-PencakeMaking with that very spelling, so treat it as data
    /// and don't tidy it along with a name. Kind and the namespace of the game class go together,
    /// as in Kind.Snacks and Snacks.Fries. Place is set for five games, with no number twice, and
    /// the rest leave it to the default in Recipe. It doesn't follow the order of the lines: Pizza
    /// with 10 stands before Macaroni with 8. Being static, the delegates capture nothing.
    /// </summary>
    public static IReadOnlyList<Recipe> Games { get; } =
    [
        new("Pancake", "2-PencakeMaking", Kind.Breakfast, Tiles.Pancake, static app => new Breakfast.Pancake.PancakeGame(app), Place: 1),
        new("Cupcake", "3-CupcakeMaking", Kind.Desserts, Tiles.Cupcake, static app => new Desserts.Cupcake.CupcakeGame(app), Place: 3),
        new("Turkey", "Turkey", Kind.Meals, Tiles.Turkey, static app => new Meals.Turkey.TurkeyGame(app)),
        new("Waffles", "Waffles", Kind.Snacks, Tiles.Waffles, static app => new Snacks.Waffles.WafflesGame(app)),
        new("Christmas Ham", "ChristmasHam", Kind.Meals, Tiles.ChristmasHam, static app => new Meals.ChristmasHam.ChristmasHamGame(app)),
        new("Paella", "Paella", Kind.Meals, Tiles.Paella, static app => new Meals.Paella.PaellaGame(app)),
        new("Barbecue", "Barbecue", Kind.Meals, Tiles.Barbecue, static app => new Meals.Barbecue.BarbecueGame(app)),
        new("Bonbons", "BonBon", Kind.Desserts, Tiles.Bonbons, static app => new Desserts.Bonbons.BonbonsGame(app)),
        new("Omelette", "Omelette", Kind.Breakfast, Tiles.Omelette, static app => new Breakfast.Omelette.OmeletteGame(app)),
        new("Breakfast", "Breakfast", Kind.Breakfast, Tiles.Breakfast, static app => new Breakfast.FunnyBreakfast.BreakfastGame(app)),
        new("Tile Match", "TileMatch", Kind.Puzzles, Tiles.TileMatch, static app => new Puzzles.TileMatch.TileMatchGame(app)),
        new("Fruit Creatures", "FruitCreature", Kind.Puzzles, Tiles.FruitCreatures, static app => new Puzzles.FruitCreatures.FruitCreaturesGame(app)),
        new("Burger Stack", "BurgerStack", Kind.Puzzles, Tiles.BurgerStack, static app => new Puzzles.BurgerStack.BurgerStackGame(app)),
        new("Fruit Skewer", "FruitSkewer", Kind.Puzzles, Tiles.FruitSkewer, static app => new Puzzles.FruitSkewer.FruitSkewerGame(app)),
        new("Patty Burger", "BurgerScene", Kind.Snacks, Tiles.PattyBurger, static app => new Snacks.PattyBurger.PattyBurgerGame(app)),
        new("Memory Pairs", "MemoryPairs", Kind.Puzzles, Tiles.Memory, static app => new Puzzles.MemoryPairs.MemoryPairsGame(app)),
        new("Fries", "FrenchFries", Kind.Snacks, Tiles.Fries, static app => new Snacks.Fries.FriesGame(app), Place: 5),
        new("Pizza", "1_PizzaMaking", Kind.PizzaPasta, Tiles.Pizza, static app => new PizzaPasta.Pizza.PizzaGame(app), Place: 10),
        new("Pizza Decoration", "PizzaDecor", Kind.PizzaPasta, Tiles.PizzaDecoration, static app => new PizzaPasta.PizzaDecoration.PizzaDecorationGame(app)),
        new("Tacos", "Tacos", Kind.Snacks, Tiles.Tacos, static app => new Snacks.Tacos.TacosGame(app)),
        new("Sandwich Decoration", "SandWichDecor", Kind.Snacks, Tiles.SandwichDecoration, static app => new Snacks.SandwichDecoration.SandwichDecorationGame(app)),
        new("Nachos", "Nachos", Kind.Snacks, Tiles.Nachos, static app => new Snacks.Nachos.NachosGame(app)),
        new("Ice Cream", "IceCream", Kind.CoolTreats, Tiles.IceCream, static app => new CoolTreats.IceCream.IceCreamGame(app)),
        new("Fish Sticks", "FishSticks", Kind.Snacks, Tiles.FishSticks, static app => new Snacks.FishSticks.FishSticksGame(app)),
        new("Samosa", "Samosa", Kind.Snacks, Tiles.Samosa, static app => new Snacks.Samosa.SamosaGame(app)),
        new("Spaghetti", "Spaghetti", Kind.PizzaPasta, Tiles.Spaghetti, static app => new PizzaPasta.Spaghetti.SpaghettiGame(app)),
        new("Chicken Prosciutto", "ChickenProsciutto", Kind.Meals, Tiles.ChickenProsciutto, static app => new Meals.ChickenProsciutto.ChickenProsciuttoGame(app)),
        new("Poke Bowl", "PokeBowl", Kind.Meals, Tiles.PokeBowl, static app => new Meals.PokeBowl.PokeBowlGame(app)),
        new("Hot Dog", "HotDog", Kind.Snacks, Tiles.HotDog, static app => new Snacks.HotDog.HotDogGame(app)),
        new("Easter Egg", "EasterEgg", Kind.Desserts, Tiles.EasterEgg, static app => new Desserts.EasterEgg.EasterEggGame(app)),
        new("Croissants", "Croissants", Kind.Breakfast, Tiles.Croissants, static app => new Breakfast.Croissants.CroissantsGame(app)),
        new("Merge Burger & Pizza", "BurgerPizzaMerge", Kind.Puzzles, Tiles.MergeBurgerPizza, static app => new Puzzles.Merges.BurgerPizzaMerge(app)),
        new("Merge Donuts", "DonutMerge", Kind.Puzzles, Tiles.MergeDonut, static app => new Puzzles.Merges.DonutMerge(app)),
        new("Merge Fruit", "Fruit_VegMerge", Kind.Puzzles, Tiles.MergeFruit, static app => new Puzzles.Merges.FruitMerge(app)),
        new("Merge Bakery", "BakeryMerging", Kind.Puzzles, Tiles.MergeBakery, static app => new Puzzles.Merges.BakeryMerge(app)),
        new("Merge Ice Cream", "IceCreamMerge", Kind.Puzzles, Tiles.MergeIceCream, static app => new Puzzles.Merges.IceCreamMerge(app)),
        new("Macaroni", "Macaroni", Kind.PizzaPasta, Tiles.Macaroni, static app => new PizzaPasta.Macaroni.MacaroniGame(app), Place: 8),
        new("Fruit Juice", "JuiceMaking", Kind.CoolTreats, Tiles.FruitJuice, static app => new CoolTreats.Juices.FruitJuiceGame(app)),
        new("Vegetable Juice", "Veg_JuiceMaking", Kind.CoolTreats, Tiles.VegetableJuice, static app => new CoolTreats.Juices.VegetableJuiceGame(app)),
    ];
}
