namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>It plays whatever goes onto a burger.</summary>
static class Jukebox
{
    static readonly Vector2 slot = new(-692, 270);

    /// <summary>Three records on a rail, each with something to choose on it.</summary>
    public static TrayLook Records(float x = 0) =>
        TrayLook.Held(Pictures.Record, 215, 3, y: -14, size: 118, new(x, 412)) with { Shut = slot, Gone = slot, Grows = true, Noise = Effects.Chime };
}
