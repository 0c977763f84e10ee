namespace Pipkin.Games.Desserts.Cake;

/// <summary>A slice of the cake. Whatever the child stuck to that part is still on it.</summary>
sealed class Slice : Thing
{
    const float Wide = 240, Smaller = 0.75f;
    static readonly (float X, float Y)[] places = [(-118, 152), (118, 152), (-162, 36), (162, 36)];
    readonly Image body;

    Slice(Panel panel, Item dish, IcedCake cake, Fruit fruit, int number) : base(panel, order: 2 + number / 2)
    {
        var (x, y) = places[number];
        (Position, IsLoose) = (dish.Position + new Vector2(x, y), true);
        body = new(this, Pictures.Slice.Recoloured(Palette.Pink, fruit.Colour), width: Wide);
        foreach (var sticker in cake.Children.OfType<Bit>().OrderBy(static sticker => sticker.Order))
        {
            var part = (sticker.Position / cake.Extent + Vector2.One) / 2 * new Vector2(places.Length, 1);
            if (number != Math.Clamp((int)part.X, 0, places.Length - 1)) continue;
            var (width, lowest) = (Smaller * sticker.Width, number < 2 ? 0 : -Extent.Y);      // those in front cover the lower half
            var place = new Vector2(part.X - number - 0.5f, part.Y - 0.5f) * 2 * Smaller * Extent;
            place = ToLocal(body.NearestPlace(ToScene(place.X, MathF.Max(place.Y, lowest)), inside: 0.45f * width));
            _ = new Image(this, sticker.Picture, place.X, place.Y, width, order: 1);
        }
    }

    public override Vector2 Extent => body.Extent;

    /// <summary>All four, and an empty plate beneath them in place of the dish.</summary>
    public static Slice[] Of(Panel panel, Item dish, IcedCake cake, Fruit fruit)
    {
        _ = new Item(panel, dish.Picture, dish.Position.X, dish.Position.Y, dish.Width) { IsLoose = false };
        dish.IsVisible = false;
        return [.. Enumerable.Range(0, places.Length).Select(number => new Slice(panel, dish, cake, fruit, number))];
    }
}
