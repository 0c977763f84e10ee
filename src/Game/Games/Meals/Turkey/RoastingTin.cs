namespace Pipkin.Games.Meals.Turkey;

/// <summary>A roasting tin for the stove, with room for a whole bird.</summary>
public sealed class RoastingTin : Cookware
{
    public RoastingTin(Stove stove) : base(stove, Ware.RoastingTin, Loops.Sizzle, FryingPan.Fat, 0, 90, 700) =>
        stove.Top.Order = 1;                         // wider than the fire: all flames are under it
}
