namespace Pipkin.Games.Desserts.Donut;

/// <summary>
/// After so many donuts Pipkin's tummy is a ball, and the dog takes everything round for one. She heads him up for as long as the child looks on: he flies wherever the
/// finger leads him, she is always below, and each touch knocks him higher.
/// </summary>
sealed class Dumpling : Thing
{
    const float Tummy = 440, Size = 0.86f, Gravity = 1500, Low = -260;
    const float Header = 430, Knock = 500;           // so high he flies, and stays in sight however often he is touched
    readonly Thing sea;
    readonly Character pipkin, dog;
    readonly Image ball;
    Vector2 speed = new(0, 950);
    bool wasDown;
    float side = 1, spin, middle, reach = 700;

    public Dumpling(Game game) : base(game, order: Layers.Controls - 3)
    {
        (pipkin, dog, Position) = (game.Pipkin, game.Guest, game.Pipkin.Place);
        ball = new(this, Pictures.Ball, 0, -70, Tummy, order: 1) { Scale = new(0.4f) };
        pipkin.PutOn(this, 0, 190);
        (pipkin.Order, pipkin.IsOnItsFeet, pipkin.Turn) = (0, false, 0);
        sea = new(game, dog.Place.X, dog.Place.Y, Layers.Friends);
        dog.PutOn(sea, 0, 0);
        dog.IsOnItsFeet = false;
        ScaleTo(Size, 0.5f);
        ball.ScaleTo(1, 0.5f, ease: Ease.Back);
        sea.MoveTo(dog.Place.X, Low, 0.5f);
    }

    /// <summary>From now on she is here, in the middle of something or beside it, and has less room.</summary>
    public void Settle(float x, float y, float reach)
    {
        (middle, this.reach) = (x, reach);
        ScaleTo(0.7f, 0.5f);
        sea.ScaleTo(0.8f, 0.5f);
        sea.MoveTo(x, y, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        var pointer = Scene.Loop.Pointer;
        if (pointer.IsDown && !wasDown) Throw(Knock);
        wasDown = pointer.IsDown;
        var goal = Math.Clamp(wasDown ? pointer.Place.X : middle + 0.6f * side * reach, middle - reach, middle + reach);
        speed = new(2.2f * (goal - Position.X), speed.Y - Gravity * seconds);
        Position += speed * seconds;
        spin = float.Lerp(spin, speed.Y > -500 ? -300 * side : 0, Ease.Follow(5 * seconds));
        Turn += spin * seconds;
        sea.Position = sea.Position with { X = float.Lerp(sea.Position.X, Position.X, Ease.Follow(7 * seconds)) };
        var head = sea.Position.Y + dog.Extent.Y * dog.ScaleInScene.Y + 0.4f * Scale.Y * Tummy;
        if (speed.Y > 0 || Position.Y > head) return;
        Position = Position with { Y = head };
        dog.Squash(0.14f, 0.3f);
        dog.Smile();
        Throw(Header);
    }

    void Throw(float high)
    {
        side = -side;
        speed.Y = MathF.Sqrt(2 * Gravity * MathF.Max(0, high - Position.Y));
        Play(Effects.Boing);
        ball.Squash(0.12f, 0.3f);
        pipkin.OpenMouth(0.5f);
    }
}
