namespace Pipkin.Games.Desserts.Cake;

/// <summary>One of so many slices of a cake, with the stickers that are on it.</summary>
sealed class Slice : Thing
{
    const float Above = 130;                         // room for candles
    readonly Vector2 size;

    public Slice(Thing parent, Thing cake, int number, int of) : base(parent, order: 2)
    {
        size = 2 * cake.Extent / new Vector2(of, 1) + new Vector2(0, Above);
        var middle = new Vector2((number - (of - 1) / 2f) * size.X, Above / 2);
        (Position, IsLoose) = (parent.ToLocal(cake.ToScene(middle)), true);
        cake.Cut(this, middle, size);
    }

    public override Vector2 Extent => size / 2;
}
