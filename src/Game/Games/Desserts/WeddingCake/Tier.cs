namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>One storey of the cake: a sponge that is covered with cream.</summary>
public sealed class Tier : Item
{
    const float Radius = 0.46f, Flat = 0.4f, Floor = -0.145f, Ceiling = 0.155f;
    readonly Image cream;

    public Tier(Thing parent, float x, float y, float width, int order = 1) : base(parent, Sweets.CakeSpongePlain, x, y, width, order) =>
        cream = new(this, Pictures.Cream, width: 1.1f * width) { IsVisible = false, LetsPressesThrough = true };

    /// <summary>The middle of its top.</summary>
    public Vector2 Top => new(0, Ceiling * Width);

    /// <summary>A place round it: 0 degrees is in front, 90 at the right.</summary>
    /// <param name="height">From its foot, 0, to its top, 1.</param>
    public Vector2 Round(float degrees, float height, float radius = 1)
    {
        var (sin, cos) = MathF.SinCos(float.DegreesToRadians(degrees));
        return new Vector2(sin * radius * Radius, float.Lerp(Floor, Ceiling, height) - cos * radius * Radius * Flat) * Width;
    }

    /// <summary>A piping bag goes up and down over it, and leaves cream where it was.</summary>
    public async Task Cover(Image bag, Palette colour)
    {
        var fresh = new Smear(this, thickness: 0.22f * Width, order: 1);
        var cover = new Image(fresh, Pictures.Cream.Recoloured(Palette.White, colour), width: cream.Width);
        foreach (var (step, place) in Strokes().Index())
        {
            if (step % 8 == 0) Play(Effects.SqueezeBottle);
            await bag.MoveTo(place + new Vector2(0, bag.Height / 2), 0.03f, ease: Ease.Linear);
            fresh.Touch(ToScene(place));
        }
        (cream.Picture, cream.IsVisible) = (cover.Picture, true);
        fresh.Remove();
        Squash(0.06f);
        await bag.FadeTo(0, 0.2f).AndGone();
    }

    /// <summary>From the left to the right, from behind to the front and back again.</summary>
    IEnumerable<Vector2> Strokes()
    {
        const int strokes = 9, steps = 3;
        for (var i = 0; i <= strokes; i++)
        {
            var degrees = float.RadiansToDegrees(MathF.Asin(2f * i / strokes - 1));
            for (var step = 0; step <= steps; step++)
                yield return Vector2.Lerp(Round(180 - degrees, 1), Round(degrees, 0), (i % 2 == 0 ? step : steps - step) / (float)steps);
        }
    }
}
