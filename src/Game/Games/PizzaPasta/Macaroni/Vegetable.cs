namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>What is cut, its own bowl, and what each cut does to those who watch.</summary>
sealed class Vegetable
{
    readonly Content pieces;

    public Vegetable(Panel panel, Vessel basket, Picture whole, float x, float width, Ware bowl, Picture heap)
    {
        Food = new(basket.Inside, whole, x, 80, width);
        Bowl = new(panel, bowl, 620, -255, 360) { IsVisible = false };
        pieces = Bowl.Holds(heap, 0.8f);
    }

    public Food Food { get; }
    public Vessel Bowl { get; }
    public required Sound Name { get; init; }
    /// <summary>What it looks like after each cut.</summary>
    public required Picture[] Looks { init => Food.Looks = value; }
    public required Picture Ring { get; init; }
    /// <summary>What happens to those who watch, told the number of the cut.</summary>
    public required Func<int, Task> Effect { get; init; }

    /// <summary>The child brings the pieces to their bowl.</summary>
    public async Task GoesIntoBowl()
    {
        await Food.DroppedOn(Bowl).Saying(Voices.PutItIn);
        await new Whole().Run(Food, Bowl, pieces);
    }
}
