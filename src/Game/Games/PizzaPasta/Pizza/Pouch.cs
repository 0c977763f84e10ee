/*
 * Hangs a bag of spice over a vessel; Rain shakes it for 1.2 seconds, letting grains fall while
 * the spice inside the vessel rises.
 */
namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>A little bag of spice on a string. It isn't quite tight.</summary>
sealed class Pouch : Image
{
    readonly Ingredient spice;
    readonly Content strewn;
    readonly Particles grains;

    public Pouch(Vessel above, Ingredient spice, Picture grains, Palette colour, float x, float y)
        : base(above, Pictures.SpicePouch.Recoloured(Palette.Red, colour), x, y, 90, order: 5)
    {
        this.spice = spice;
        strewn = above.Holds(spice);
        this.grains = new(above.Inside, Sprays.Falling(grains), 0.85f * x, y - 65, order: Layers.Surface + 5);
    }

    public async Task Rain()
    {
        const float seconds = 1.2f;
        Scene.Speaker.Say(spice.Name);
        Play(Effects.ShakeSalt);
        Wobble(20, seconds);
        // Not awaited, so that the spice rises during the very seconds in which the grains flow.
        Alongside(strewn.Rise(seconds));
        grains.Flows = true;
        await After(seconds);
        grains.Flows = false;
    }
}
