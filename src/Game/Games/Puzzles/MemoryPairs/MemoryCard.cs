using SkiaSharp;
namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>A window that turns by itself to the side it should show, shut or lit, so it can be turned back at any moment.</summary>
public sealed class MemoryCard : Thing
{
    /// <summary>Its height for a width of one.</summary>
    public const float Shape = 1.1f;
    static readonly SKColor dusk = new(138, 144, 214);
    const float Seconds = 0.45f, Lift = 0.1f, Blinks = 1.6f, Blink = 0.14f, Breath = 0.02f, Waking = 0.3f;
    readonly Picture backImage, frontImage;
    readonly Image side, shadow;
    readonly Thing front;                            // what is seen of it only then, until somebody takes the food
    bool isNear;                                     // to the finger
    bool isLit;                                      // by that, or from inside
    float turned;                                    // from 0, face down, to 1
    bool isAwake;                                    // somebody has looked in, and it is dark again. But who can sleep now?
    float awake;                                     // seconds since it was woken. Below zero it has nodded off again

    public MemoryCard(Thing table, Picture food, Palette colour, Palette cap, float width) : base(table)
    {
        Colour = cap;
        backImage = Pictures.WindowClosed.Recoloured(Palette.Teal, colour);
        frontImage = Pictures.WindowLit.Recoloured(Palette.Teal, colour);
        shadow = new(this, Pictures.WindowShadow, width: width) { LetsPressesThrough = true };
        side = new(this, backImage, width: width) { Tint = dusk };
        front = new(side) { LetsPressesThrough = true };
        Food = new(front, food, 0, -0.1f * width, width * MathF.Min(0.9f, 0.74f * MathF.Sqrt(food.Size.X / food.Size.Y))) { LetsPressesThrough = true };
        Eyes = new(Food, Pictures.Eyes, 0, 0.06f * width, 0.36f * width) { LetsPressesThrough = true };
        Cap = new(front, Pictures.Nightcap.Recoloured(Palette.Berry, cap), 0, TopOf(food, Food.Width) + 0.06f * width, 0.32f * width, order: 2)
            { Turn = 8, LetsPressesThrough = true };
    }

    /// <summary>Where a cap sits on food that is so wide, seen from its middle.</summary>
    public static float TopOf(Picture food, float width)
    {
        var top = width * food.Size.Y / food.Size.X / 2;
        while (!food.CoversAround(new(0, top), width)) top -= 4;
        return top;
    }

    public Image Food { get; }
    public Image Eyes { get; }
    public Image Cap { get; }
    /// <summary>Of its cap.</summary>
    public Palette Colour { get; }
    public MemoryCard Twin { get; set; } = null!;
    public bool IsFlipped { get; private set; }

    public void FlipCard()
    {
        IsFlipped = true;
        Play(Effects.TileFlip);
        Play(Effects.Switch);
        Cap.Hop(0.5f * Cap.Width, 2 * Seconds);
    }

    public void FlipBack()
    {
        (IsFlipped, isAwake) = (false, true);
        Play(Effects.TileFlip);
    }

    /// <summary>Nobody turns this light off any more, and it falls on the wall, too.</summary>
    public void Shine()
    {
        var glow = new Image(this, Interface.Glow, width: 2.3f * side.Width, order: -1) { LetsPressesThrough = true, Opacity = 0 };
        glow.FadeTo(0.9f, 0.5f);
    }

    public async Task Yawn()
    {
        Play(Effects.Yawn, speed: 1.5f);
        awake = -0.4f;
        await Food.Grow(0.16f, 0.7f);
    }

    /// <summary>So tired that it grabs somebody else's cap. But that's not his! And back it flies.</summary>
    public async Task TryOn(Vector2 other)
    {
        const float seconds = 0.4f;
        var (home, turn) = (Cap.Position, Cap.Turn);
        Cap.IsOnTop = true;
        await Cap.JumpTo(front.ToLocal(other), 120, seconds, turn: turn + 360);
        await Cap.JumpTo(home, 120, seconds, turn: turn);
        Cap.IsOnTop = false;
    }

    /// <summary>So loud that its own cap flies up.</summary>
    public async Task Snore()
    {
        Play(Effects.Snore, speed: 1.3f);
        awake = -1;
        Food.Squash(0.1f, 0.8f);
        await Cap.Hop(0.6f * Cap.Width, 0.8f);
    }

    /// <summary>Whoever was woken once can't keep still when the finger comes near his twin.</summary>
    void Giggle()
    {
        Play(Effects.Giggle, speed: 1.4f);
        Wobble(10, 0.8f);
        Punch(0.1f, 0.8f);
    }

    protected override void Advance(float seconds)
    {
        (var wasNear, isNear) = (isNear, Covers(Scene.Loop.Pointer.Place));
        if (isNear && !wasNear && Twin is { isAwake: true, IsFlipped: false }) Twin.Giggle();
        if (isLit != (isNear || turned > 0)) side.TintTo((isLit = !isLit) ? SKColors.White : dusk, 0.2f);
        turned = Math.Clamp(turned + (IsFlipped ? seconds : -seconds) / Seconds, 0, 1);
        var (height, width) = MathF.SinCos(turned * MathF.PI);
        side.Picture = width < 0 ? frontImage : backImage;
        front.IsVisible = width < 0;
        awake = IsFlipped ? awake + seconds : 0;
        Eyes.Picture = awake < Waking || awake % Blinks > Blinks - Blink ? Pictures.EyesShut : Pictures.Eyes;
        var breath = turned > 0 ? 0 : Breath * MathF.Sin(2 * Scene.Clock.Now);       // the whole house is asleep
        side.Scale = shadow.Scale = new Vector2(MathF.Abs(width), 1 + breath) * (1 + Lift * height);
        shadow.Position = new Vector2(0.02f, -0.035f) * side.Width * (1 + 2 * height);
    }
}
