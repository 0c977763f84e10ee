namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>The plant in the window: tears make it grow, and at last it blooms.</summary>
sealed class Plant : Thing
{
    const float Smallest = 0.3f;
    readonly Image stem, flower;
    float watered, speed;

    public Plant(Game game) : base(game, 177, 164, Layers.Friends - 1)
    {
        stem = new(this, Pictures.Plant, width: 200);
        flower = new(stem, Pictures.Flower, 0, stem.Extent.Y - 10, 170) { Scale = Vector2.Zero };
        _ = new Image(this, Pictures.Pot, width: 110, order: 1);
        stem.Scale = new(Smallest);
    }

    public void Grow(float part)
    {
        watered = part;
        Play(Effects.Boing, speed: 0.8f + 0.4f * part);
    }

    public async Task Bloom()
    {
        Play(Effects.Chime);
        flower.TurnTo(360, 0.8f);
        await flower.ScaleTo(1, 0.8f, ease: Ease.Bounce);
    }

    // It shoots up, a little too far, and swings back.
    protected override void Advance(float seconds)
    {
        var size = stem.Scale.Y;
        speed += ((float.Lerp(Smallest, 1, watered) - size) * 60 - speed * 7) * seconds;
        stem.Scale = new(size + speed * seconds);
        stem.Position = new(0, 25 + stem.Scale.Y * stem.Extent.Y);
    }
}
