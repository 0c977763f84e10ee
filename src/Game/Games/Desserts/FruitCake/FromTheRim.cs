namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Each friend eats from its own side inwards: first what is outside, and under that is cake and more cake.</summary>
sealed class FromTheRim : Tasting
{
    const float LowerLayer = 300, Inner = 0.93f, Mouthful = 125;
    static readonly Picture[] sponges = [Sweets.CakeSpongeChocolate, Sweets.CakeSpongePlain];
    readonly Thing cake;
    readonly Carousel ride;
    readonly Bites outside;
    readonly Tasting first, then;

    /// <param name="ride">Those on it get their share.</param>
    public FromTheRim(Thing cake, Palette crumb, Carousel ride)
    {
        (this.cake, this.ride) = (cake, ride);
        Image[] layers = [.. cake.Children.OfType<Image>().Where(static part => sponges.Contains(part.Picture))];
        first = Of(cake, Palette.Chocolate, Mouthful);           // as the layer beneath, which it lays bare
        outside = cake.Children.OfType<Bites>().Single();
        var inside = new Thing(cake, order: outside.Order - 1);
        foreach (var layer in layers) _ = new Image(inside, layer.Picture, layer.Position.X, layer.Position.Y, Inner * layer.Width, layer.Order);
        then = new Nibbling(cake, [inside], crumb, Mouthful);
    }

    public override Task Give(Character friend, Vector2? near)
    {
        var side = new Vector2(friend.Place.X, cake.ToScene(0, LowerLayer).Y);
        Alongside(ride.Snap(place => outside.Uppermost(place) is { } top ? outside.BiteOff(top) : null));
        return (outside.Uppermost(side) is null ? then : first).Give(friend, side);
    }
}
