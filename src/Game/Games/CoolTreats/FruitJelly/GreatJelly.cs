namespace Pipkin.Games.CoolTreats.FruitJelly;

/// <summary>
/// As high as the cave, and of jelly. First a bear: its tummy is a window, and two live in there. Its head comes down with what is left, in its scarf, and smiles to the last.
/// Then a mammoth comes out of the ice, and at last an igloo of all flavours. Somebody lives everywhere.
/// </summary>
sealed class GreatJelly : Thing
{
    /// <summary>How many there are before the next bear.</summary>
    public const int Kinds = 3;
    const float Wide = 960, Middle = -46;
    static readonly (float X, float Y, float Turn)[] sunk = [(-345, -35, -20), (345, -35, 20), (-335, -340, 15), (335, -340, -15)];

    public GreatJelly(Game cave, Flavour flavour, int number) : base(cave, 0, Middle, Layers.Friends - 1)
    {
        switch (number % Kinds)
        {
            case 0: MakeBear(flavour); break;
            case 1: MakeMammoth(flavour); break;
            default: Build(); break;
        }
    }

    void MakeBear(Flavour flavour)
    {
        var inside = new Crop(this, 0, -185, 440, 390, order: -1);
        _ = new Image(inside, Pictures.Cave, width: 410);
        foreach (var (x, width) in ((float, float)[])[(-78, 165), (80, 200)]) _ = new Image(inside, Pictures.Skater, x, -20, width);
        _ = new Image(this, Pictures.GreatBear.Recoloured(Palette.Berry, flavour.Colour), width: Wide);
        foreach (var (x, y, turn) in sunk) _ = new Image(this, flavour.Inside, x, y, flavour.Inside.WidthIn(120), order: 1) { Turn = turn, Opacity = 0.8f };
        var head = new Crop(this, 0, 196, 780, 768, order: 2);       // its scarf hangs over whatever has been bitten
        _ = new Image(head, Pictures.GreatBearHead.Recoloured(Palette.Berry, flavour.Colour), 0, 19, Wide);
        _ = new Image(head, Pictures.Scarf, 10, -262, 560, order: 1);
        _ = new Image(head, Sweets.CreamSwirlWhite, 0, 234, 230, order: 1);
        _ = new Image(head, Sweets.Cherry, 6, 332, 84, order: 2);
    }

    /// <summary>He has had a lodger for some thousand years.</summary>
    void MakeMammoth(Flavour flavour)
    {
        var inside = new Crop(this, 0, -40, 560, 640, order: -1);
        foreach (var (x, y, width) in ((float, float, float)[])[(-130, -60, 200), (120, 60, 230)]) _ = new Image(inside, Pictures.Skater, x, y, width);
        _ = new Image(this, Pictures.GreatMammoth.Recoloured(Palette.Berry, flavour.Colour), width: Wide);
        _ = new Image(this, Sweets.Cherry, 10, 460, 120, order: 1);
    }

    void Build()
    {
        _ = new Image(this, Pictures.GreatIgloo, 0, -20, 1060);
        _ = new Image(this, Sweets.Cherry, 0, 390, 130, order: 1);
        var door = new Crop(this, 0, -270, 300, 400, order: 2);
        _ = new Image(door, Pictures.Skater, 0, -20, 235);
    }
}
