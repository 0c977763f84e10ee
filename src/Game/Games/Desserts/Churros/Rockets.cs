namespace Pipkin.Games.Desserts.Churros;

/// <summary>Rockets stand behind the dish, each with something else in it: a finger that runs along sets them all off. Castanets lead from kind to kind.</summary>
static class Rockets
{
    const float High = 375;                          // over the fair

    public static TabsLook Castanets { get; } = new(Pictures.Castanet, 145, new(838, 0), new(1150, 0), [new(0, 425), new(-20, 255), new(10, 85), new(-15, -85)],
        static count => TrayLook.Held(Pictures.Rocket, 140, count, y: 7, size: 88, open: new(-85, 165)) with { IsPlayed = true }) { Noise = Effects.Castanet };

    /// <summary>This flies up from there, and becomes a ring of its like in the sky.</summary>
    /// <param name="x">Above which place of the scene.</param>
    /// <param name="sparks">What it bursts into, if not into its like.</param>
    public static async Task Launch(Image load, float x, Picture? sparks = null)
    {
        const float seconds = 0.25f, gone = 1;
        var (scene, sky) = (load.Scene, new Vector2(x, High));
        var rocket = new Image(load, Pictures.Rocket, width: 1.6f * load.Width, order: -1) { LetsPressesThrough = true };
        load.Play(Effects.WhooshIn);
        await load.MoveTo(load.Parent!.ToLocal(sky), seconds);
        rocket.Remove();
        load.Play(Effects.StarBurst);
        var burst = new Spray(sparks ?? load.Picture) { Width = (96, 50), Life = (0.6f, 0.8f), Speed = (420, 460), Gravity = 350, Spin = 90 };
        var ring = new Particles(scene, burst, sky.X, sky.Y, Layers.Controls - 2);
        ring.Burst(14);
        Alongside(Fade());

        async Task Fade()
        {
            await After(gone);
            ring.Remove();
        }
    }
}
