/*
 * Builds a flying duck with a basket hung beneath her, and moves them in Advance. The constructor
 * seats both friends and hides the duck's arms in favour of wings. Advance eases the whole towards
 * the pointer, and takes tilt, basket swing and wing beat from the way made in that step. The same
 * way adds up in flown, which decides when Hatch adds a duckling to brood. Follow comes last,
 * since it pulls the brood after her new position.
 */
namespace Pipkin.Games.Snacks.Samosa;

/// <summary>Whoever is afraid of flying has wings of her own. She flies after the finger, with the basket and Pipkin in it, and whoever hatches on the way comes along.</summary>
sealed class Soaring : Thing
{
    const float Size = 0.7f, Root = 0.33f, Long = 500, Feet = -262, Rim = -345, Apart = 190, Far = 400;
    const int Most = 3;                              // ducklings
    static readonly (Vector2 Low, Vector2 High) air = (new(-680, 215), new(-520, 325));          // beside what is served there
    readonly Thing basket;
    readonly Thing[] wings;
    readonly List<Image> brood = [];
    Spring swing;
    float beat, flown;

    public Soaring(SamosaGame game, Character duck, Character guest) : base(game, 0, -900, Layers.Controls - 3)
    {
        Scale = new(0.92f);
        basket = new(this, 0, Feet);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) new Band(basket, Palette.Crust, 20).Lie(Vector2.Zero, new(side * 150, -60), new(side * 205, Rim + 70));
        _ = new Image(basket, Pictures.Gondola, 0, Rim - 60, 470, order: 2);
        guest.Sit(basket, new(0, Rim + 118), Size, order: 1);
        duck.Sit(this, Vector2.Zero, Size, order: 1);
        var wide = 2 * duck.Extent.X;
        _ = new Image(duck, Pictures.DuckBelly, 0, -0.9f * wide, wide, order: 1) { LetsPressesThrough = true };
        // A scale of -1 mirrors the left wing, so both get the same picture at the same offset.
        // Advance reads that sign again to turn them in opposite directions.
        wings = [.. new[] { -1, 1 }.Select(side => new Thing(duck, side * Root * wide, -0.45f * wide, order: -1) { Scale = new(side, 1) })];
        foreach (var wing in wings) _ = new Image(wing, Pictures.DuckPinion, 0.42f * Long, 30, Long) { LetsPressesThrough = true };
        foreach (var arm in (Arm[])[duck.Left, duck.Right]) arm.IsVisible = false;
    }

    protected override void Advance(float seconds)
    {
        var goal = Vector2.Clamp(Scene.Loop.Pointer.Place, air.Low, air.High) + new Vector2(0, 18 * MathF.Sin(2 * Scene.Clock.Now));
        var way = (goal - Position) * Ease.Follow(3.5f * seconds);
        Position += way;
        // Divided by the time, so that the tilt does not depend on the frame rate: at 500 to the
        // right the basket aims for -15 degrees and she leans by -6.
        var speed = way.X / seconds;
        (swing.Aim, Turn) = (Math.Clamp(-0.03f * speed, -32, 32), Math.Clamp(-0.012f * speed, -14, 14));
        swing.Pull(40, 2.5f, seconds);
        basket.Turn = swing.Value;
        beat += (7 + 0.01f * way.Length() / seconds) * seconds;
        foreach (var wing in wings) wing.Turn = wing.Scale.X * (8 + 26 * MathF.Sin(beat));
        flown += way.Length();
        // Hatch sets flown back to zero, so each duckling needs more than 400 units since the
        // last. Her bobbing counts as well, even when the finger rests.
        if (flown > Far && brood.Count < Most) Hatch();
        Follow();
    }

    /// <summary>This time it is for joy.</summary>
    void Hatch()
    {
        flown = 0;
        Play(Effects.Pop, speed: 0.8f + 0.08f * brood.Count);
        Play(Effects.Squeak, speed: 1.4f, delay: 0.2f);
        var duckling = new Image(Scene, Pictures.Duckling, Position.X, Position.Y - 150, 165, Layers.Controls - 4) { Scale = new(0.2f) };
        _ = new Wings(duckling, Palette.Butter, 290);
        duckling.ScaleTo(1, 0.4f, ease: Ease.Back);
        brood.Add(duckling);
    }

    /// <summary>Each after the one before it.</summary>
    void Follow()
    {
        var (before, far) = (Position, 2.3f * Apart);
        foreach (var duckling in brood)
        {
            var way = duckling.Position - before;
            // Only who lags too far is pulled, straight towards the one before: the first from
            // beyond 437 units behind her, the others from beyond 190. Nearer ones stay where they
            // are.
            if (way.Length() > far) duckling.Position = before + way * (far / way.Length());
            (before, far) = (duckling.Position, Apart);
        }
    }
}
