namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Whatever there is to choose from hangs before a mirror: on a board a cat couldn't see herself.</summary>
static class Boudoir
{
    public static Vector2 Place { get; } = new(-15, 450);

    public static TabsLook HandMirrors { get; } = new(Pictures.HandMirror, 140, new(868, 0), new(1150, 0), [new(0, 385), new(-15, 135), new(5, -115)],
        static count => TrayLook.Held(Pictures.LookingGlass, 188, count, y: -65, size: 112, Place)) { Noise = Effects.GlassRing };
}
