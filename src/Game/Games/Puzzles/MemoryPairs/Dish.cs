namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>What a pair of cards hides, and what is said when it is found. No two are alike in shape or colour.</summary>
sealed record Dish(Picture Picture, Sound Words)
{
    public static readonly Dish[] All =
    [
        new(Sweets.Strawberry, Voices.Strawberry),
        new(Sweets.Banana, Voices.Banana),
        new(Sweets.AppleGreen, Voices.Apple),
        new(Sweets.GrapesPurple, Voices.Grapes),
        new(Sweets.WatermelonSlice, Voices.Watermelon),
        new(Sweets.CookieRound, Voices.Cookie),
        new(Vegetables.Carrot, Voices.Carrot),
        new(Pantry.CheeseWedge, Voices.Cheese),
        new(Pantry.ChocolateBar, Voices.Chocolate),
        new(Pantry.EggFried, Voices.Egg),
        new(Pantry.MilkBottle, Voices.Milk),
        new(Mains.Salmon, Voices.Fish),
        new(Pictures.Donut, Voices.Donut),
        new(Pictures.IceCream, Voices.IceCream),
    ];
}
