namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>Petals that fall from the roof of the tent, in the colour that was chosen last.</summary>
sealed class PetalRain(Game game)
{
    public static readonly Palette[] Colours = [Palette.Pink, Palette.White, Palette.Berry, Palette.Butter, Palette.Sky];
    static readonly Spray rain = new(Pictures.Petal) { Width = (40, 40), Life = (1.4f, 2), Speed = (120, 320), Direction = -90, Spread = 50, Gravity = 350, Spin = 240 };
    Palette colour = Palette.Pink;

    /// <summary>It falls as far as this to both sides.</summary>
    public Particles Begin(float reach) =>
        new(game, rain with { Pictures = [Pictures.Petal.Recoloured(Palette.Pink, colour)], Area = new(reach, 20), Rate = 30 + reach / 30 }, 0, 480,
            Layers.Controls - 3) { Flows = true };

    /// <summary>A short one, after which petals lie on these.</summary>
    public async Task Strew(IEnumerable<Layer> layers, Palette chosen)
    {
        colour = chosen;
        var fall = Begin(260);
        game.Play(Effects.Sprinkle);
        await After(0.7f);
        foreach (var layer in layers) layer.Wear(Pictures.Petals.Recoloured(Palette.Pink, colour));
        fall.Flows = false;
        Alongside(Clear());

        async Task Clear()
        {
            await After(0.9f);
            fall.Remove();
        }
    }
}
