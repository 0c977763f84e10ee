namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>The plant in the window: tears make it grow, and at last it blooms.</summary>
sealed class Plant : Thing
{
    const float Smallest = 0.3f;
    readonly Thing stalk;
    readonly Image flower;

    public Plant(Game game) : base(game, 177, 164, Layers.Friends - 1)
    {
        stalk = new(this, 0, 25) { Scale = new(Smallest) };
        var stem = new Image(stalk, Pictures.Plant, width: 200);
        stem.Position = new(0, stem.Extent.Y);
        flower = new(stem, Pictures.Flower, 0, stem.Extent.Y - 10, 170) { Scale = Vector2.Zero };
        _ = new Image(this, Pictures.Pot, 0, -20, 163, order: 1);
    }

    /// <summary>It shoots up, a little too far.</summary>
    public void Grow(float part)
    {
        stalk.ScaleTo(float.Lerp(Smallest, 1, part), 0.7f, ease: Ease.Back);
        Play(Effects.Boing, speed: 0.8f + 0.4f * part);
    }

    public async Task Bloom()
    {
        Play(Effects.Chime);
        flower.TurnTo(360, 0.8f);
        await flower.ScaleTo(1, 0.8f, ease: Ease.Bounce);
    }
}
