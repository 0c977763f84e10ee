namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>All head, and out of his own lamp. As long as that burns, he blows, and his breath is fire.</summary>
sealed class Genie : Image
{
    readonly Stove lamp;
    readonly Image fire;

    public Genie(Stove lamp) : base(lamp.Parent!, Pictures.GenieFace, 640, -165, 640, order: 1)
    {
        (this.lamp, LetsPressesThrough) = (lamp, true);
        fire = new(this, Pictures.FireBreath, -690, -92, 860, order: -1) { Opacity = 0 };
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        fire.Opacity = float.Lerp(fire.Opacity, lamp.IsOn ? 1 : 0, Ease.Follow(6 * seconds));
        fire.Scale = new(0.97f + 0.03f * MathF.Sin(17 * now), 1 + 0.12f * MathF.Sin(23 * now));
        Scale = lamp.IsOn ? new(1 + 0.012f * MathF.Sin(9 * now), 1 - 0.012f * MathF.Sin(9 * now)) : Vector2.One;
    }
}
