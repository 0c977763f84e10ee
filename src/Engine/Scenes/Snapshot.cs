using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A scene as it looks at this moment. Taking it costs no more than a frame; how large it is drawn is decided later.</summary>
public sealed class Snapshot : Picture
{
    readonly SKPicture picture;

    /// <param name="highest">What has a higher order isn't on it.</param>
    /// <param name="middle">Of what is seen...</param>
    /// <param name="zoom">... and how much nearer that is.</param>
    public Snapshot(Scene scene, int highest = int.MaxValue, Vector2 middle = default, float zoom = 1)
    {
        using var recorder = new SKPictureRecorder();
        using var painter = new Painter { Highest = highest };
        var canvas = recorder.BeginRecording(SKRect.Create(Size.X, Size.Y));
        canvas.Translate(Size.X / 2, Size.Y / 2);
        canvas.Scale(zoom);
        canvas.Translate(-middle.X, middle.Y);
        painter.Paint(scene, canvas, isPixelTrue: false);
        picture = recorder.EndRecording();
    }

    public override string Name => "snapshot";
    public override Vector2 Size => new(1920, 1080);
    public override void Draw(SKCanvas canvas) => canvas.DrawPicture(picture);
    public override bool Covers(Vector2 point, float margin = 0) => true;
}
