/*
 * Polls the pointer at each Advance and, while it holds an Article whose Goods have an entry in
 * colours, bursts one star in that colour at its place.
 */
namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>What glitters leaves a sparkling trail in its colour wherever it is carried.</summary>
sealed class GlitterTrail(Scene scene, IReadOnlyDictionary<Goods, Palette> colours) : Thing(scene, order: Layers.Controls - 1)
{
    readonly Particles trail = new(scene, new Spray(Interface.Sparkle)
    {
        Width = (44, 8), Life = (0.7f, 1.4f), Speed = (20, 130), Gravity = 160, Area = new(40, 30),
    }, order: Layers.Controls - 1);

    protected override void Advance(float seconds)
    {
        // An empty hand, or goods without an entry, adds nothing. It is one spark a call, whatever
        // seconds is.
        if (Scene.Loop.Pointer.Held is Article article && colours.TryGetValue(article.Goods, out var colour))
            trail.Burst(1, article.Place, Interface.StarYellow.Recoloured(Palette.Butter, colour));
    }
}
