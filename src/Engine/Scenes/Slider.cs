using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A handle on a track, for a value from 0 to 1.</summary>
public sealed class Slider : Thing, IGrip
{
    readonly Image track, fill, handle;
    readonly float reach;
    float value;

    /// <param name="reach">From the middle to either end of the handle's way.</param>
    public Slider(Thing parent, Picture track, Picture fill, Picture handle, float x, float y, float width, float reach) : base(parent, x, y)
    {
        this.reach = reach;
        this.track = new(this, track, width: width);
        this.fill = new(this, fill, width: width) { LetsPressesThrough = true };
        this.handle = new(this, handle, width: width * handle.Size.X / track.Size.X);
        Show();
    }

    public Action<float>? Changed { get; set; }
    /// <summary>Every colour of it is multiplied with this one.</summary>
    public SKColor Tint { set => track.Tint = fill.Tint = handle.Tint = value; }

    public float Value
    {
        get => value;
        set { this.value = Math.Clamp(value, 0, 1); Show(); }
    }

    void Show()
    {
        handle.Position = new(reach * (2 * value - 1), 0);
        fill.Fill = 0.5f + handle.Position.X / track.Width;
    }

    public void Grab(Vector2 place) => Drag(place);

    public void Drag(Vector2 place)
    {
        Value = 0.5f + ToLocal(place).X / (2 * reach);
        Changed?.Invoke(value);
    }

    public void LetGo() { }
}
