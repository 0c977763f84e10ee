namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>So much ice was in the juice that the rest of it is frozen, as high as the stall. Whoever was in there is found by those who bite.</summary>
sealed class GreatLolly : Thing
{
    const float High = 900, Foot = -435;

    public GreatLolly(Game market, Fruit fruit) : base(market, 20, Foot, order: 2)
    {
        var frozen = new Crop(this, 0, 480, 330, 560, order: -1);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(-70, 160, 14), (75, 0, -18), (-60, -160, 170)])
            _ = new Image(frozen, Pictures.Fly, x, y, 150) { Turn = turn };
        var ice = Pictures.GreatLolly.Recoloured(Palette.Pink, fruit.Colour);
        _ = new Image(this, ice, 0, High / 2, High * ice.Size.X / ice.Size.Y);
        foreach (var (x, y, turn) in (ReadOnlySpan<(float, float, float)>)[(90, 500, 20), (-75, 390, -25), (85, 300, 10)])
            _ = new Image(this, fruit.Piece, x, y, fruit.Piece.WidthIn(130), order: 1) { Turn = turn };
    }
}
