namespace Pipkin.Kit;

/// <summary>A pot for the stove: water boils in it.</summary>
public sealed class Pot(Stove stove, float x = 0, float y = 130) : Cookware(stove, Ware.Pot, Loops.Boil, boiling, x, y, 560)
{
    static readonly Spray boiling = new(Interface.Bubble)
    {
        Width = (10, 44), Life = (0.3f, 0.7f), Speed = (5, 30), Gravity = 0, Area = new(150, 34), Rate = 26,
    };

    internal override Picture Drop => Interface.WaterDrop;
}
