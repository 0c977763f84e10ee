namespace Pipkin.Games.Snacks.Fries;

/// <summary>A plate with room for three potatoes.</summary>
sealed class PotatoPlate : Item
{
    static readonly (float X, float Y)[] places = [(-105, 65), (105, 70), (0, 25)];
    readonly Places free;

    /// <param name="potato">What lies on it from the beginning, if anything does.</param>
    /// <param name="looks">What becomes of that.</param>
    public PotatoPlate(Panel panel, Picture plate, float x, Picture? potato = null, params Picture[] looks) : base(panel, plate, x, -335, 500)
    {
        free = new(this, places);
        Potatoes = potato is null ? [] : [.. places.Select(place => new Food(this, potato, place.X, place.Y, 220) { Looks = looks, IsLoose = true })];
    }

    public IReadOnlyList<Food> Potatoes { get; }

    /// <summary>One more jumps into its place.</summary>
    public Task Lay(Food potato) => free.Lay(potato);

    /// <summary>Comes to the middle to be admired.</summary>
    public async Task Present()
    {
        Alongside(ScaleTo(1.4f));
        await MoveTo(0, -270);
    }
}
