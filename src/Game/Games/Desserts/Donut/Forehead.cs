namespace Pipkin.Games.Desserts.Donut;

/// <summary>The cat's: whatever is thrown bounces off it, and a little of it stays there.</summary>
sealed class Forehead(Character cat)
{
    readonly Image rest = new(cat, Pantry.FlourHeap, 0, 122, 130, order: 3) { IsVisible = false, LetsPressesThrough = true };

    /// <summary>Where the middle of something is that touches it, if that is so high above its lower edge.</summary>
    public Vector2 Under(float height) => cat.ToScene(0, 0.59f * cat.Extent.X) + new Vector2(0, height);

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
