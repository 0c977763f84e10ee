namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>Behind all that stands on the shelves hangs one for each list. It goes on as soon as all of that has been caught.</summary>
sealed class Lamps : Thing
{
    readonly Image[] lamps;
    int lit;

    public Lamps(Thing parent) : base(parent, order: -1) =>
        lamps = [.. Enumerable.Range(0, 4).Select(i => new Image(this, Pictures.Lamp, -530 + 215 * i, 490, 120) { LetsPressesThrough = true })];

    /// <summary>Click!</summary>
    public void Light()
    {
        var lamp = lamps[lit++];
        Play(Effects.Switch);
        Scene.PlayNote(Effects.GlassRing, lit);
        lamp.Picture = Pictures.Lamp.Recoloured(Palette.Steel, Palette.Butter);
        lamp.Wobble();
        new Image(lamp, Interface.Glow, 0, -35, 420, order: -1) { LetsPressesThrough = true, Opacity = 0 }.FadeTo(0.45f, 0.3f);
    }
}
