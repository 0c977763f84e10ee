namespace Pipkin.Games.Shops.PancakeShop;

/// <summary>The piglet's snout is a horn, and shines like a clown's nose in whatever colour it has just seen.</summary>
sealed class Snout : Image
{
    static readonly Palette[] all = [Palette.Red, Palette.Orange, Palette.Butter, Palette.Leaf, Palette.Teal, Palette.Sky, Palette.Plum, Palette.Pink];
    float dark;                                      // when it goes out
    int honks;

    public Snout(Character piglet) : base(piglet, Pictures.Snout, 0, -39, 118, order: 3) => (Opacity, LetsPressesThrough) = (0, true);

    public void Honk(Palette colour)
    {
        (Picture, dark) = (Pictures.Snout.Recoloured(Palette.Red, colour), Scene.Clock.Now + 1.3f);
        Squash(0.35f, 0.5f);
        Scene.PlayNote(Effects.NoseTrumpet, honks++, volume: 0.7f);
    }

    /// <summary>All colours, one after the other: a little fanfare.</summary>
    public Task Rejoice() => InARow([0, 2, 4, 7, 4, 7], 0.16f, note =>
    {
        honks = note;
        Honk(all[note]);
    });

    protected override void Advance(float seconds) => Opacity = Math.Clamp(4 * (dark - Scene.Clock.Now), 0, 1);
}
