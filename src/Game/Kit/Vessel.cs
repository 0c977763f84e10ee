namespace Pipkin.Kit;

/// <summary>A bowl, pan or glass: its back, what is in it, and its front.</summary>
public class Vessel : Thing
{
    readonly Image back, shadow;

    public Vessel(Thing parent, Picture back, Picture front, float x, float y, float width, int order = 0) : base(parent, x, y, order)
    {
        this.back = new(this, back, width: width, order: -1);
        shadow = new(this, Interface.Shadow, 0, 20 - this.back.Height / 2, width * 0.75f, order: -2) { LetsPressesThrough = true };
        Inside = new(this);
        _ = new Image(this, front, width: width, order: 1);
    }

    /// <summary>False for a pan on the stove.</summary>
    public bool IsOnTable { get => shadow.IsVisible; init => shadow.IsVisible = value; }
    /// <summary>Lies between back and front.</summary>
    public Thing Inside { get; }
    public float Width => back.Width;
    public override Vector2 Extent => back.Extent;

    /// <summary>Something that comes to lie in the vessel later, drawn in register with it.</summary>
    public Content Holds(Picture picture, int order = 0) => new(this, picture, 0, 0, Width, order);
    /// <summary>A heap or a puddle of its own size, at a place in the vessel.</summary>
    public Content Holds(Picture picture, float x, float y, float width, int order = 0) => new(this, picture, x, y, width, order);
}

/// <summary>What a vessel holds. It is empty until something rises in it.</summary>
public sealed class Content : Image
{
    const float Low = 0.55f;
    readonly Vector2 full, empty;

    internal Content(Vessel vessel, Picture picture, float x, float y, float width, int order) : base(vessel.Inside, picture, x, y, width, order)
    {
        full = new(x, y);
        empty = full - new Vector2(0, Height * 0.35f * (1 - Low));
        (Opacity, LetsPressesThrough, Scale, Position) = (0, true, new(Low), empty);
    }

    /// <summary>Fills the vessel from its bottom.</summary>
    public async Task Rise(float seconds)
    {
        Alongside(FadeTo(1, MathF.Min(0.4f, seconds)));
        Alongside(MoveTo(full, seconds, ease: Ease.Linear));
        await ScaleTo(1, seconds, ease: Ease.Linear);
    }

    public async Task Sink(float seconds)
    {
        Alongside(MoveTo(empty, seconds, ease: Ease.Linear));
        await ScaleTo(Low, seconds, ease: Ease.Linear);
        Opacity = 0;
    }

    /// <summary>Fills it at once, as mixing does.</summary>
    public void Stand(float opacity = 1) => (Scale, Position, Opacity) = (Vector2.One, full, opacity);
}
