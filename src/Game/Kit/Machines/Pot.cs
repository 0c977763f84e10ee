namespace Pipkin.Kit;

/// <summary>A pot for the stove: water boils in it.</summary>
public sealed class Pot : Cookware
{
    static readonly Spray boiling = new(Interface.Bubble)
    {
        Width = (10, 44), Life = (0.3f, 0.7f), Speed = (5, 30), Gravity = 0, Area = new(150, 34), Rate = 26,
    };

    public Pot(Stove stove, float y = 130, float width = 560, Ware? ware = null) : this(stove, stove.Top, ware ?? Ware.Pot.In(stove), 0, y, width) { }

    /// <summary>No pot, but whatever else this heats.</summary>
    public Pot(Machine fire, Thing top, Ware ware, float x, float y, float width) : base(fire, top, ware, Loops.Boil, boiling, x, y, width) { }

    internal override Picture Drop => Interface.WaterDrop;
}
