namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The same thing at many places of the cake: pearls on a string, or roses in a ring.</summary>
sealed class Garland
{
    readonly List<Image> parts = [];

    /// <summary>Each one has its place on something.</summary>
    public void Hang(Thing on, IEnumerable<Vector2> places, float width, int order) =>
        parts.AddRange(places.Select(place => new Image(on, Pictures.Pearl, place.X, place.Y, width, order) { IsVisible = false, LetsPressesThrough = true }));

    /// <summary>They pop up one by one, each a little higher in tone.</summary>
    public Task Wear(Picture picture)
    {
        foreach (var part in parts) part.IsVisible = false;
        return InARow(parts.Index(), 1.2f / parts.Count, place =>
        {
            var (i, part) = place;
            (part.Picture, part.IsVisible, part.Scale) = (picture, true, Vector2.Zero);
            part.ScaleTo(1, 0.3f, ease: Ease.Back);
            part.Play(Effects.Chime, speed: 0.8f + i / (float)parts.Count);
        });
    }
}
