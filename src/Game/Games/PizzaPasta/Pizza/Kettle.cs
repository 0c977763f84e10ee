namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>Copper, on a long chain. A push, and it swings to one side and the other, and bumps into what stands there.</summary>
sealed class Kettle : Vessel
{
    const float Wide = 450, Chain = 740, Widest = 24, Kick = 120, Degrees = 180 / MathF.PI;
    static readonly Ware copper = new(Pictures.KettleBack, Pictures.KettleFront, Vessels.BowlFill);
    readonly Vector2 hook;
    readonly Image bail, tomato;
    float speed, finger, furthest, spin;
    int bumpsToCome;
    bool isHeld, leans;

    public Kettle(Thing parent, float x, float y) : base(parent, copper, x, y, Wide, order: 3)
    {
        hook = new(x, y + Chain);
        _ = new Image(this, Pictures.Chain, 0, 600, 58, order: -3) { LetsPressesThrough = true };
        bail = new(this, Pictures.KettleBail, 0, 204, 1.06f * Wide, order: -2) { LetsPressesThrough = true };
        tomato = new(this, Pictures.TomatoBadge, width: 105, order: 2) { LetsPressesThrough = true };
        Spin = 0;
    }

    /// <summary>How often it has bumped into something.</summary>
    public int Bumps { get; private set; }
    /// <summary>Where it has bumped last: -1 for the left, 1 for the right.</summary>
    public int Side { get; private set; }

    /// <summary>Whoever holds it now turns it, and doesn't push it.</summary>
    public bool IsSteady { get; set; }

    /// <summary>How many degrees it is turned round its chain.</summary>
    public float Spin
    {
        get => spin;
        set
        {
            Stir(value - spin);
            spin = value;
            var (side, front) = MathF.SinCos(value / Degrees);
            bail.Scale = new(front, 1);
            (tomato.Position, tomato.Scale, tomato.IsVisible) = (new(0.42f * Wide * side, -48 + 20 * (1 - front)), new(MathF.Max(front, 0.01f), 1), front > 0);
        }
    }

    /// <summary>From now on the child may push it as it likes.</summary>
    public Standing StaysInReach() => Allow(this.RubbedOn(this, float.PositiveInfinity).TakesBack(), static () => { });

    protected override void Advance(float seconds)
    {
        if (!GoesWithHand())
        {
            speed -= (9 * Turn + 0.8f * speed) * seconds;
            Turn += speed * seconds;
        }
        if (MathF.Abs(Turn) >= Widest) Bump(MathF.Sign(Turn));
        else leans &= MathF.Abs(Turn) > Widest - 3;
        var (side, down) = MathF.SinCos(Turn / Degrees);
        Position = hook + Chain * new Vector2(side, -down);
    }

    /// <summary>The hand pulls it aside, until it lets go or turns back.</summary>
    bool GoesWithHand()
    {
        var (wasHeld, before) = (isHeld, finger);
        (isHeld, finger) = (!IsSteady && Scene.Loop.Pointer.Hand == this && bumpsToCome <= 0, Scene.Loop.Pointer.Place.X);
        if (!wasHeld) furthest = 0;
        else if (isHeld) Turn += (finger - before) / Chain * Degrees;
        if (MathF.Abs(Turn) > MathF.Abs(furthest)) furthest = Turn;
        if (wasHeld && (!isHeld || MathF.Abs(Turn - furthest) > 3)) Push();
        return isHeld;
    }

    // Who only taps one side of it pushes it to the other.
    void Push() => Push(((MathF.Abs(Turn) > 3 ? Turn > 0 : finger > Place.X) ? -1 : 1));

    /// <summary>Off it swings to this side, and back to the other.</summary>
    public void Push(int side)
    {
        (isHeld, speed, bumpsToCome) = (false, side * Kick, 2);
        Scene.Speaker.Play(Effects.WhooshIn);
    }

    // One push is enough for both sides.
    void Bump(int side)
    {
        Turn = side * Widest;
        speed = -side * (--bumpsToCome > 0 ? Kick : Kick / 3);
        if (leans) return;
        (leans, Side) = (true, side);
        Bumps++;
        Scene.Speaker.Play(Effects.Gong, speed: 1.6f);
    }
}
