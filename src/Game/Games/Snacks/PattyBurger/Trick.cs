namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>What the magic box makes of a vegetable, and what else was in there.</summary>
sealed record Trick(Cuttable Kind, Picture Slice, Picture Oddment, Filling Layer)
{
    public static readonly Trick[] All =
    [
        new(Cuttable.Tomato, Pictures.TomatoHeart, Pictures.Sock, Filling.Tomato with { Layer = Pictures.LayerTomatoHearts }),
        new(Cuttable.Onion, Pictures.OnionFlower, Vegetables.Carrot, Filling.Onion with { Layer = Pictures.LayerOnionFlowers }),
        new(Cuttable.Cucumber, Pictures.CucumberStar, Pictures.Sock, Filling.Cucumber with { Layer = Pictures.LayerCucumberStars }),
        new(Cuttable.Chili, Pictures.ChiliMoon, Sweets.CandyLollipop, Filling.Chili with { Layer = Pictures.LayerChiliMoons }),
    ];
}
