namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>The same thing at many places: pearls on strings, or a rose in a buttonhole.</summary>
sealed class Garland
{
    readonly List<Image[]> strings = [];

    /// <summary>Each one has its place on something.</summary>
    public void Hang(Thing on, IEnumerable<Vector2> places, float width, int order) =>
        strings.Add([.. places.Select(place => new Image(on, Pictures.Pearl, place.X, place.Y, width, order) { IsVisible = false, LetsPressesThrough = true })]);

    /// <summary>They come one by one, each a little higher in tone.</summary>
    /// <param name="part">How far all strings are threaded, up to 1.</param>
    public void Thread(Picture picture, float part)
    {
        foreach (var one in strings.SelectMany(all => all[..(int)(part * all.Length)]).Where(one => !one.IsVisible || one.Picture != picture))
        {
            (one.Picture, one.IsVisible, one.Scale) = (picture, true, Vector2.Zero);
            one.ScaleTo(1, 0.3f, ease: Ease.Back);
            if (one.Parent == strings[0][0].Parent) one.Play(Effects.Chime, speed: 0.8f + part);
        }
    }

    /// <summary>What is missing comes by itself.</summary>
    public Task Wear(Picture picture) => InARow(Enumerable.Range(1, 20), 0.03f, i => Thread(picture, i / 20f));
}
