using Pipkin.Art;
using SkiaSharp;
namespace Pipkin.Tests;

public sealed class DrawingTests
{
    static readonly Drawing discs = Samples._2Discs;

    [Fact]
    public void A_file_is_a_member_with_its_name_size_and_content()
    {
        Assert.Equal(("pantry/egg", new Vector2(291, 360)), (Pantry.Egg.Name, Pantry.Egg.Size));
        Assert.Same(Pantry.Egg, Pantry.Egg);
        Assert.True(Pantry.Egg.Covers(Pantry.Egg.Size / 2));
        Assert.Equal("OggS"u8, new BinaryReader(Sounds.Effects.Pop.Open()).ReadBytes(4));
    }

    [Fact]
    public void A_material_is_swapped_and_highlights_stay_white()
    {
        var teal = discs.Recoloured(Palette.Red, Palette.Teal);
        Assert.Equal([Palette.Teal.Base, Palette.Teal.Shade, SKColors.White], Colours(teal));
        Assert.Equal([Palette.Leaf.Base, Palette.Leaf.Shade, SKColors.White], Colours(teal.Recoloured(Palette.Teal, Palette.Leaf)));
        Assert.Equal(Colours(discs), Colours(discs.Recoloured(Palette.Butter, Palette.Leaf)));
        Assert.Same(teal, discs.Recoloured(Palette.Red, Palette.Teal));
    }

    [Theory]
    [InlineData(50, 50, 0, true)]
    [InlineData(150, 50, 0, true)]
    [InlineData(4, 4, 0, false)]
    [InlineData(4, 4, 20, true)]
    [InlineData(100, 5, 0, false)]
    [InlineData(100, 5, 30, true)]
    [InlineData(-10, 50, 0, false)]
    [InlineData(-10, 50, 20, true)]
    [InlineData(215, 50, 10, false)]
    [InlineData(215, 50, 30, true)]
    [InlineData(50, -500, 30, false)]
    public void Only_what_is_drawn_can_be_pressed(float x, float y, float margin, bool covers) => Assert.Equal(covers, discs.Covers(new(x, y), margin));

    static SKColor[] Colours(Drawing drawing)
    {
        using var bitmap = new SKBitmap(200, 100);
        using var canvas = new SKCanvas(bitmap);
        drawing.Draw(canvas);
        return [bitmap.GetPixel(20, 50), bitmap.GetPixel(150, 50), bitmap.GetPixel(50, 50)];
    }
}
