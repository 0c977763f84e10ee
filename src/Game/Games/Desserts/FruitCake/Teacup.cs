namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Teacups to ride in, and the big ones in which both batters are made.</summary>
static class Teacup
{
    public static readonly Ware Pink = Painted(Palette.Pink), Teal = Painted(Palette.Teal);

    public static Image AddHandle(Vessel cup) =>
        new(cup, Pictures.Handle.Recoloured(Palette.Pink, cup.Ware == Teal ? Palette.Teal : Palette.Pink), 0.546f * cup.Width, -10, 0.27f * cup.Width, order: -2);

    /// <summary>A small one that somebody or something sits in.</summary>
    public static Image With(Thing parent, Picture rider, float width, float high, float turn = 0, float size = 190)
    {
        var cup = new Image(parent, Pictures.Teacup, 0, 0, size);
        _ = new Image(cup, rider, -0.07f * size, high, width, order: -1) { Turn = turn };
        return cup;
    }

    static Ware Painted(Palette colour) => Ware.BowlRed with
    {
        Back = Pictures.BigCupBack.Recoloured(Palette.Pink, colour),
        Front = Pictures.BigCupFront.Recoloured(Palette.Pink, colour),
    };
}
