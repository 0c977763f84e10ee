namespace Pipkin.Games.Snacks.SandwichDecoration;

/// <summary>Something that the sandwich would love to wear, on a small plate.</summary>
sealed class Helping : Item
{
    readonly Image[] finery;

    /// <param name="finery">What becomes of it. Two equal pieces may as well go where others would.</param>
    public Helping(Item plate, Picture food, Sound name, float width, params Image[] finery) : base(plate, food, 0, 0, width)
    {
        (Plate, Word, this.finery) = (plate, name, finery);
        Position = new(0, 10 + 0.4f * Height);
    }

    public Item Plate { get; }
    public Sound Word { get; }

    public Task GoesOn(Beauty sandwich)
    {
        IsVisible = false;
        return sandwich.TryOn(finery.Length > 1 ? sandwich.PlaceFor(this, finery) : finery);
    }
}
