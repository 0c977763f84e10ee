namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>All head, and out of his own lamp. As long as that burns, he blows, and his breath is fire.</summary>
sealed class Genie : Image
{
    const float Lips = -260;
    readonly Stove lamp;
    readonly Image fire;
    float strength;

    public Genie(Stove lamp) : base(lamp.Parent!, Pictures.GenieFace, 640, -165, 640, order: 1)
    {
        (this.lamp, LetsPressesThrough) = (lamp, true);
        fire = new(this, Pictures.FireBreath, -690, -92, 860, order: -1) { Opacity = 0 };
    }

    /// <summary>How much he has smelt: from a candle his breath becomes a carpet of fire.</summary>
    public int Sniffs { get; set; }

    /// <summary>Pepper!</summary>
    public void Sneeze()
    {
        strength = 1.7f;
        Play(Effects.Sneeze, speed: 0.8f);
        Squash(0.15f, 0.5f);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        fire.Opacity = float.Lerp(fire.Opacity, lamp.IsOn ? 1 : 0, Ease.Follow(6 * seconds));
        strength = float.Lerp(strength, 0.5f + 0.1f * Sniffs, Ease.Follow(3 * seconds));
        fire.Scale = strength * new Vector2(0.97f + 0.03f * MathF.Sin(17 * now), 1 + 0.12f * MathF.Sin(23 * now));
        fire.Position = new(Lips - fire.Width / 2 * strength, fire.Position.Y);
        Scale = lamp.IsOn ? new(1 + 0.012f * MathF.Sin(9 * now), 1 - 0.012f * MathF.Sin(9 * now)) : Vector2.One;
    }
}
