namespace Pipkin.Kit;

/// <summary>Hot fat or water in a vessel: it bubbles, steams and is heard.</summary>
sealed class Simmer : Thing
{
    readonly Particles bubbles, steam;
    readonly Noise noise;

    public Simmer(Vessel vessel, Sound loop, Spray froth) : base(vessel.Inside, vessel.Middle.X, vessel.Middle.Y, order: Layers.Surface)
    {
        bubbles = new(this, froth);
        steam = new(this, Sprays.Steam, y: 70, order: 1);
        noise = new(this, loop);
    }

    public bool IsOn { set => noise.IsOn = steam.Flows = bubbles.Flows = value; }

    /// <summary>How far beside its middle it steams.</summary>
    public float Aside { set => steam.Position = steam.Position with { X = value }; }

    public void Hiss() => steam.Burst(2);
}
