namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>What a hat makes of a vegetable, what else was in there, and where all that hangs afterwards.</summary>
sealed record Trick(Cuttable Kind, Picture Slice, Picture Oddment, Filling Layer, Vector2 Hook)
{
    public static readonly Trick[] All =
    [
        new(Cuttable.Tomato, Pictures.TomatoHeart, Pictures.Sock, Filling.Tomato with { Layer = Pictures.LayerTomatoHearts }, new(-375, 425)),
        new(Cuttable.Onion, Pictures.OnionFlower, Vegetables.Carrot, Filling.Onion with { Layer = Pictures.LayerOnionFlowers }, new(375, 425)),
        new(Cuttable.Cucumber, Pictures.CucumberStar, Pictures.Sock, Filling.Cucumber with { Layer = Pictures.LayerCucumberStars }, new(-860, 320)),
        new(Cuttable.Chili, Pictures.ChiliMoon, Sweets.CandyLollipop, Filling.Chili with { Layer = Pictures.LayerChiliMoons }, new(860, 425)),
    ];
}
