namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The edge of the sea, which is high when the child comes. Pulled up the beach and let go, it breaks, and runs back.</summary>
sealed class Surf : Thing
{
    const float Ebb = -478, Flood = 370, Middle = -290, Crest = 45;
    readonly Image water;                            // however the hand pulls, it reaches from one end of the beach to the other
    readonly Particles foam;

    /// <param name="colour">Of all that has been poured into it.</param>
    public Surf(Panel beach, Palette colour) : base(beach, Middle, Ebb + Flood, order: 6)
    {
        IsLoose = true;
        water = new(beach, Pictures.Wave.Recoloured(Palette.Sky, colour), width: 2240, order: 6) { Opacity = 0.88f, LetsPressesThrough = true };
        foam = new(water, Sprays.Spatter(Interface.WaterDrop) with { Area = new(700, 10) }, 0, 275, order: 1);
        Run();
    }

    public async Task Break(int drops)
    {
        StayHere();
        Play(Effects.Splash);
        foam.Burst(drops);
        await MoveTo(Middle, Ebb, 0.33f, ease: Ease.InOut);
    }

    void Run() => water.Position = new(90 * MathF.Sin(Scene.Clock.Now), Math.Clamp(Position.Y, Ebb, Ebb + Flood) - 275);
    protected override void Advance(float seconds) => Run();
    public override Vector2 Extent => new(960, Crest);
    protected override bool Shows(Vector2 local, float margin) => local.Y < Crest + margin;
}
