namespace Pipkin.Games.Snacks.VeggieBurger;

/// <summary>Whatever comes into a flower pot grows: slices are petals, and stand on a stalk.</summary>
sealed class Flower : Thing
{
    public const float High = 190;                   // its blossom, above the rim

    public Flower(Vessel pot, Picture blossom) : base(pot.Inside, pot.Middle.X, pot.Middle.Y - 40)
    {
        _ = new Image(this, Pictures.Stalk, 0, High / 2, 165);
        _ = new Image(this, blossom, 0, High + 50, 300, order: 1);
    }

    /// <summary>One slice, and others all round it.</summary>
    public static Picture Of(Picture slice)
    {
        const int petals = 6;
        return new Collage($"flower of {slice.Name}", new(440, 440), [.. Enumerable.Range(0, petals).Select(petal =>
        {
            var (sin, cos) = MathF.SinCos(petal * MathF.Tau / petals);
            return (slice, 138 * sin, 138 * cos, 160f);
        }), (slice, 0, 0, 175)]);
    }

    public async Task Grow()
    {
        Scale = new(0.3f, 0);
        Play(Effects.Whistle);
        await ScaleTo(1, 0.6f, ease: Ease.Back);
    }
}
