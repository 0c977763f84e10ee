namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>A tomato is sliced, and its slices are diced; an onion too, and another tomato is only sliced. For each of them the panda has a stalk.</summary>
sealed class Slicing(ChineseSoupGame game) : SlicingTable(game, diced, Cuttable.Onion.Diced(Vegetables.OnionChopped), Cuttable.Tomato)
{
    static readonly Cuttable diced = Cuttable.Tomato.Diced(Vegetables.TomatoChopped)
        .CutInto(Vegetables.TomatoCut1, Vegetables.TomatoCut2, Slices(-135, -45, 45, 135), Cuttable.Tomato.Heap, HalfDiced(0.5f), HalfDiced(0.8f));

    // Leaning on each other in a row.
    static Collage Slices(params float[] row) =>
        new("sliced tomato", new(440, 400), [.. row.Select(static x => (Vegetables.TomatoSlice, x, 0f, 230f))]);

    static Collage HalfDiced(float part) =>
        new($"tomato diced by {part}", new(440, 400), (Cuttable.Tomato.Heap, 0, 0, 440), (Vegetables.TomatoChopped, 0, -70 * (1 - part), 440 * part));

    /// <summary>Hah!</summary>
    protected override void Sliced(Food food)
    {
        game.Guest.OpenMouth(0.3f);
        game.Play(Effects.La, speed: 1.7f);
        game.Guest.Hop(45, 0.3f);
    }

    protected override Task Done(Vessel bowl)
    {
        game.Bamboo.Snack();
        return Task.CompletedTask;
    }
}
