namespace Pipkin.Engine;

/// <summary>The four colours of a material. Swapping one for another gives the flavours and colours of a drawing.</summary>
public sealed record Palette(string Light, string Base, string Shade, string Line)
{
    public static readonly Palette Red = new("FF9C78", "FB5240", "D42F3E", "7D1730");
    public static readonly Palette Coral = new("FFB08E", "FB6A4B", "D43F3F", "84261F");
    public static readonly Palette Berry = new("FFA08E", "FF4D58", "D42A50", "80163A");
    public static readonly Palette Pink = new("FFD3E3", "FF9CC0", "E8689C", "8A2A58");
    public static readonly Palette Orange = new("FFD08A", "FF9F38", "E8701F", "84350F");
    public static readonly Palette Butter = new("FFF2A8", "FFD447", "F6A52C", "94520F");
    public static readonly Palette Honey = new("FFF2AC", "FFC438", "F5962B", "84451A");
    public static readonly Palette Cream = new("FFFAE0", "FFE9A8", "F3C76E", "9A5F20");
    public static readonly Palette Crust = new("FFD591", "F7A94F", "D9752F", "7A3A18");
    public static readonly Palette Shell = new("FFF6E2", "FFDDB0", "F3AE78", "94502C");
    public static readonly Palette White = new("FFFFFF", "FFF8EC", "F1D3C6", "8A5430");
    public static readonly Palette Chocolate = new("C98A5E", "8E4E2C", "64301C", "3B1810");
    public static readonly Palette RawMeat = new("FFC3B8", "F58A86", "D05A62", "7A2838");
    public static readonly Palette CookedMeat = new("E0A070", "B5683A", "84431F", "4A200E");
    public static readonly Palette Leaf = new("D3F07C", "7CCF3C", "459A3F", "22573A");
    public static readonly Palette Lettuce = new("F0FAA8", "BFE05A", "86B83A", "3F6A22");
    public static readonly Palette Teal = new("9CF0E4", "3FC8C6", "2296AC", "14506B");
    public static readonly Palette Sky = new("D6F6FF", "7CCFF5", "3C93D8", "1F4C86");
    public static readonly Palette Plum = new("D9B4FF", "9A62E0", "6C3FB5", "3A1F70");
    public static readonly Palette Steel = new("FFFFFF", "DCE8F8", "A9BCE4", "48528A");
    public static readonly Palette Iron = new("9A8AA8", "5F5270", "42385A", "231C38");

    internal IEnumerable<string> Colours => [Light, Base, Shade, Line];
}
