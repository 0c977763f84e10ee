namespace Pipkin.Games.Meals.Barbecue;

/// <summary>A racket in somebody's paw, held up high.</summary>
sealed class Bat : Thing
{
    const float Wide = 190, Reach = 250;
    readonly Arm arm;

    public Bat(Arm arm) : base(arm.Paw, order: -1)
    {
        (this.arm, Turn, LetsPressesThrough, arm.IsClosed) = (arm, -25 * arm.Side, true, true);
        _ = new Image(this, Pictures.Racket, 0, 0.5f * Reach, Wide) { Turn = 180, LetsPressesThrough = true };
    }

    /// <summary>The middle of its strings.</summary>
    public Vector2 Strings => ToScene(0, Reach);

    public void Lift() => Alongside(arm.Raise(arm.Side * 215, -40));

    /// <param name="stroke">Each is louder than the one before.</param>
    public void Hit(int stroke)
    {
        Play(Effects.Twang, speed: 0.9f + 0.1f * stroke);
        Wobble(35, 0.35f);
    }

    public void PutAway()
    {
        arm.IsClosed = false;
        Alongside(arm.DrawBack());
        Remove();
    }
}
