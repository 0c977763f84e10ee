namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Somebody sits on a little carpet behind the counter. It rises with whoever sits there.</summary>
sealed class Carpet : Image
{
    readonly Character rider;
    readonly Image front;                            // before the rider's lap, and below the paws

    public Carpet(Character rider) : base(rider, Pictures.Carpet, 0, -228, 430, order: -1)
    {
        (this.rider, LetsPressesThrough, IsVisible) = (rider, true, false);
        front = new(rider, Pictures.CarpetFront, Position.X, Position.Y, Width) { LetsPressesThrough = true };
        foreach (var arm in new[] { rider.Left, rider.Right }) arm.Order = 1;
    }

    /// <summary>How high it wants to be.</summary>
    public float Lift { get; set; }

    /// <summary>One of its corners has woken up.</summary>
    public void Flap(int corner)
    {
        Play(Effects.Page, speed: 0.8f + 0.15f * corner);
        Wobble(corner % 2 == 0 ? 5 + corner : -5 - corner, 0.5f);
        Squash(-0.08f - 0.05f * corner, 0.4f);
    }

    // Nothing that flies is quite still.
    protected override void Advance(float seconds)
    {
        (front.IsVisible, front.Scale, front.Turn) = (IsVisible, Scale, Turn);
        var sway = MathF.Min(1, Lift / 60) * 7 * MathF.Sin(3 * Scene.Clock.Now + rider.Position.X);
        rider.Aloft = float.Lerp(rider.Aloft, Lift + sway, Ease.Follow(5 * seconds));
    }
}
