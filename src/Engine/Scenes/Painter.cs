using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>Puts the things of a scene onto a canvas. One for the whole game, so that a steady frame allocates nothing.</summary>
/// <param name="pictures">Without their pixels pictures are drawn line by line: too slow for frames, but sharp in any size.</param>
public sealed class Painter(PictureStore? pictures = null) : IDisposable
{
    const float Near = 1920;                         // from the middle of the view: what is further away takes a while to come into it
    readonly SKPaint paint = new();
    SKMatrix toPixels;
    bool isPixelTrue;

    public SKCanvas Canvas { get; private set; } = null!;
    /// <summary>Pixels for one unit of the scene. At first those of most new windows.</summary>
    public float Sharpness { get; set; } = PictureArea.Usual.X / 1920;
    /// <summary>What has a higher order isn't drawn.</summary>
    public int Highest { get; init; } = int.MaxValue;

    /// <param name="canvas">Its units are the scene's, origin in the middle, but y still runs down.</param>
    /// <param name="isPixelTrue">Without a graphics card a picture that lies still on whole pixels costs a thirtieth.</param>
    public void Paint(Scene scene, SKCanvas canvas, bool isPixelTrue)
    {
        (Canvas, toPixels, this.isPixelTrue) = (canvas, canvas.TotalMatrix, isPixelTrue);
        Sharpness = toPixels.ScaleX;
        scene.DrawAll(this, Matrix3x2.Identity, 1);
        canvas.SetMatrix(toPixels);
    }

    /// <summary>Has the pictures of a scene that is not open yet turned into pixels, as sharp as those of the last one painted.</summary>
    public void Prepare(Thing thing)
    {
        foreach (var (picture, width) in thing.Looks)
            if (IsNear(picture, thing.World, width)) pictures?.Prepare(picture, width * Sharpness * MathF.Max(1, Stretch(thing.World)));
        foreach (var child in thing.Children) Prepare(child);
    }

    /// <summary>Waits until all pictures of a scene are drawn, and gives back what the scenes before it have left behind.</summary>
    public void Await(Scene scene)
    {
        Prepare(scene);
        if (Canvas is not null) Memory.GiveBack();   // there was a scene before
        while (pictures!.IsBusy) Thread.Sleep(1);
        pictures.Sweep();
    }

    /// <summary>Draws a picture round the middle of the given space, this many units wide. False while there are no pixels of it yet.</summary>
    /// <param name="isCalm">It has been drawn like this for a while, though perhaps in another place.</param>
    public bool Draw(Picture picture, in Matrix3x2 world, float width, float opacity, SKColorFilter? filter = null, bool isCalm = false)
    {
        var drawn = Stretch(world);
        if (drawn < 0.001f || opacity <= 0 || !IsNear(picture, world, width)) return true;
        paint.Color = SKColors.White.WithAlpha((byte)(255 * Math.Min(1, opacity)));
        paint.ColorFilter = filter;
        if (pictures is null)
        {
            DrawLines(picture, world, width);
            return true;
        }
        var wanted = width * Sharpness;
        if (pictures.Find(picture, wanted * MathF.Max(1, drawn)) is not { } raster) return false;
        if (isPixelTrue && (IsUpright(world) && MathF.Abs(wanted * drawn - raster.Width) < 1 ? raster
            : isCalm ? pictures.FindStill(picture, EdgesOf(picture, world, wanted)) : null) is { } exact)
        {
            DrawPixels(exact, world);
            return true;
        }
        Enter(world);
        var height = width * picture.Size.Y / picture.Size.X;
        Canvas.DrawImage(raster, SKRect.Create(-width / 2, -height / 2, width, height), new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None), paint);
        return true;
    }

    static bool IsUpright(in Matrix3x2 world) => world.M12 == 0 && world.M21 == 0 && world.M11 > 0 && world.M22 == world.M11;

    static Edges EdgesOf(Picture picture, in Matrix3x2 world, float pixelWidth) =>
        new(pixelWidth * new Vector2(world.M11, -world.M12), pixelWidth * picture.Size.Y / picture.Size.X * new Vector2(-world.M21, world.M22));

    void DrawPixels(SKImage exact, in Matrix3x2 world)
    {
        var (x, y) = (toPixels.TransX + world.M31 * Sharpness, toPixels.TransY - world.M32 * Sharpness);
        Canvas.SetMatrix(SKMatrix.CreateTranslation(MathF.Round(x - exact.Width / 2f), MathF.Round(y - exact.Height / 2f)));
        Canvas.DrawImage(exact, 0, 0, new SKSamplingOptions(SKFilterMode.Nearest), paint);
    }

    static bool IsNear(Picture picture, in Matrix3x2 world, float width) =>
        world.Translation.Length() < Near + width * (1 + picture.Size.Y / picture.Size.X) / 2 * Stretch(world);

    void DrawLines(Picture picture, in Matrix3x2 world, float width)
    {
        Enter(world);
        if (paint.Color.Alpha < 255 || paint.ColorFilter is not null) Canvas.SaveLayer(paint);
        else Canvas.Save();
        Canvas.Scale(width / picture.Size.X);
        Canvas.Translate(-picture.Size.X / 2, -picture.Size.Y / 2);
        Canvas.ClipRect(new(0, 0, picture.Size.X, picture.Size.Y));
        picture.Draw(Canvas);
        Canvas.Restore();
    }

    static float Stretch(in Matrix3x2 world) => MathF.Sqrt(world.M11 * world.M11 + world.M12 * world.M12);

    /// <summary>What is drawn on the canvas next is in this space, y down.</summary>
    public void Enter(in Matrix3x2 world) => Canvas.SetMatrix(SKMatrix.Concat(toPixels, new SKMatrix(
        world.M11, -world.M21, world.M31,
        -world.M12, world.M22, -world.M32,
        0, 0, 1)));

    public void Dispose() => paint.Dispose();
}
