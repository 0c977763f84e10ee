namespace Pipkin.Kit;

/// <summary>A pot for the stove: water boils in it.</summary>
public sealed class Pot(Stove stove, float y = 130, float width = 560, Ware? ware = null) : Cookware(stove, ware ?? Ware.Pot.In(stove), Loops.Boil, boiling, 0, y, width)
{
    static readonly Spray boiling = new(Interface.Bubble)
    {
        Width = (10, 44), Life = (0.3f, 0.7f), Speed = (5, 30), Gravity = 0, Area = new(150, 34), Rate = 26,
    };

    internal override Picture Drop => Interface.WaterDrop;
}
