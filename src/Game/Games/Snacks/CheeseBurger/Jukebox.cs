namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>It plays whatever goes onto a burger.</summary>
static class Jukebox
{
    static readonly Vector2 slot = new(-692, 270);

    /// <summary>Three records, each with something to choose on it.</summary>
    public static TrayLook Records(float x = 0) =>
        TrayLook.Held(Pictures.Record, 215, 3, y: 0, size: 125, new(x, 415)) with { Shut = slot, Gone = slot, Grows = true, Noise = Effects.Chime };
}
