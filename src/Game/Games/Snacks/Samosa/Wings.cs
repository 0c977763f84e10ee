namespace Pipkin.Games.Snacks.Samosa;

/// <summary>They make a plane of whatever has them, with coloured smoke for the loops.</summary>
sealed class Wings : Image
{
    const float Gap = 0.03f;
    readonly Particles smoke;
    float due;

    public Wings(Item plane, Palette colour) : this(plane, colour, plane.Width + 130) { }

    /// <param name="width">From tip to tip.</param>
    public Wings(Thing plane, Palette colour, float width) : base(plane, Pictures.Wings.Recoloured(Palette.Red, colour), 0, 0, width, order: -1) =>
        smoke = new(plane.Parent!, new(Pictures.Smoke.Recoloured(Palette.Red, colour)) { Width = (40, 85), Life = (0.8f, 1.3f), Speed = (0, 30), Gravity = 0, Opacity = 0.6f });

    public bool Smoke { get; set; }

    protected override void Advance(float seconds)
    {
        if (!Smoke) return;
        for (due += seconds; due >= Gap; due -= Gap) smoke.Burst(1, smoke.ToLocal(Place));
    }
}
