using SkiaSharp;
namespace Pipkin.Bench;

/// <summary>The same pictures at the same places, drawn with SkiaSharp and nothing else.</summary>
sealed class BareLoop
{
    readonly record struct Sprite(SKImage Image, SKRect Rect, float X, float Y, float Speed);
    static readonly SKSamplingOptions sampling = new(SKFilterMode.Linear, SKMipmapMode.None);
    readonly SKPaint paint = new();
    readonly Sprite[] sprites;
    float seconds;

    public BareLoop(PictureStore pictures, float pixelsPerUnit)
    {
        Sprite Make(Picture picture, Vector2 place, float width, float speed)
        {
            var height = width * picture.Size.Y / picture.Size.X;
            return new(pictures.Find(picture, width * pixelsPerUnit)!, SKRect.Create(-width / 2, -height / 2, width, height), place.X, -place.Y, speed);
        }
        Vector2 Anywhere() => new(Random.Shared.Next(-900, 900), Random.Shared.Next(-500, 500));
        sprites =
        [
            .. Spot.All.Select(spot => Make(spot.Picture, spot.Place, spot.Width, spot.Turns ? Spot.Speed : 0)),
            .. Enumerable.Range(0, Spot.Grains).Select(_ => Make(Spot.Grain, Anywhere(), Spot.GrainWidth, Spot.Speed)),
        ];
    }

    public void Draw(SKCanvas canvas)
    {
        seconds += 1 / 60f;
        foreach (ref readonly var sprite in sprites.AsSpan())
        {
            canvas.Save();
            canvas.Translate(sprite.X, sprite.Y);
            if (sprite.Speed != 0) canvas.RotateDegrees(sprite.Speed * seconds);
            canvas.DrawImage(sprite.Image, sprite.Rect, sampling, paint);
            canvas.Restore();
        }
    }
}
