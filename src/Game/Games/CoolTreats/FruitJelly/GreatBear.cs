namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>A bear of jelly as high as the cave, with whole fruit in its paws and cream on its head. Its tummy is a window: two live in there, who needn't
/// move out. Its head comes down with what is left, and smiles to the last.</summary>
sealed class GreatBear : Thing
{
    const float Wide = 960, Middle = -46;
    static readonly (float X, float Y, float Turn)[] sunk = [(-345, -35, -20), (345, -35, 20), (-335, -340, 15), (335, -340, -15)];

    public GreatBear(Game cave, Flavour flavour) : base(cave, 0, Middle, Layers.Friends - 1)
    {
        var inside = new Crop(this, 0, -185, 440, 390, order: -1);
        _ = new Image(inside, Pictures.Cave, width: 410);
        foreach (var (x, width) in ((float, float)[])[(-78, 165), (80, 200)]) _ = new Image(inside, Pictures.Skater, x, -20, width);
        _ = new Image(this, Pictures.GreatBear.Recoloured(Palette.Berry, flavour.Colour), width: Wide);
        foreach (var (x, y, turn) in sunk) _ = new Image(this, flavour.Inside, x, y, flavour.Inside.WidthIn(120), order: 1) { Turn = turn, Opacity = 0.8f };
        var head = new Crop(this, 0, 276, 780, 608, order: 2);
        _ = new Image(head, Pictures.GreatBearHead.Recoloured(Palette.Berry, flavour.Colour), 0, -61, Wide);
        _ = new Image(head, Sweets.CreamSwirlWhite, 0, 154, 230, order: 1);
        _ = new Image(head, Sweets.Cherry, 6, 252, 84, order: 2);
    }
}
