namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>What comes onto a cupcake: one icing, one cream, and toppings.</summary>
/// <param name="Look">How it comes to lie there, in pink, if it is piped.</param>
/// <param name="Y">Its middle, from the middle of the paper cup.</param>
/// <param name="From">From where it covers the cupcake.</param>
/// <param name="Foot">From where it is piped.</param>
/// <param name="Key">Tells in the stored values that it was piped once.</param>
sealed record Decoration(Drawing? Look, float Y, float Width, int Order, FillFrom From = FillFrom.Bottom, float Foot = 0, string Key = "")
{
    public static readonly Decoration Icing = new(Pictures.Icing, 36, 166, 4, FillFrom.Top, Foot: 100, "Cream1");
    public static readonly Decoration Cream = new(Sweets.CreamSwirlPink, 96, 126, 5, Foot: 51, Key: "Cream2");
    public static readonly Decoration Topping = new(null, 156, 62, 6);
    /// <summary>A long topping: it doesn't lie on the tip, but sticks in it.</summary>
    public static readonly Decoration Stick = new(null, 166, 90, 3);

    static readonly Picture redBar = Pictures.Bar.Recoloured(Palette.Pink, Palette.Red);
    public static readonly Palette[] Flavours = [Palette.White, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Sky, Palette.Rose];
    public static readonly Picture[] Toppings =
    [
        Sweets.CandyCane, Pictures.ChocolateButton, Pictures.ChocolateCurl, Pictures.Bar, Sweets.Cherry,
        redBar, Pictures.Lychee, Sweets.OrangeSlice, Sweets.Strawberry, Pictures.Cap,
    ];

    static readonly Picture[] sticks = [Sweets.CandyCane, Pictures.ChocolateCurl, Pictures.Bar, redBar];

    public static Decoration Of(Picture topping) => sticks.Contains(topping) ? Stick : Topping;
}
