namespace Pipkin.Games.Desserts.Donut;

/// <summary>The cat's: whatever is thrown bounces off it, and a little of it stays there.</summary>
sealed class Forehead(Character cat)
{
    readonly Image rest = new(cat, Pantry.FlourHeap, 0, 122, 130, order: 3) { IsVisible = false, LetsPressesThrough = true };

    readonly Image cream = new(cat, Pictures.CreamShell, 0, -0.1f * cat.Extent.X, 62, order: 4) { IsVisible = false, LetsPressesThrough = true };
    Image? hat;

    public Vector2 Nose => cream.Place;

    /// <summary>Where the middle of something is that touches it, or the hat, if that is so high above its lower edge.</summary>
    public Vector2 Under(float height) => cat.ToScene(0, 0.59f * cat.Extent.X + 0.7f * (hat?.Height * hat?.Scale.Y ?? 0)) + new Vector2(0, height);

    /// <summary>It suits her, and she keeps it.</summary>
    public async Task Wear(Image half)
    {
        const float size = 0.42f;
        Alongside(half.ScaleTo(size, 0.5f));
        await half.JumpTo(Under(0.3f * size * half.Height), 200, 0.5f);
        Bump();
        half.PutOn(cat);
        hat = half;
    }

    /// <summary>Her nose has got some, too.</summary>
    public void Cream(Picture look)
    {
        (cream.IsVisible, cream.Picture) = (true, look);
        Alongside(cream.Squash(0.3f));
        cat.Cheer();
    }

    /// <param name="leaves">What stays.</param>
    public void Bump(Picture? leaves = null)
    {
        cat.Scene.Speaker.Play(Effects.Boing);
        Alongside(cat.Squash(0.1f));
        cat.Smile();
        if (leaves is not null) (rest.IsVisible, rest.Picture) = (true, leaves);
        Alongside(rest.Squash(0.3f));
    }

    public void Wipe() => rest.IsVisible = false;
}
