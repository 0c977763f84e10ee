/*
 * Draws a butterfly from two waffles and a wafer roll, and flaps it by the scene's clock.
 */
namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Two waffles that flap.</summary>
sealed class Butterfly : Thing
{
    const float Wide = 130;
    readonly Image[] wings;

    public Butterfly(Thing parent) : base(parent)
    {
        wings = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Sweets.Waffle, width: Wide) { LetsPressesThrough = true })];
        _ = new Image(this, Sweets.WaferRoll, 0, -6, Sweets.WaferRoll.WidthIn(140), order: 1) { LetsPressesThrough = true };
    }

    protected override void Advance(float seconds)
    {
        var open = 0.3f + 0.7f * MathF.Abs(MathF.Sin(9 * Scene.Clock.Now));
        // The inner edge stays 8 from the middle however far the wing is open: at 1 its centre is
        // at 73 and half its width 65, at 0.3 they are 27.5 and 19.5.
        foreach (var (wing, side) in wings.Zip([-1, 1])) (wing.Scale, wing.Position) = (new(open * side, 1), new(side * (8 + open * Wide / 2), 0));
    }
}
