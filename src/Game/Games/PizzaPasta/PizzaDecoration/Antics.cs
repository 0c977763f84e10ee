/*
 * Gives each kind of topping a little act of its own. Of looks up the topping's picture and starts
 * the matching method, whose task ends with the part of the act it awaits. The acts keep no state
 * between them: they work on the Bit they are given and hang flames, drops and waves on it as
 * children.
 */
namespace Pipkin.Games.PizzaPasta.PizzaDecoration;

/// <summary>Whatever is laid on soft cheese feels at home there, each kind in its own way.</summary>
static class Antics
{
    /// <summary>
    /// A picture that is not a key here makes Of throw, so a new kind of topping needs an entry.
    /// </summary>
    static readonly Dictionary<Picture, Func<Bit, Task>> all = new()
    {
        [Vegetables.OliveBlackRing] = Blink, [Vegetables.CapsicumGreenSlice] = Bounce, [Mains.SalamiSlice] = Spin, [Vegetables.MushroomSlice] = Sprout,
        [Vegetables.ChiliRed] = Spit, [Vegetables.TomatoSlice] = Splash, [Vegetables.BasilLeaf] = Flutter, [Vegetables.RedOnionSlice] = Ripple,
    };
    static readonly Drawing juice = Interface.WaterDrop.Recoloured(Palette.Sky, Palette.Red), fire = Pizza.Pictures.CampfireFlames;

    public static Task Of(Bit topping) => all[topping.Picture](topping);

    /// <summary>It looks about, and is an eye.</summary>
    static async Task Blink(Bit olive)
    {
        for (var time = 0; time < 2; time++) await olive.Grow(-0.48f, 0.25f);
    }

    static async Task Bounce(Bit ring)
    {
        // Whole numbers are halved, so it hops 130, 65 and 32 high and stops at 16. The lower the
        // hop, the faster the sound: 1.05 at first, 1.54 at last.
        for (var high = 130; high > 20; high /= 2)
        {
            ring.Play(Effects.Boing, 0.5f, speed: 1.7f - high / 200f);
            await ring.Hop(high, 0.3f);
        }
    }

    static async Task Spin(Bit slice)
    {
        await slice.TurnTo(slice.Turn + 720, 0.8f).Yields();       // to whoever lays it elsewhere
        // Two whole turns are taken off again, which looks the same and keeps the angle from
        // growing with each act.
        slice.Turn -= 720;
    }

    static async Task Sprout(Bit mushroom)
    {
        mushroom.Play(Effects.Pop);
        await mushroom.Grow(0.45f, 0.6f);
    }

    static async Task Spit(Bit chili)
    {
        var flame = new Image(chili, fire, 0, 0.55f * chili.Width, 1.1f * chili.Width) { LetsPressesThrough = true, Scale = new(0.2f) };
        chili.Play(Effects.StoveOn);
        // As long as the flame lives: 0.25 seconds to grow and 0.35 to fade.
        chili.Shake(10, 0.6f);
        await flame.ScaleTo(1, 0.25f, ease: Ease.Back);
        await flame.FadeTo(0, 0.35f).AndGone();
    }

    static async Task Splash(Bit slice)
    {
        new Particles(slice, Sprays.Spatter(juice), order: 1).Burst(10);
        slice.Play(Effects.Splash, 0.6f, speed: 1.4f);
        await slice.Squash(0.35f);
    }

    static async Task Flutter(Bit leaf) => await leaf.Wobble(35, 1);

    /// <summary>As a stone does that falls into water.</summary>
    static Task Ripple(Bit onion) => InARow(Enumerable.Range(1, 2), 0.16f, async ring =>
    {
        // A copy of the slice, laid behind it. The first spreads to 1.9 times its size and the
        // second to 2.3, each fading in the same 0.7 seconds.
        var wave = new Image(onion, onion.Picture, width: onion.Width, order: -1) { LetsPressesThrough = true, Opacity = 0.7f };
        wave.FadeTo(0, 0.7f);
        await wave.ScaleTo(1.5f + 0.4f * ring, 0.7f).AndGone();
    });
}
