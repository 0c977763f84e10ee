namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The same thing at many places of the cake: pearls on a string, or roses in a ring.</summary>
sealed class Garland
{
    readonly List<Image> parts = [];

    /// <summary>Each one has its place on something.</summary>
    public void Hang(Thing on, IEnumerable<Vector2> places, float width, int order) =>
        parts.AddRange(places.Select(place => new Image(on, Pictures.Pearl, place.X, place.Y, width, order) { IsVisible = false, LetsPressesThrough = true }));

    /// <summary>One by one they bloom, or come from a place of the scene like beads on a string, each a little higher in tone.</summary>
    public Task Wear(Picture picture, Vector2? from = null)
    {
        foreach (var part in parts) part.IsVisible = false;
        return InARow(parts.Index(), 1.2f / parts.Count, one =>
        {
            var (i, part) = one;
            (part.Picture, part.IsVisible, part.Scale) = (picture, true, Vector2.Zero);
            part.ScaleTo(1, 0.3f, ease: Ease.Back);
            if (from is { } start)
            {
                var place = part.Rest;
                part.Position = part.Parent!.ToLocal(start);
                part.JumpTo(place, 120, 0.35f);
            }
            part.Play(Effects.Chime, speed: 0.8f + i / (float)parts.Count);
        });
    }
}
