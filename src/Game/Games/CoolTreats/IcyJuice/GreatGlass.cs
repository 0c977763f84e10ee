namespace Pipkin.Games.CoolTreats.IcyJuice;

/// <summary>A glass as high as the stall. Whole fruit lies in it, and cream lies on it like a cloud.</summary>
sealed class GreatGlass : Thing
{
    const float Wide = 430, Foot = -425, Fruity = 150;
    static readonly (float X, float Y, float Turn)[] sunk = [(-68, -0.62f, -20), (70, -0.5f, 25)];        // so high, of half the glass
    static readonly Picture[] creams = [Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CreamSwirlBlue];

    public GreatGlass(Game market, Fruit fruit, int number) : base(market, 20, Foot, order: 2)
    {
        var glass = new Vessel(this, Ware.Glass, 0, 0, Wide);
        glass.Position = new(0, glass.Extent.Y);
        glass.Fill(fruit.Colour).Stand();
        _ = new Image(glass, Vessels.Straw, 0.17f * Wide, 0.38f * glass.Extent.Y, 270, order: -1) { Turn = 8 };
        var surface = glass.Middle.Y;
        foreach (var (x, y, turn) in sunk) _ = new Image(glass, fruit.Whole, x, y * glass.Extent.Y, fruit.Whole.WidthIn(Fruity)) { Turn = turn };
        var top = new Afloat(glass, order: 2);
        _ = new Image(top, creams.InTurn(number), 0, surface + 95, 300);
        _ = new Image(top, fruit.Whole, 0, surface + 225, fruit.Whole.WidthIn(120), order: 1);
    }
}
