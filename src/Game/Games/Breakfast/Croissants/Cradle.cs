namespace Pipkin.Games.Breakfast.Croissants;

/// <summary>A bowl on rockers. It goes with the child's hand, or by itself as long as somebody holds it, and plays a lullaby.</summary>
sealed class Cradle : Vessel
{
    const float Wide = 560, Round = 517, Low = 200;          // the curve of its rockers, and how far they are below its middle
    const float Widest = 13, Least = 7, Degrees = 180 / MathF.PI;
    static readonly Ware wood = new(Pictures.CradleBack, Pictures.CradleFront, Vessels.BowlFill);
    static readonly int[] lullaby = [2, 2, 4, 2, 2, 4, 2, 4, 7, 6, 5, 5, 4, 1, 2, 3, 1, 1, 2, 3];
    readonly Vector2 ground;
    float speed, finger, furthest, way, direction = 1;
    int swings;
    bool isHeld;

    public Cradle(Panel panel, float x, float y) : base(panel, wood, x, y, Wide, order: 3)
    {
        (ground, IsLoose) = (new(x, y), false);
        _ = new Image(this, Pictures.CradleHeadboard, 0, 250, 340, order: -3);
    }

    /// <summary>From now on the child may rock it as it likes.</summary>
    public Standing StaysInReach(Sound words) => Allow(RubbedOn(this, float.PositiveInfinity).Saying(words), static () => { });

    /// <summary>Gives it a push.</summary>
    public void Push() => speed += direction * 55;

    /// <summary>Until it has gone so many degrees to and fro.</summary>
    public Moment Goes(float far, Action<float> filling)
    {
        var before = way;
        return Until(() =>
        {
            var part = MathF.Min(1, (way - before) / far);
            filling(part);
            return part == 1;
        });
    }

    protected override void Advance(float seconds)
    {
        var before = Turn;
        Feel(seconds);
        speed -= (23 * Turn + 2.5f * speed) * seconds;
        Turn = Math.Clamp(Turn + speed * seconds, -Widest, Widest);
        if (MathF.Abs(Turn) == Widest) speed = 0;
        way += MathF.Abs(Turn - before);
        var (side, up) = MathF.SinCos(Turn / Degrees);
        Position = ground + (Round - Low) * new Vector2(side, 1 - up) - new Vector2(Round * Turn / Degrees, 0);      // its rockers roll on the table
        Count();
    }

    /// <summary>Even a tap gives it a push, and who only holds it rocks it, too.</summary>
    void Feel(float seconds)
    {
        var (wasHeld, before) = (isHeld, finger);
        (isHeld, finger) = (Scene.Loop.Pointer.Held == this, Scene.Loop.Pointer.Place.X);
        if (!isHeld) return;
        if (!wasHeld) { Push(); return; }
        finger = float.Lerp(before, finger, Ease.Follow(14 * seconds));
        Turn -= (finger - before) / Round * Degrees;
        speed += MathF.CopySign(110, speed) * seconds;
    }

    /// <summary>It has swung when it comes back some way.</summary>
    void Count()
    {
        if (direction * (Turn - furthest) > 0) furthest = Turn;
        if (MathF.Abs(Turn - furthest) < Least) return;
        (direction, furthest) = (-direction, Turn);
        Scene.PlayNote(Effects.Chime, lullaby[swings++ % lullaby.Length]);
    }
}
