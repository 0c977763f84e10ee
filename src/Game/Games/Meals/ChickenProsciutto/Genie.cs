namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>All head, and out of his own lamp. As long as that burns, he blows, and his breath is fire.</summary>
sealed class Genie : Image
{
    const float Lips = -260;
    readonly Stove lamp;
    static readonly Palette[] colours = [Palette.Orange, Palette.Berry, Palette.Plum, Palette.Sky, Palette.Leaf, Palette.Pink, Palette.Orange];
    readonly Image fire, bubble;
    float strength;
    int sniffs;

    public Genie(Stove lamp) : base(lamp.Parent!, Pictures.GenieFace, 640, -165, 640, order: 1)
    {
        (this.lamp, LetsPressesThrough) = (lamp, true);
        fire = new(this, Pictures.FireBreath, -690, -92, 860, order: -1) { Opacity = 0 };
        bubble = new(this, Interface.SoapBubble, -330, -60, 190, order: 1) { IsVisible = false, LetsPressesThrough = true };
    }

    /// <summary>He smells one thing more: from a candle his breath becomes a carpet of fire, and each time it has another colour.</summary>
    public int Sniff()
    {
        fire.Picture = Pictures.FireBreath.Recoloured(Palette.Orange, colours[++sniffs % colours.Length]);
        strength += 0.12f;
        return sniffs;
    }

    /// <summary>So much blowing! He can hardly keep his eyes open.</summary>
    public void Tire()
    {
        (Picture, LetsPressesThrough, sniffs) = (Pictures.GenieFaceTired, false, -1);
        Play(Effects.DeepBreath);
        Squash(0.06f, 0.8f);
    }

    public void Sleep()
    {
        (Picture, bubble.IsVisible) = (Pictures.GenieFaceAsleep, true);
        Play(Effects.Snore);
    }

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
        strength = float.Lerp(strength, 0.5f + 0.1f * sniffs, Ease.Follow(3 * seconds));
        fire.Scale = strength * new Vector2(0.97f + 0.03f * MathF.Sin(17 * now), 1 + 0.12f * MathF.Sin(23 * now));
        fire.Position = new(Lips - fire.Width / 2 * strength, fire.Position.Y);
        bubble.Scale = new(0.65f + 0.35f * MathF.Sin(2.5f * now));
        Scale = lamp.IsOn ? new(1 + 0.012f * MathF.Sin(9 * now), 1 - 0.012f * MathF.Sin(9 * now)) : Vector2.One;
    }
}
