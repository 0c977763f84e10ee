namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>All great art is pizza, and the child has invented it: a cat has its pizza for a face, and the others wear what was on that.</summary>
sealed class Masterpieces
{
    const float Face = 540;
    // Where they have room for a topping: in five sunflowers, and on ears, cheeks and beret.
    static readonly (float X, float Y, float Size)[] sunflowers = [(-20, 218, 150), (-228, 146, 140), (218, 154, 146), (-132, -20, 122), (140, -12, 126)];
    static readonly (float X, float Y, float Size)[] hamster = [(-260, 188, 150), (260, 188, 150), (-234, -110, 118), (234, -110, 118), (0, 284, 130)];
    readonly Picture[] all;

    public Masterpieces(Item pizza)
    {
        Bit[] toppings = [.. pizza.Children.OfType<Bit>()];
        var drawn = pizza.Picture.DrawnAround(pizza.Width);
        var (size, middle) = (Face / MathF.Max(drawn.Width, drawn.Height), new Vector2(0, -50));
        all =
        [
            new Collage("cat of pizza", Pictures.PizzaCat.Size,
            [
                (Pictures.PizzaCat, 0, 0, Pictures.PizzaCat.Size.X), (pizza.Picture, middle.X, middle.Y, size * pizza.Width),
                .. toppings.Select(topping => (topping.Picture, middle.X + size * topping.Position.X, middle.Y + size * topping.Position.Y, size * topping.Width)),
            ]),
            Wearing(Pictures.PizzaSunflowers, sunflowers, toppings), Wearing(Pictures.PizzaHamster, hamster, toppings.Reverse()),
        ];
    }

    public Picture Of(int time) => all.InTurn(time);

    static Collage Wearing(Picture art, (float X, float Y, float Size)[] spots, IEnumerable<Bit> toppings) => new($"{art.Name} with toppings", art.Size,
        [(art, 0, 0, art.Size.X), .. spots.Zip(toppings, static (spot, topping) => (topping.Picture, spot.X, spot.Y, topping.Picture.WidthIn(spot.Size)))]);
}
