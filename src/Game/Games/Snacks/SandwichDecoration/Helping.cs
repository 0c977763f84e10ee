namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Something that the sandwich would love to wear, on a small plate.</summary>
sealed class Helping : Item
{
    readonly Image[] finery;

    public Helping(Panel panel, Picture plate, Picture food, Sound name, Image[] finery, float x, float y, float width = 150) :
        this(new(panel, plate, x, y, 300), food, name, finery, width) { }

    Helping(Item plate, Picture food, Sound name, Image[] finery, float width) : base(plate, food, 0, 0, width)
    {
        (Plate, Word, this.finery) = (plate, name, finery);
        Position = new(0, 10 + 0.4f * Height);
    }

    public Item Plate { get; }
    public Sound Word { get; }

    /// <summary>It is a slice that would do in several places.</summary>
    public bool IsRound { get; init; }

    public Task GoesOn(Beauty sandwich)
    {
        IsVisible = false;
        return sandwich.TryOn(IsRound ? sandwich.PlaceFor(this, finery) : finery);
    }
}
