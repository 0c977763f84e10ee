namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>What comes onto a cupcake, one of each kind.</summary>
/// <param name="Look">How it comes to lie there, in pink, if it is piped.</param>
/// <param name="Y">Its middle, from the middle of the paper cup.</param>
/// <param name="From">From where it covers the cupcake.</param>
/// <param name="Key">Tells in the stored values that it was piped once.</param>
sealed record Decoration(Drawing? Look, float Y, float Width, int Order, FillFrom From = FillFrom.Bottom, string Key = "")
{
    public static readonly Decoration Icing = new(Pictures.Icing, 25, 166, 4, FillFrom.Top, "Cream1");
    public static readonly Decoration Cream = new(Sweets.CreamSwirlPink, 88, 126, 5, Key: "Cream2");
    public static readonly Decoration Topping = new(null, 148, 62, 6);

    public static readonly Palette[] Flavours = [Palette.White, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Sky, Palette.Plum];
    public static readonly Picture[] Toppings =
    [
        Sweets.CandyCane, Pictures.ChocolateButton, Pictures.ChocolateCurl, Pictures.Bar, Sweets.Cherry,
        Pictures.Bar.Recoloured(Palette.Pink, Palette.Red), Pictures.Lychee, Sweets.OrangeSlice, Sweets.Strawberry, Pictures.Cap,
    ];
}
