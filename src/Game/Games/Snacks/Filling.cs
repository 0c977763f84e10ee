namespace Pipkin.Games.Snacks;

/// <summary>What lies between two slices or in a bun, as it looks from the side.</summary>
/// <param name="Thick">How much higher it makes a stack, as a part of its width.</param>
sealed record Filling(Picture Layer, float Thick, Sound Name)
{
    public static readonly Filling BunBottom = new(Mains.BunBottom, 0.2f, Voices.Bun);
    public static readonly Filling Lettuce = new(Mains.LayerLettuce, 0.09f, Voices.Lettuce);
    public static readonly Filling Tomato = new(Mains.LayerTomato, 0.1f, Voices.Tomato);
    public static readonly Filling Onion = new(Mains.LayerOnion, 0.07f, Voices.Onion);
    public static readonly Filling Cucumber = new(Mains.LayerCucumber, 0.08f, Voices.Cucumber);
    public static readonly Filling Chili = new(Mains.LayerChili, 0.08f, Voices.Chili);
    public static readonly Filling Patty = new(Mains.LayerPatty, 0.15f, Voices.Meat);
    public static readonly Filling Cheese = new(Mains.LayerCheese, 0.07f, Voices.Cheese);
    public static readonly Filling Slice = new(Mains.LayerBread, 0.12f, Voices.Bread);
    public static readonly Filling BunTop = new(Mains.BunTop, 0.3f, Voices.Bun);
}
