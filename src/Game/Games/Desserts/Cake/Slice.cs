/*
 * Cuts the iced cake into four slices beside the plate. A slice's number picks both its place and
 * its upright strip of the cake, and the stickers in that strip are copied onto it, lowest first,
 * while the cake keeps its own.
 */
namespace Pipkin.Games.Desserts.Cake;

/// <summary>A slice of the cake. Whatever the child stuck to that part is still on it.</summary>
sealed class Slice : Thing
{
    static readonly (float X, float Y)[] places = [(-175, 150), (175, 150), (-212, 18), (212, 18)];
    readonly Image body;

    Slice(Item plate, IcedCake cake, Fruit fruit, int number) : base(plate.Parent!, order: 2 + number / 2)
    {
        var (x, y) = places[number];
        (Position, IsLoose) = (plate.Position + new Vector2(x, y), true);
        body = new(this, Pictures.Slice.Recoloured(Palette.Pink, fruit.Colour), width: 390);
        _ = new Shadow(this, body);
        foreach (var sticker in cake.Children.OfType<Bit>().OrderBy(static sticker => sticker.Order))
        {
            // X runs from 0 to 4 across the cake: a sticker a quarter of the way from the middle
            // to the right edge gets 2.5, so it belongs to slice 2, at its centre. The clamp gives
            // one beyond the edge to the outermost slice.
            var part = (sticker.Position / cake.Extent + Vector2.One) / 2 * new Vector2(places.Length, 1);
            if (number != Math.Clamp((int)part.X, 0, places.Length - 1)) continue;
            var width = sticker.Picture.WidthIn(165);
            var high = width * sticker.Picture.Size.Y / sticker.Picture.Size.X;
            var place = new Vector2(part.X - number - 0.5f, part.Y - 0.5f) * 1.5f * Extent;
            place = ToLocal(body.NearestPlace(ToScene(place.X, place.Y), inside: 0.45f * width));
            place.Y = MathF.Max(place.Y, high / 2 - Extent.Y);           // none covers the next slice
            _ = new Image(this, sticker.Picture, place.X, place.Y, width, order: 1);
        }
    }

    public override Vector2 Extent => body.Extent;

    /// <summary>All four.</summary>
    public static Slice[] Of(Item plate, IcedCake cake, Fruit fruit) => [.. Enumerable.Range(0, places.Length).Select(number => new Slice(plate, cake, fruit, number))];
}
