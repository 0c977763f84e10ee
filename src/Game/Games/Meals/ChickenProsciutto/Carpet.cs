namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>Somebody sits on a little carpet behind the counter. It rises with whoever sits there.</summary>
sealed class Carpet : Image
{
    readonly Character rider;
    readonly Image front, shadow;                    // before the rider's lap, and below the paws; on the counter

    public Carpet(Character rider) : base(rider, Pictures.Carpet, 0, -165, 620, order: -1)
    {
        (this.rider, LetsPressesThrough, IsVisible, Scale) = (rider, true, false, new(1, 0.9f));
        front = new(rider, Pictures.CarpetFront, 0, -215, Width) { Scale = new(1, 0.62f), LetsPressesThrough = true };
        shadow = new(rider, Interface.Shadow, width: 480, order: -2) { LetsPressesThrough = true };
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
        (front.IsVisible, front.Turn) = (IsVisible, Turn);
        (shadow.IsVisible, shadow.Position) = (IsVisible && Lift > 0, new(0, -265 - rider.Aloft));
        var sway = MathF.Min(1, Lift / 60) * 7 * MathF.Sin(3 * Scene.Clock.Now + rider.Position.X);
        rider.Aloft = float.Lerp(rider.Aloft, Lift + sway, Ease.Follow(5 * seconds));
    }
}
