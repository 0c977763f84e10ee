namespace Pipkin.Kit;

/// <summary>Where things may lie on a dish, one at each place.</summary>
public sealed class Places(Thing on, params (float X, float Y)[] free)
{
    readonly List<Vector2> free = [.. free.Select(place => new Vector2(place.X, place.Y))];

    public int Left => free.Count;

    /// <summary>The next free place: from now on it is taken.</summary>
    public Vector2 Next() => Take(0);
    /// <summary>Any free place.</summary>
    Vector2 Any() => Take(on.Scene.Loop.Random.Next(free.Count));

    Vector2 Take(int index)
    {
        var place = free[index];
        free.RemoveAt(index);
        return place;
    }

    /// <summary>The child brings these one by one, in its own order, and each comes to lie in a place of its own.</summary>
    /// <param name="onto">What they are dropped on, if that isn't what they will lie on.</param>
    public Task Take(IEnumerable<Item> items, Sound words, Thing? onto = null, float scale = 1) =>
        Each(items, left => OneOf(left).DroppedOn(onto ?? on).Saying(words), item => Lay(item, scale));

    /// <summary>A piece flies from there into any free place.</summary>
    public async Task Catch(Picture picture, Vector2 from, float width)
    {
        var piece = new Image(on, picture, width: width, order: 10) { Position = on.ToLocal(from), IsOnTop = true };
        await piece.JumpTo(Any(), 400, 0.6f);
        piece.IsOnTop = false;
        on.Scene.Speaker.Play(Effects.DropSoft);
    }

    /// <summary>It jumps into the next free place.</summary>
    public Task Lay(Item item, float scale = 1)
    {
        var place = Next();
        return item.JumpOnto(on, place.X, place.Y, scale, height: 90);
    }
}
