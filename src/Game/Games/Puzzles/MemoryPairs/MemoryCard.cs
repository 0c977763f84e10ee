namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A window that turns by itself to the side it should show, shut or lit, so it can be turned back at any moment.</summary>
sealed class MemoryCard : Thing
{
    /// <summary>Its height for a width of one.</summary>
    public const float Shape = 1.1f;
    const float Seconds = 0.45f, Lift = 0.1f, Blinks = 1.6f, Blink = 0.14f;
    readonly Picture backImage, frontImage;
    readonly Image side, shadow;
    readonly Thing front;                            // what is seen of it only then, until somebody takes the food
    float turned;                                    // from 0, face down, to 1
    float awake;                                     // seconds since it was woken

    public MemoryCard(Thing table, Picture food, Palette colour, float width) : base(table)
    {
        backImage = Pictures.WindowClosed.Recoloured(Palette.Teal, colour);
        frontImage = Pictures.WindowLit.Recoloured(Palette.Teal, colour);
        shadow = new(this, Pictures.WindowShadow, width: width) { LetsPressesThrough = true };
        side = new(this, backImage, width: width);
        front = new(side) { LetsPressesThrough = true };
        Food = new(front, food, 0, -0.08f * width, width * MathF.Min(0.78f, 0.64f * MathF.Sqrt(food.Size.X / food.Size.Y))) { LetsPressesThrough = true };
        Eyes = new(Food, Pictures.Eyes, 0, 0.06f * width, 0.36f * width) { LetsPressesThrough = true };
        var top = Food.Height / 2;
        while (!food.CoversAround(new(0, top), Food.Width)) top -= 4;
        Cap = new(front, Pictures.Nightcap, 0, top + 0.06f * width, 0.32f * width, order: 2) { Turn = 8, LetsPressesThrough = true };
    }

    public Image Food { get; }
    public Image Eyes { get; }
    public Image Cap { get; }
    public MemoryCard Twin { get; set; } = null!;
    public bool IsFlipped { get; private set; }
    /// <summary>Somebody has looked in, and it is dark again. But who can sleep now?</summary>
    public bool IsAwake { get; private set; }

    public void FlipCard()
    {
        IsFlipped = true;
        Play(Effects.TileFlip);
        Play(Effects.Switch);
        Cap.Hop(0.5f * Cap.Width, 2 * Seconds);
    }

    public void FlipBack()
    {
        (IsFlipped, IsAwake) = (false, true);
        Play(Effects.TileFlip);
    }

    public void Giggle()
    {
        Play(Effects.Giggle, speed: 1.4f);
        Wobble(10, 0.8f);
        Punch(0.1f, 0.8f);
    }

    protected override void Advance(float seconds)
    {
        turned = Math.Clamp(turned + (IsFlipped ? seconds : -seconds) / Seconds, 0, 1);
        var (height, width) = MathF.SinCos(turned * MathF.PI);
        side.Picture = width < 0 ? frontImage : backImage;
        front.IsVisible = width < 0;
        awake = IsFlipped ? awake + seconds : 0;
        Eyes.Scale = new(1, awake % Blinks < Blink ? 0.1f : 1);
        side.Scale = shadow.Scale = new Vector2(MathF.Abs(width), 1) * (1 + Lift * height);
        shadow.Position = new Vector2(0.02f, -0.035f) * side.Width * (1 + 2 * height);
    }
}
