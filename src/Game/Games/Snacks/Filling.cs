namespace Pipkin.Games.Snacks;

/// <summary>What lies between two slices or in a bun, as it looks from the side.</summary>
/// <param name="Thick">How much higher it makes a stack, as a part of its width.</param>
sealed record Filling(Picture Layer, float Thick, Sound Name)
{
    public static readonly Filling BunBottom = new(Mains.BunBottom, 0.2f, Voices.Bun);
    public static readonly Filling Lettuce = new(Mains.LayerLettuce, 0.09f, Voices.Lettuce) { Served = Side(Vegetables.LettuceLeaf, 2) };
    public static readonly Filling Tomato = new(Mains.LayerTomato, 0.1f, Voices.Tomato) { Served = Side(Vegetables.TomatoSlice, 2) };
    public static readonly Filling Onion = new(Mains.LayerOnion, 0.07f, Voices.Onion) { Served = Side(Vegetables.OnionSlice, 3) };
    public static readonly Filling Cucumber = new(Mains.LayerCucumber, 0.08f, Voices.Cucumber) { Served = Side(Vegetables.CucumberSlice, 4) };
    public static readonly Filling Chili = new(Mains.LayerChili, 0.08f, Voices.Chili) { Served = Side(Vegetables.ChiliRedSlice, 4) };
    public static readonly Filling Patty = new(Mains.LayerPatty, 0.15f, Voices.Meat);
    public static readonly Filling Cheese = new(Mains.LayerCheese, 0.07f, Voices.Cheese) { Served = Side(Pantry.CheeseSlice, 1) };
    public static readonly Filling Slice = new(Mains.LayerBread, 0.12f, Voices.Bread);
    public static readonly Filling BunTop = new(Mains.BunTop, 0.3f, Voices.Bun);

    /// <summary>How it looks before it is laid: one sees its slices from above.</summary>
    public Picture Served { get; private init; } = Layer;

    /// <summary>A child's portion: all of these on each other, in one picture.</summary>
    public static Collage Small(string name, params Filling[] layers)
    {
        const float wide = 400;
        var high = -0.47f * wide;
        return new(name, new(wide + 20), [.. layers.Select(layer =>
        {
            high += layer.Thick * wide;
            return (layer.Layer, 0f, high - layer.Thick * wide / 2, wide);
        })]);
    }

    static Collage Side(Picture slice, int count)
    {
        const float wide = 300, part = 0.55f;
        var width = wide / (1 + part * (count - 1));
        return new($"{slice.Name} on the side", new(wide, width * slice.Size.Y / slice.Size.X),
            [.. Enumerable.Range(0, count).Select(i => (slice, (i - (count - 1) / 2f) * part * width, 0f, width))]);
    }
}
