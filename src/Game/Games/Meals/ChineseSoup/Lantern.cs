/*
 * Hangs a vegetable's picture before a glow and a frame, invisible at first, so whoever makes one
 * has to pop it up.
 */
namespace Pipkin.Games.Meals.ChineseSoup;

/// <summary>A vegetable that hangs in the night sky, lit from within.</summary>
sealed class Lantern : Thing
{
    public Lantern(Thing parent, Picture look, float width, Vector2 place) : base(parent, place.X, place.Y, order: 3)
    {
        IsVisible = false;
        _ = new Image(this, Interface.Glow, width: 2.1f * width, order: -2) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.LanternFrame, 0, 0.05f * width, 1.02f * width, order: -1);
        _ = new Image(this, look, width: width);
    }

    /// <summary>
    /// It sways 5 degrees either way, and its x shifts the phase against its neighbours.
    /// </summary>
    protected override void Advance(float seconds) => Turn = 5 * MathF.Sin(1.7f * Scene.Clock.Now + Position.X);
}
