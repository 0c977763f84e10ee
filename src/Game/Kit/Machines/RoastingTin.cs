namespace Pipkin.Kit;

/// <summary>A roasting tin for the stove, with room for a whole bird.</summary>
public sealed class RoastingTin(Stove stove, float x = 0, float y = 30) : Cookware(stove, Ware.RoastingTin, Loops.Sizzle, FryingPan.Fat, x, y, 700);
