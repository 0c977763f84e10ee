namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>The tide comes in over the counter, and all that stands there swims: the dish, and whoever is behind it.</summary>
sealed class Sea : Thing
{
    const float Crest = 590, Deep = 700;             // of the picture: from its middle up to its waves; how far below it lies at first
    static readonly Picture water = Interface.Flood.Recoloured(Palette.Red, Palette.Sky);
    readonly (Image Wave, float Speed)[] waves;

    /// <param name="far">How high the water is behind the dish, if there is any.</param>
    public Sea(Thing parent, float near, float? far = null) : base(parent, 0, -Deep)
    {
        (IsFixed, LetsPressesThrough) = (true, true);
        waves = [(Lay(parent, near, 6), 60), .. far is { } height ? [(Lay(parent, height, 0), -35)] : Array.Empty<(Image, float)>()];
    }

    /// <summary>Whoever is up to his chest in it.</summary>
    public Character[] Swimmers { private get; init; } = [];

    Image Lay(Thing parent, float height, int order) => new(parent, water, 0, height - Crest - Deep, 2200, order) { IsFixed = true, LetsPressesThrough = true };

    /// <summary>Here it comes.</summary>
    public async Task Rise()
    {
        Play(Effects.Splash, speed: 0.6f);
        foreach (var (wave, _) in waves) wave.MoveTo(wave.Position + new Vector2(0, Deep), 1);
        await After(1);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        foreach (var (wave, speed) in waves) wave.Scale = new(1 + 0.04f * MathF.Sin(now * speed / 30), 1 + 0.012f * MathF.Sin(2 * now));
        foreach (var (i, swimmer) in Swimmers.Index()) swimmer.Aloft = 14 * MathF.Sin(2.2f * now + 2 * i) - 14;
    }
}
