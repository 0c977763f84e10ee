namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>Somebody out of the hotel, with his nightcap on. He looks out over whatever lies before him.</summary>
sealed class Sleeper : Image
{
    const float Wide = 400, High = 600, Broad = 380;             // of his picture: his feet are at its lower edge
    readonly float eyes;                             // how high they are
    Vector2 seat;

    public Sleeper(Thing bed, Picture food, Palette cap) : base(bed, Dressed(food, cap), width: Wide)
    {
        eyes = 0.58f * HeightOf(food) - High / 2;
        WhenTouched = () =>
        {
            Play(Effects.Giggle, speed: 1.4f);
            Hop(90, 0.6f);
        };
    }

    static float HeightOf(Picture food) => food.WidthIn(Broad) * food.Size.Y / food.Size.X;

    static Collage Dressed(Picture food, Palette cap)
    {
        var (width, height) = (food.WidthIn(Broad), HeightOf(food));
        var middle = (height - High) / 2;
        return new($"sleepy {food.Name}", new(Wide, High),
            (food, 0, middle, width), (Pictures.Eyes, 0, middle + 0.08f * height, 0.42f * Wide),
            (Pictures.Nightcap.Recoloured(Palette.Berry, cap), 10, middle + MemoryCard.TopOf(food, width) + 50, 0.42f * Wide));
    }

    /// <param name="room">From one to the next.</param>
    public void Lie(float x, int row, float room)
    {
        Scale = new(1.2f * room / Wide);
        (seat, Order) = (new(x, row * 0.95f * room), -row);
    }

    /// <summary>So high is what he looks out over.</summary>
    public void Rise(float hem) => Position = seat + new Vector2(0, MathF.Max(Scale.Y * High / 2 - 440, hem + Scale.Y * (175 - eyes)));
}
