namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The tide comes in over the counter, and all that stands there swims: the dish, and whoever is behind it.</summary>
sealed class Sea : Thing
{
    const float Crest = 590, Deep = 700;             // from the middle of its picture up to the waves; how far below its place it lies at first
    static readonly Picture water = Interface.Flood.Recoloured(Palette.Red, Palette.Sky);
    readonly Image[] waves;

    /// <param name="near">How high it is before the dish.</param>
    /// <param name="far">And behind it, if there is any.</param>
    public Sea(Thing parent, float near, float? far = null) : base(parent) =>
        waves = far is { } height ? [Lay(parent, near, 6), Lay(parent, height, 0)] : [Lay(parent, near, 6)];

    /// <summary>Whoever is up to his chest in it.</summary>
    public Character[] Swimmers { private get; init; } = [];

    static Image Lay(Thing parent, float height, int order) =>
        new(parent, water, 0, height - Crest - Deep, 2200, order) { IsFixed = true, LetsPressesThrough = true };

    /// <summary>Here it comes.</summary>
    public async Task Rise()
    {
        Play(Effects.Splash, speed: 0.6f);
        foreach (var wave in waves) wave.MoveTo(wave.Position + new Vector2(0, Deep), 1);
        await After(1);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        for (var i = 0; i < waves.Length; i++) waves[i].Scale = new(1 + 0.04f * MathF.Sin((2 - i) * now), 1 + 0.012f * MathF.Sin(2 * now));
        for (var i = 0; i < Swimmers.Length; i++) Swimmers[i].Aloft = 14 * MathF.Sin(2.2f * now + 2 * i) - 14;
    }
}
