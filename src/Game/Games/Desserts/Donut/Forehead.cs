namespace Pipkin.Games.Desserts.Donut;

/// <summary>The dog's: whatever is thrown bounces off it, and a little of it stays there.</summary>
sealed class Forehead(Character dog)
{
    const float Small = 0.42f;                       // what she wears
    readonly Image rest = new(dog, Pantry.FlourHeap, 0, 122, 130, order: 3) { IsVisible = false, LetsPressesThrough = true };
    readonly Image cream = new(dog, Pictures.CreamShell, 0, -0.1f * dog.Extent.X, 62, order: 4) { IsVisible = false, LetsPressesThrough = true };
    Image? hat;

    public Vector2 Nose => cream.Place;

    /// <summary>Where the middle of something is that touches it, or the hat, if that is so high above its lower edge.</summary>
    public Vector2 Under(float height) => dog.ToScene(0, 0.59f * dog.Extent.X + 0.7f * (hat?.Height * hat?.Scale.Y ?? 0)) + new Vector2(0, height);

    /// <summary>It suits her, and she keeps it.</summary>
    public async Task Wear(Image half)
    {
        half.ScaleTo(Small, 0.5f);
        await half.JumpTo(PlaceOf(half), 200, 0.5f);
        Bump();
        Keep(half);
    }

    /// <summary>She has it on, even if nobody saw how.</summary>
    public void Keep(Image half)
    {
        if (hat is not null) return;
        (half.IsVisible, half.Scale, half.Turn, half.Position) = (true, new(Small), 0, PlaceOf(half));
        half.PutOn(dog);
        half.ScaleTo(half.Scale, 0);                 // it may still be shrinking
        hat = half;
    }

    Vector2 PlaceOf(Image half) => Under(0.3f * Small * half.Height);

    /// <summary>Her nose has got some, too.</summary>
    public void Cream(Picture look)
    {
        (cream.IsVisible, cream.Picture) = (true, look);
        cream.Squash(0.3f);
        dog.Cheer();
    }

    /// <param name="leaves">What stays.</param>
    public void Bump(Picture? leaves = null)
    {
        dog.Play(Effects.Boing);
        dog.Squash(0.1f);
        dog.Smile();
        if (leaves is not null) (rest.IsVisible, rest.Picture) = (true, leaves);
        rest.Squash(0.3f);
    }

    public void Wipe() => rest.IsVisible = false;
}
