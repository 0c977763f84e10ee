namespace Pipkin.Kit;

/// <summary>Where things may lie on a dish, one at each place.</summary>
public sealed class Places(Thing on, params (float X, float Y)[] free)
{
    readonly List<Vector2> free = [.. free.Select(place => new Vector2(place.X, place.Y))];

    public int Left => free.Count;

    /// <summary>The next free place, or the nearest one: from now on it is taken.</summary>
    public Vector2 Next(Vector2? near = null)
    {
        var place = near is { } wanted ? free.MinBy(place => Vector2.Distance(place, wanted)) : free[0];
        free.Remove(place);
        return place;
    }

    /// <summary>The child brings these one by one, in its own order, and each comes to lie in a place of its own.</summary>
    /// <param name="onto">What they are dropped on, if that isn't what they will lie on.</param>
    public Task Take(IEnumerable<Item> items, Sound words, Thing? onto = null, float scale = 1) =>
        Each(items, left => OneOf(left).DroppedOn(onto ?? on).Saying(words), item => Lay(item, scale));

    /// <summary>It jumps into the next free place.</summary>
    public Task Lay(Item item, float scale = 1, float height = 90)
    {
        var place = Next();
        return item.JumpOnto(on, place.X, place.Y, scale, height);
    }
}
