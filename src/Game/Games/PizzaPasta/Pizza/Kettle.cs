namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>A hollow tomato with a face, on a long chain. Pulled aside and let go, or only pushed, it swings to one side and the other, and bumps into what stands there.</summary>
sealed class Kettle : Vessel
{
    const float Wide = 450, Chain = 740, Widest = 24, Kick = 120, Degrees = 180 / MathF.PI;
    static readonly Ware shell = new(Pictures.KettleBack, Pictures.KettleFront, Vessels.BowlFill);
    readonly Vector2 hook;
    readonly Band[] bail;                            // from the hook to both sides
    readonly Image face;
    float speed, spin, kick;
    int bumpsToCome;

    public Kettle(Thing parent, float x, float y) : base(parent, shell, x, y, Wide, order: 3)
    {
        hook = new(x, y + Chain);
        _ = new Image(this, Pictures.Chain, 0, 600, 58, order: -3) { LetsPressesThrough = true };
        bail = [.. Enumerable.Range(0, 2).Select(_ => new Band(this, Palette.Iron, 27, order: -2) { LetsPressesThrough = true })];
        face = new(this, Pictures.TomatoFace, width: 225, order: 2) { LetsPressesThrough = true };
        Spin = 0;
    }

    /// <summary>Hears it whenever it bumps into something: on the left (-1) or on the right (1).</summary>
    public Action<int>? Bumps { get; set; }

    /// <summary>How many degrees it is turned round its chain.</summary>
    public float Spin
    {
        get => spin;
        set
        {
            Stir(value - spin);
            spin = value;
            var (side, front) = MathF.SinCos(value / Degrees);
            foreach (var (i, half) in bail.Index())
            {
                var x = (i - 0.5f) * 0.9f * Wide * front;
                half.Lie(new(0, 302), new(x, 302), new(x, 86));
            }
            (face.Position, face.Scale, face.IsVisible) = (new(0.42f * Wide * side, -66 + 20 * (1 - front)), new(MathF.Max(front, 0.01f), 1), front > 0);
        }
    }

    /// <summary>Away from where it is, or from the finger that pushes it.</summary>
    public void Swing(float wildness = 1)
    {
        PutOn(Parent!);                              // out of the hand
        var from = MathF.Abs(Turn) > Widest / 3 ? Turn : Scene.Loop.Pointer.Place.X - Place.X;
        (kick, bumpsToCome) = (Kick * wildness, 2);
        speed = from > 0 ? -kick : kick;
        Play(Effects.WhooshIn);
    }

    protected override void Advance(float seconds)
    {
        if (Scene.Loop.Pointer.Held == this)
        {
            var way = Position - hook;               // the chain is no longer than it is
            (Turn, speed) = (Math.Clamp(MathF.Atan2(way.X, -way.Y) * Degrees, -Widest, Widest), 0);
        }
        else
        {
            speed -= (9 * Turn + 0.8f * speed) * seconds;
            Turn += speed * seconds;
            if (MathF.Abs(Turn) >= Widest && speed * Turn > 0) Bump(MathF.Sign(Turn));
        }
        var (side, down) = MathF.SinCos(Turn / Degrees);
        Position = hook + Chain * new Vector2(side, -down);
    }

    // One push is enough for both sides.
    void Bump(int side)
    {
        Turn = side * Widest;
        speed = -side * (--bumpsToCome > 0 ? kick : kick / 3);
        Play(Effects.Gong, speed: 1.6f);
        Bumps?.Invoke(side);
    }
}
