namespace Pipkin.Games.Kitchen.Pancake;

/// <summary>The plate with its pancakes, and whatever the child put on them.</summary>
public sealed class PancakeStack : Thing
{
    const float Wide = 520, Thick = 66, Lowest = -20;
    readonly List<Image> pancakes = [];

    public PancakeStack(Thing parent) : base(parent, x: 2000, y: -230) => _ = new Item(this, Vessels.PlateWhite, 0, -60, 760, order: -1);

    public int Count => pancakes.Count;
    /// <summary>Where the next pancake comes to lie.</summary>
    public Vector2 Next => new(0, Lowest + pancakes.Count * Thick);
    public override Vector2 Extent => new(380, 200);

    public void Add() => pancakes.Add(new(this, Sweets.PancakeBaked, Next.X, Next.Y, Wide, order: pancakes.Count));
}
