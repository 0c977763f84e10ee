namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The edge of the sea, which is high when the child comes. Pulled up the beach and let go, it breaks, and runs back.</summary>
sealed class Surf : Thing
{
    const float Ebb = -478, Flood = 370, Middle = -290;
    readonly Image water;
    readonly Particles foam;

    public Surf(Panel beach) : base(beach, Middle, Ebb + Flood, order: 6)
    {
        IsLoose = true;
        water = new(this, Pictures.Wave.Recoloured(Palette.Sky, Palette.Teal), 0, -275, 2240) { Opacity = 0.88f };
        foam = new(this, Sprays.Spatter(Interface.WaterDrop) with { Area = new(700, 10) }, order: 1);
    }

    public async Task Break(int drops)
    {
        StayHere();
        Play(Effects.Splash);
        foam.Burst(drops);
        await MoveTo(Middle, Ebb, 0.33f, ease: Ease.InOut);
    }

    protected override void Advance(float seconds)
    {
        water.Position = water.Position with { X = 90 * MathF.Sin(Scene.Clock.Now) - Middle };
        if (Scene.Loop.Pointer.Held == this) Position = new(Middle, Math.Clamp(Position.Y, Ebb, Ebb + Flood));
    }
}
