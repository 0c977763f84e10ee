namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The tide comes in over the counter, and what stands there swims.</summary>
sealed class Sea : Thing
{
    const float Crest = 590, Deep = 700;             // from the middle of its picture up to the waves; how far below its place it lies at first
    static readonly Picture water = Interface.Flood.Recoloured(Palette.Red, Palette.Sky);
    public static readonly Spray Foam = new(Interface.WaterDrop) { Width = (60, 30), Life = (0.6f, 1), Speed = (500, 1000), Direction = 90, Spread = 70, Gravity = 1900,
        Area = new(150, 10) };
    readonly Image wave;

    /// <param name="near">How high it is before the dish.</param>
    /// <param name="order">What is behind it stands in it.</param>
    public Sea(Thing parent, float near, int order = 6) : base(parent, order: order) =>
        wave = new(this, water, 0, near - Crest - Deep, 2200) { IsFixed = true, LetsPressesThrough = true };

    /// <summary>Here it comes.</summary>
    public async Task Rise()
    {
        Play(Effects.Splash, speed: 0.6f);
        await wave.MoveTo(wave.Position + new Vector2(0, Deep), 1);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        wave.Scale = new(1 + 0.04f * MathF.Sin(2 * now), 1 + 0.012f * MathF.Sin(2 * now));
    }
}
