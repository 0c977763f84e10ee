namespace Pipkin.Kit;

/// <summary>A bowl, pan or glass: its back, what is in it, and its front.</summary>
public class Vessel : Thing
{
    readonly Image back;

    public Vessel(Thing parent, Picture back, Picture front, float x, float y, float width, int order = 0) : base(parent, x, y, order)
    {
        _ = new Image(this, Interface.Shadow, 0, 12 - width * back.Size.Y / back.Size.X / 2, width * 0.8f, order: -2) { LetsPressesThrough = true };
        this.back = new(this, back, width: width, order: -1);
        Inside = new(this);
        _ = new Image(this, front, width: width, order: 1);
    }

    /// <summary>Lies between back and front.</summary>
    public Thing Inside { get; }
    public float Width => back.Width;
    public override Vector2 Extent => back.Extent;

    /// <summary>Something that is drawn in register with the vessel, hidden at first.</summary>
    public Image Holds(Picture content, int order = 0) => new(Inside, content, width: Width, order: order) { Opacity = 0, LetsPressesThrough = true };
}
