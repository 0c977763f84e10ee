using System.Collections.Concurrent;
using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>What food is like inside: what is baked is pale there, all else is as outside.</summary>
static class Insides
{
    const int Grid = 32;                             // points that tell of which material most of a picture is
    static readonly ConcurrentDictionary<Picture, Palette> known = [];

    /// <summary>Of this food, or of the largest part of it.</summary>
    public static Palette Of(Thing food) =>
        food.AllVisible().OfType<Image>().Where(static part => part is not Shadow && !Leavings.Are(part))
            .MaxBy(static part => part.Width * part.Height * part.ScaleInScene.Y) is { } most ? Of(most.Picture) : Palette.Cream;

    /// <summary>Of what is seen at this place of the scene.</summary>
    public static Palette? At(Thing food, Vector2 place) =>
        food.Children.LastOrDefault(part => part.Covers(place)) is not { } part ? null : At(part, place) ?? (part is Image image ? Of(image.Picture) : null);

    static Palette Of(Picture picture) => known.GetOrAdd(picture, static picture =>
    {
        var material = picture.Sample(Grid).Select(Palette.With).OfType<Palette>().CountBy(static palette => palette)
            .DefaultIfEmpty(new(Palette.Cream, 0)).MaxBy(static found => found.Value).Key;
        return material == Palette.Crust || material == Palette.Maple ? Palette.Cream : material;
    });
}
