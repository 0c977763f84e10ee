namespace Pipkin.Games.Meals.Barbecue;

/// <summary>On a stick in somebody's paw. There is no fire far and wide, but beside this marinade it gets brown.</summary>
sealed class Marshmallow : Thing
{
    static readonly Palette[] shades = [Palette.White, Palette.Cream, Palette.Crust];
    readonly Image sweet;
    int shade;

    public Marshmallow(Thing holder, float x = 0, float y = 0) : base(holder, x, y, order: -1)
    {
        (Turn, LetsPressesThrough) = (-22, true);
        _ = new Image(this, Vessels.Skewer, 0, 60, 34) { Turn = 180, LetsPressesThrough = true };
        sweet = new(this, Look, 0, 160, 104, order: 1) { LetsPressesThrough = true };
    }

    Picture Look => Sweets.MarshmallowPink.Recoloured(Palette.Pink, shades[shade]);

    /// <summary>A shade darker, and fatter.</summary>
    public void Roast()
    {
        shade = Math.Min(shade + 1, shades.Length - 1);
        sweet.Picture = Look;
        Play(Effects.Sprinkle);
        sweet.ScaleTo(1 + 0.2f * shade, 0.5f, ease: Ease.Bounce);
    }

    /// <summary>In one bite.</summary>
    public async Task GoTo(Character hungry)
    {
        await hungry.Swallow(sweet, 40, 0.4f);
        Remove();
    }
}
