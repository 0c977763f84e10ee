namespace Pipkin.Games.Snacks.PattyBurger;

/// <summary>A burger of which no layer touches the next, until the magician has had enough of it.</summary>
sealed class Levitation(PattyBurgerGame game) : Thing(game)
{
    internal const float Apart = 34;
    readonly List<(Image Layer, Vector2 Place, float High)> afloat = [];

    /// <summary>Gone! And there it is again, above the others.</summary>
    public async Task Take(Image layer, Vector2 place, float size)
    {
        var high = Apart * afloat.Count;
        Vanish();
        (layer.Position, layer.Scale, layer.Turn) = (place + new Vector2(0, high + 70), Vector2.Zero, 0);
        layer.ScaleTo(size, 0.3f, ease: Ease.Back);
        await layer.MoveTo(place + new Vector2(0, high), 0.35f);
        Vanish();
        afloat.Add((layer, place, high));

        void Vanish()
        {
            Play(Effects.Sparkle);
            game.Celebration.Burst(layer.Place, 6);
        }
    }

    /// <summary>Down they all come, from below to the top.</summary>
    public async Task End()
    {
        (Image Layer, Vector2 Place, float High)[] falling = [.. afloat];
        afloat.Clear();
        await InARow(falling, 0.07f, async one =>
        {
            await one.Layer.MoveTo(one.Place, 0.15f, ease: Ease.In);
            Play(Effects.ButterPlop, speed: 0.8f + one.High / 500);
            one.Layer.Squash(0.2f);
        });
        Play(Effects.Cymbal);
    }

    protected override void Advance(float seconds)
    {
        foreach (var (layer, place, high) in afloat) layer.Position = place + new Vector2(0, high * (1 + 0.06f * MathF.Sin(3 * Scene.Clock.Now + high)));
    }
}
