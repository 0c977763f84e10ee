namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>The big cups in which both batters are made.</summary>
static class Teacup
{
    public static readonly Ware Pink = Painted(Palette.Pink), Teal = Painted(Palette.Teal);

    public static void AddHandle(Vessel cup) =>
        _ = new Image(cup, Pictures.Handle.Recoloured(Palette.Pink, cup.Ware == Teal ? Palette.Teal : Palette.Pink), 0.546f * cup.Width, -10, 0.27f * cup.Width, order: -2);

    static Ware Painted(Palette colour) => Ware.BowlRed with
    {
        Back = Pictures.BigCupBack.Recoloured(Palette.Pink, colour),
        Front = Pictures.BigCupFront.Recoloured(Palette.Pink, colour),
    };
}
