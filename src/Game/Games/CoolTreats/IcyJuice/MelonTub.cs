namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>Half a melon as large as a bathtub, full of juice. Flies bathe in it.</summary>
sealed class MelonTub : Thing
{
    const float Wide = 790, Foot = -470, Surface = 325;
    static readonly (Picture Picture, float X, float Y, float Width, float Turn)[] bathing =
    [
        (Sweets.OrangeSlice, -232, 26, 130, -15), (Pantry.IceCube, -115, -16, 105, 10), (Pantry.IceCube, 130, 24, 92, -12), (Sweets.KiwiSlice, 236, 14, 124, 20),
    ];

    public MelonTub(Game market, Fruit fruit) : base(market, 20, Foot, order: 2)
    {
        var bathers = new Crop(this, 0, 495, 720, 420, order: -1);
        foreach (var (x, turn) in (ReadOnlySpan<(float, float)>)[(-200, 10), (0, -5), (200, -10)]) _ = new Image(bathers, Pictures.Fly, x, 0, 150) { Turn = turn };
        var back = new Image(this, Pictures.MelonTubBack.Recoloured(Palette.Pink, fruit.Colour), width: Wide);
        back.Position = new(0, back.Height / 2);
        foreach (var (picture, x, y, width, turn) in bathing) _ = new Image(this, picture, x, Surface + y, width, order: 1) { Turn = turn };
        _ = new Image(this, fruit.Whole, 10, Surface + 30, fruit.Whole.WidthIn(210), order: 1);
        _ = new Image(this, Pictures.MelonTubFront, 0, back.Position.Y, Wide, order: 2);
    }
}
