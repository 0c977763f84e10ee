namespace Pipkin.Kit;

/// <summary>Where somebody is at the party.</summary>
/// <param name="Y">How high, if not behind the table.</param>
/// <param name="Size">A giant, or small as a mouse.</param>
/// <param name="Turn">Who hangs there is head down.</param>
public readonly record struct Spot(float X, float? Y = null, float Size = 1, float Turn = 0)
{
    public static implicit operator Spot(float x) => new(x);
}
