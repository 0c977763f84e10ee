/*
 * Pairs each of four vegetables with a picture for its slice and a filling that `with` copies from
 * the usual one, changing only the layer picture, so the shared filling keeps its own.
 */
namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>What a magician's cards make of a vegetable.</summary>
sealed record Trick(Cuttable Kind, Picture Slice, Filling Layer)
{
    public static readonly Trick[] All =
    [
        new(Cuttable.Tomato, Pictures.TomatoHeart, Filling.Tomato with { Layer = Pictures.LayerTomatoHearts }),
        new(Cuttable.Onion, Pictures.OnionFlower, Filling.Onion with { Layer = Pictures.LayerOnionFlowers }),
        new(Cuttable.Cucumber, Pictures.CucumberStar, Filling.Cucumber with { Layer = Pictures.LayerCucumberStars }),
        new(Cuttable.Chili, Pictures.ChiliMoon, Filling.Chili with { Layer = Pictures.LayerChiliMoons }),
    ];
}
