namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>The sea has come in, and all that stood on the beach swims. As the glass gets empty, it goes out again.</summary>
sealed class Tide : Thing
{
    const float Wide = 2160, Out = 640;
    readonly Character[] swimmers;
    readonly (Image Wave, float High)[] waves;
    float level;

    /// <param name="glass">It swims between the waves.</param>
    public Tide(Game game, Thing glass, params Character[] swimmers) : base(game)
    {
        this.swimmers = swimmers;
        waves = [(Wave(Layers.Friends), 20), (Wave(glass.Order + 1), -300)];

        Image Wave(int order) => new(game, Pictures.Tide, 0, -1000, Wide, order) { IsFixed = true, LetsPressesThrough = true };
    }

    /// <summary>How high it is, from 0 to 1.</summary>
    public float Level { get; set; }

    protected override void Advance(float seconds)
    {
        level = float.Lerp(level, Level, Ease.Follow(2 * seconds));
        var now = Scene.Clock.Now;
        foreach (var (i, (wave, high)) in waves.Index())
            wave.Position = new(90 * MathF.Sin(0.9f * now + 2 * i), high - wave.Height / 2 - Out * (1 - level) + 10 * MathF.Sin(1.7f * now + i));
        foreach (var (i, swimmer) in swimmers.Index()) swimmer.Aloft = level * (50 + 22 * MathF.Sin(1.7f * now + 2 * i));
    }
}
