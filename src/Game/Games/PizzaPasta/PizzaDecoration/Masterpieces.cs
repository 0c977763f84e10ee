namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>All great art is pizza, and the child has invented it: everything there wears what was on its own.</summary>
sealed class Masterpieces
{
    // Where they have room for a topping: on forehead, cheeks and ears, in five sunflowers, and on ears, cheeks and beret.
    static readonly (float X, float Y, float Size)[] cat = [(0, 142, 160), (-212, -104, 140), (212, -104, 140), (-256, 236, 120), (256, 236, 120)];
    static readonly (float X, float Y, float Size)[] sunflowers = [(-20, 218, 150), (-228, 146, 140), (218, 154, 146), (-132, -20, 122), (140, -12, 126)];
    static readonly (float X, float Y, float Size)[] hamster = [(-260, 188, 150), (260, 188, 150), (-234, -110, 118), (234, -110, 118), (0, 284, 130)];
    readonly Picture[] all;

    public Masterpieces(Item pizza)
    {
        Bit[] toppings = [.. pizza.Children.OfType<Bit>()];
        all = [Wearing(Pictures.PizzaCat, cat, toppings), Wearing(Pictures.PizzaSunflowers, sunflowers, toppings), Wearing(Pictures.PizzaHamster, hamster, toppings.Reverse())];
    }

    public Picture Of(int time) => all.InTurn(time);

    static Collage Wearing(Picture art, (float X, float Y, float Size)[] spots, IEnumerable<Bit> toppings) => new($"{art.Name} with toppings", art.Size,
        [(art, 0, 0, art.Size.X), .. spots.Zip(toppings, static (spot, topping) => (topping.Picture, spot.X, spot.Y, topping.Picture.WidthIn(spot.Size)))]);
}
