using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>The four colours of a material. All drawings take theirs from these, so that one material can be swapped for another.</summary>
public sealed class Palette
{
    static readonly List<Palette> all = [];          // before the first of them
    public static readonly Palette Red = new(0xFF9C78, 0xFB5240, 0xD42F3E, 0x7D1730);
    public static readonly Palette Coral = new(0xFFB08E, 0xFB6A4B, 0xD43F3F, 0x84261F);
    public static readonly Palette Berry = new(0xFFA08E, 0xFF4D58, 0xD42A50, 0x80163A);
    /// <summary>Berries, boiled down.</summary>
    public static readonly Palette Jam = new(0xD9607E, 0xA8264F, 0x7E183F, 0x4E0E2B);
    public static readonly Palette Pink = new(0xFFD3E3, 0xFF9CC0, 0xE8689C, 0x8A2A58);
    /// <summary>Pink that was baked.</summary>
    public static readonly Palette Rose = new(0xFFB6D0, 0xF283AC, 0xCB5486, 0x74204A);
    /// <summary>Crumb with a little beetroot in it.</summary>
    public static readonly Palette Blush = new(0xFFF6F2, 0xFFE0DF, 0xF8BFC4, 0x8A3A58);
    public static readonly Palette Orange = new(0xFFD08A, 0xFF9F38, 0xE8701F, 0x84350F);
    public static readonly Palette Butter = new(0xFFF2A8, 0xFFD447, 0xF6A52C, 0x94520F);
    public static readonly Palette Honey = new(0xFFF2AC, 0xFFC438, 0xF5962B, 0x84451A);
    public static readonly Palette Maple = new(0xFFCB7A, 0xEE9A3A, 0xC96A1E, 0x6B3410);
    /// <summary>Batter too.</summary>
    public static readonly Palette Cream = new(0xFFFAE0, 0xFFE9A8, 0xF3C76E, 0x9A5F20);
    /// <summary>Cream with a little butter in it.</summary>
    public static readonly Palette Vanilla = new(0xFFFBD0, 0xFFEC9A, 0xF7C95A, 0x965A1C);
    /// <summary>Fur and wood too.</summary>
    public static readonly Palette Crust = new(0xFFD591, 0xF7A94F, 0xD9752F, 0x7A3A18);
    /// <summary>Skin too.</summary>
    public static readonly Palette Shell = new(0xFFF6E2, 0xFFDDB0, 0xF3AE78, 0x94502C);
    public static readonly Palette White = new(0xFFFFFF, 0xFFF8EC, 0xF1D3C6, 0x8A5430);
    public static readonly Palette Chocolate = new(0xC98A5E, 0x8E4E2C, 0x64301C, 0x3B1810);
    /// <summary>Chocolate with a lot of milk, as in ice cream.</summary>
    public static readonly Palette Cocoa = new(0xF2C4A0, 0xC98358, 0x9C5734, 0x522212);
    /// <summary>Chocolate dough, baked or fried.</summary>
    public static readonly Palette Brownie = new(0xE6B27E, 0xB06C3C, 0x814824, 0x48210F);
    public static readonly Palette MeatRaw = new(0xFFC3B8, 0xF58A86, 0xD05A62, 0x7A2838);
    public static readonly Palette MeatCooked = new(0xE0A070, 0xB5683A, 0x84431F, 0x4A200E);
    public static readonly Palette Leaf = new(0xD3F07C, 0x7CCF3C, 0x459A3F, 0x22573A);
    public static readonly Palette Lettuce = new(0xF0FAA8, 0xBFE05A, 0x86B83A, 0x3F6A22);
    /// <summary>Herbs in oil.</summary>
    public static readonly Palette Pesto = new(0xCFE070, 0x86A83A, 0x55782C, 0x2C4A1E);
    public static readonly Palette Pistachio = new(0xFBFFDC, 0xE8F99C, 0xBDE35C, 0x4F8A2E);
    public static readonly Palette Teal = new(0x9CF0E4, 0x3FC8C6, 0x2296AC, 0x14506B);
    /// <summary>Water too.</summary>
    public static readonly Palette Sky = new(0xD6F6FF, 0x7CCFF5, 0x3C93D8, 0x1F4C86);
    /// <summary>Icing, with a lot of cream in it.</summary>
    public static readonly Palette Mist = new(0xEEFBFF, 0xBCE7F9, 0x86C4EC, 0x2C5F9C);
    /// <summary>A penguin's.</summary>
    public static readonly Palette Plumage = new(0x7CCFF5, 0x3C93D8, 0x2A6DB4, 0x1F4C86);
    public static readonly Palette Plum = new(0xD9B4FF, 0x9A62E0, 0x6C3FB5, 0x3A1F70);
    /// <summary>An elephant's.</summary>
    public static readonly Palette Lilac = new(0xE3CCFF, 0xC9A6F0, 0x9C74CF, 0x3A1F70);
    /// <summary>A hippo's.</summary>
    public static readonly Palette Mauve = new(0xF3C1D6, 0xCE8ABA, 0x9A5C92, 0x4E2350);
    public static readonly Palette Steel = new(0xFFFFFF, 0xDCE8F8, 0xA9BCE4, 0x48528A);
    public static readonly Palette Iron = new(0x9A8AA8, 0x5F5270, 0x42385A, 0x231C38);

    readonly SKColor[] colours;

    Palette(params uint[] colours)
    {
        this.colours = [.. colours.Select(static colour => new SKColor(colour).WithAlpha(255))];
        all.Add(this);
    }

    public SKColor Light => colours[0];
    public SKColor Base => colours[1];
    public SKColor Shade => colours[2];
    public SKColor Line => colours[3];

    /// <summary>The material that this colour belongs to, if it isn't mixed.</summary>
    public static Palette? With(SKColor colour) => all.Find(material => material.colours.Contains(colour));

    /// <summary>The colour that stands in another material where this one stands here; itself when it isn't of this material.</summary>
    internal SKColor Match(SKColor colour, Palette other) => Array.IndexOf(colours, colour) is >= 0 and var at ? other.colours[at] : colour;
}
