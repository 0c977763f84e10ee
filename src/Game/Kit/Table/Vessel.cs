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
    /// <summary>The middle of the surface when it is full.</summary>
    public virtual Vector2 Middle => new(0, 0.14f * Width);

    /// <summary>Something that fills it later, drawn in register with it.</summary>
    /// <param name="whirl">Its surface as seen from above: it goes round when it is stirred.</param>
    public Content Holds(Picture picture, int order = 0, Picture? whirl = null) => new(this, picture, 0, 0, Width, order, Filling, whirl);
    /// <summary>A heap, a puddle or an egg of its own size, at a place in the vessel.</summary>
    public Content Holds(Picture picture, float x, float y, float width, int order = 0) =>
        new(this, picture, x, y, width, order, new(new(0, -0.2f * width), new(0.3f)));

    /// <summary>Turns all that is in it round its middle.</summary>
    public void Stir(float degrees)
    {
        for (var i = 0; i < Inside.Children.Count; i++) (Inside.Children[i] as Content)?.GoRound(Middle, degrees);
    }

    /// <summary>All that is in it leaves over its left or right rim.</summary>
    internal void RunOut(int side, float seconds)
    {
        foreach (var content in Inside.Children.OfType<Content>()) Alongside(content.RunOut(new(side * 0.38f * Width, Middle.Y), seconds));
    }

    protected override void Advance(float seconds) => shadow.Opacity = IsOnTop ? 0 : 1;

    /// <summary>How what fills it begins: low and, between its walls, not as wide.</summary>
    private protected virtual Start Filling => new(new(0, -0.32f * Width), new(0.75f, 0.3f));
}
