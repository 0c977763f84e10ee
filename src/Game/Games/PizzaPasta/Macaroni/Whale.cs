/*
 * Builds a stove in the shape of a whale with a pan on its back, and brings portions into that pan
 * by way of the mouth and a jet of water. Surface raises it to the place the constructor gave it.
 * Swallow then takes one portion at a time, and the count of meals makes the body, the squash and
 * the jet larger with each.
 */
namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>It carries the diver's helmet on its back, and swallows all that belongs into it: out of its blowhole it goes, and into the helmet.</summary>
sealed class Whale
{
    const float Slim = 1.25f;
    static readonly Vector2 mouth = new(370, -60);
    static readonly Hearth steaming = new(Pictures.Whale, Pictures.Whale.Recoloured(Palette.Plum, Palette.Pink))
    {
        Knob = Pictures.WhaleFin, Seat = (-70, -110, 190), On = 40, Flames = (Pictures.SteamBack, Pictures.SteamFront),
    };
    static readonly Picture oily = Pictures.Spout.Recoloured(Palette.Sky, Palette.Honey);
    readonly Thing spout;
    readonly Image jet;
    int meals;

    public Whale(Panel sea)
    {
        Stove = new(sea, -220, -215, steaming) { HasShadow = false, Scale = new(Slim) };
        Helmet = new(Stove, x: 92, ware: new(Pictures.HelmetBack, Pictures.HelmetFront) { Surface = (-0.128f, 0.03f, 0.48f) });
        _ = new Image(Stove, Pictures.BowWave, 0, -170, 880, order: 3) { LetsPressesThrough = true };
        // Flat until a meal is blown out: only the height is scaled, so the jet shoots up at full
        // width.
        spout = new(Stove, 0, 220, order: -1) { Scale = new(1, 0), LetsPressesThrough = true };
        jet = new(spout, Pictures.Spout, 0, 120, 212);
    }

    /// <summary>It holds its breath until it steams.</summary>
    public Stove Stove { get; }
    public FryingPan Helmet { get; }

    /// <summary>Up from the deep.</summary>
    public async Task Surface()
    {
        // Read before it is sunk by 900, since this is where it must come up again.
        var place = Stove.Position;
        Stove.Position = place - new Vector2(0, 900);
        Stove.IsVisible = true;
        Stove.Play(Effects.Splash);
        await Stove.MoveTo(place, 0.6f, ease: Ease.Back);
    }

    /// <summary>Gulp, and pfff!</summary>
    public async Task Swallow(Portion portion)
    {
        using var errand = new Errand(portion, Helmet);
        // Kept before it shrinks, so that it can regain this size above the jet.
        var full = portion.Scale;
        portion.PutOn(Stove);
        portion.IsOnTop = true;
        portion.ScaleTo(0.4f * portion.Scale, 0.35f);
        await portion.JumpTo(mouth, 150, 0.35f);
        portion.IsVisible = false;
        Stove.Play(Effects.Gulp);
        // The count goes up here, and the lines below use the new one: the first meal gives a
        // scale of 1.285 and a jet of height 1, the fifth 1.425 and 1.4.
        Stove.ScaleTo(Slim + 0.035f * ++meals, 0.4f, ease: Ease.Back);       // it gets fatter with each
        await Stove.Squash(0.07f + 0.02f * meals, 0.3f);
        Stove.Play(Effects.Spray, speed: 1.3f - 0.08f * meals);
        // Set at each meal, so the jet turns back to plain water after oil.
        jet.Picture = portion.Kind == Ingredient.Oil ? oily : Pictures.Spout;
        spout.ScaleTo(0.9f + 0.1f * meals, 0.2f, ease: Ease.Back);
        (portion.Position, portion.IsVisible) = (spout.Position, true);
        portion.ScaleTo(full, 0.2f);
        await portion.MoveTo(spout.Position + new Vector2(0, 200), 0.2f);
        // Not awaited: the jet sinks after 0.2 s while the portion is already falling into the
        // helmet.
        spout.ScaleTo(new Vector2(1, 0), 0.25f, delay: 0.2f);
        await portion.Plunge(height: 40, seconds: 0.35f);
    }
}
