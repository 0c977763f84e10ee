namespace Pipkin.Games.Snacks;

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

    public Task EmptiedOn(Thing goal, Sound words, Func<Food, Task> then) => AreBrought(Potatoes, goal, words, then);

    /// <summary>The child brings one of these there, and the next when that is done.</summary>
    public static async Task AreBrought(IReadOnlyList<Food> potatoes, Thing goal, Sound words, Func<Food, Task> then)
    {
        for (var left = potatoes.ToList(); left.Count > 0;)
        {
            var potato = await OneOf(left).DroppedOn(goal).Saying(words).Quietly(left.Count < potatoes.Count);
            left.Remove(potato);
            await then(potato);
        }
    }

    /// <summary>One more jumps into its place.</summary>
    public Task Lay(Food potato) => free.Lay(potato);
}
