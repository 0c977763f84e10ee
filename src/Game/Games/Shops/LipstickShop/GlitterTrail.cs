namespace Pipkin.Games.Shops.LipstickShop;

/// <summary>What glitters leaves a sparkling trail in its colour wherever it is carried.</summary>
sealed class GlitterTrail(Scene scene, IReadOnlyDictionary<Goods, Palette> colours) : Thing(scene, order: Layers.Controls - 1)
{
    readonly Dictionary<Goods, Particles> trails = colours.ToDictionary(static pair => pair.Key, pair => new Particles(scene, Glitter(pair.Value), order: Layers.Controls - 1));
    Particles? flowing;

    static Spray Glitter(Palette colour) => new(Interface.StarYellow.Recoloured(Palette.Butter, colour), Interface.Sparkle)
    {
        Width = (44, 8), Life = (0.7f, 1.4f), Speed = (20, 130), Gravity = 160, Area = new(40, 30), Rate = 45,
    };

    protected override void Advance(float seconds)
    {
        flowing?.Flows = false;
        if (Scene.Loop.Pointer.Hand is not Article article || !trails.TryGetValue(article.Goods, out flowing)) return;
        (flowing.Position, flowing.Flows) = (article.Place, true);
    }
}
