namespace Pipkin.Kit;

/// <summary>Where things may lie on a dish, one at each place.</summary>
public sealed class Places(Thing on, params (float X, float Y)[] free)
{
    readonly List<Vector2> free = [.. free.Select(place => new Vector2(place.X, place.Y))];

    public Thing On => on;
    public int Left => free.Count;

    /// <summary>The next free place: from now on it is taken.</summary>
    public Vector2 Next() => Take(0);
    /// <summary>Any free place.</summary>
    public Vector2 Any() => Take(on.Scene.Loop.Random.Next(free.Count));

    Vector2 Take(int index)
    {
        var place = free[index];
        free.RemoveAt(index);
        return place;
    }
}
