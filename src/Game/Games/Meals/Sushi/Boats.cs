namespace Pipkin.Games.Meals.Sushi;

/// <summary>What there is to choose from sails past in little boats, as in every good sushi bar.</summary>
static class Boats
{
    const float Wide = 1310;
    static readonly Vector2 middle = new(0, 418), away = new(1800, 0);

    /// <param name="size">Units that each thing may fill.</param>
    /// <param name="above">From the middle of a boat to that of what it carries.</param>
    public static TrayLook For(int count, float size, float above)
    {
        var boats = TrayLook.Row(count, (Wide - 30) / count, y: -28);
        var picture = new Collage($"{count} boats", new(Wide, 200), [.. boats.Select(place => (Pictures.Boat, place.X, place.Y, 1.35f * size)),
            (Pictures.Channel, 0f, -57f, Wide)]);
        return new(picture, Wide, middle, middle - away, size, [.. boats.Select(place => place + new Vector2(0, above))]) { Gone = middle + away, Noise = Effects.Splash };
    }
}
