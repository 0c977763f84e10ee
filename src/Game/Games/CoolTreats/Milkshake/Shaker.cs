namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>A big glass that goes wherever the child's hand shakes it. Whoever only taps or holds it shakes it, too.</summary>
sealed class Shaker : Vessel
{
    const float Wide = 420, Unit = Wide / 400, Spring = 320, Friction = 13, Push = 2100, Still = 70;
    static readonly Vector2 lowest = new(-260, -50), highest = new(260, 230);
    static readonly Ware glass = new(Pictures.ShakerBack, Pictures.ShakerFront, Pictures.ShakerFill)
        { Surface = (0, 0.225f, 0.62f), Floor = 0.27f, Narrow = 0.76f, Spout = (0.75f, 0.72f) };
    Vector2 finger, shift, speed;                    // where the finger was put down, and how far it has come from its place
    float way;
    bool isHeld, isShut;

    public Shaker(Panel panel, float x, float y) : base(panel, glass, x, y, Wide) => (IsLoose, Opening) = (false, new(0, 150 * Unit));

    /// <summary>The lid jumps onto it.</summary>
    public Task Close(Item lid) => ShutWith(lid, this, 222 * Unit);

    /// <summary>The child shakes it until it has come so far.</summary>
    public async Task Shaken(float far, Action<float> filling)
    {
        var home = Position;
        isShut = true;
        using (Allow(RubbedOn(this, float.PositiveInfinity).Saying(Voices.ShakeIt).ShownAtOnce(), static () => { }))
            await Until(() =>
            {
                (Position, Turn) = (home + shift, -0.012f * speed.X);
                filling(MathF.Min(1, way / far));
                return way >= far;
            });
        isShut = false;
        TurnTo(0, 0.2f);
        await MoveTo(home, 0.2f);
    }

    protected override void Advance(float seconds)
    {
        if (!isShut) return;
        var (wasHeld, pointer) = (isHeld, Scene.Loop.Pointer);
        isHeld = pointer.Held == this;
        if (isHeld && !wasHeld) finger = pointer.Place - shift;
        var aim = isHeld ? Vector2.Clamp(pointer.Place - finger, lowest, highest) : Vector2.Zero;
        if (isHeld && (!wasHeld || (aim - shift).Length() + 0.1f * speed.Length() < Still)) speed.Y += Push;
        speed += (Spring * (aim - shift) - Friction * speed) * seconds;
        shift += speed * seconds;
        way += speed.Length() * seconds;
    }
}
