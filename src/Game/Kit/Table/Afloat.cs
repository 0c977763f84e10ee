namespace Pipkin.Kit;

/// <summary>Whatever stands or floats in a drink goes down with it, nearer to the middle and no wider than the drink: a glass is narrow below.</summary>
/// <param name="x">Where it is in a full glass, from the middle.</param>
public sealed class Afloat(Vessel glass, float x = 0, int order = 0) : Thing(glass, x, 0, order)
{
    readonly float x = x;

    protected override void Advance(float seconds)
    {
        var drink = glass.Inside;
        Scale = new(drink.Scale.X);
        Turn = MathF.Min(15, 0.5f * x) * (drink.Scale.Y - 1);        // in the end it leans against the wall
        Position = new(x * drink.Scale.Y, drink.Position.Y + glass.Middle.Y * (drink.Scale.Y - Scale.X));
    }
}
