namespace Pipkin.Kit;

/// <summary>Something that stands on the table: it throws a shadow, which stays behind while the child carries it.</summary>
public class Item : Image
{
    readonly Image shadow;

    public Item(Thing parent, Picture picture, float x, float y, float width, int order = 1) : base(parent, picture, x, y, width, order)
    {
        IsLoose = parent is Panel;                   // what stands on a plate goes with the plate
        shadow = new(parent, Interface.Shadow, x, y, width * 0.8f, order - 1) { LetsPressesThrough = true, Scale = new(1, 0.75f) };
    }

    /// <summary>Where its foot is, as a part of its width and height from its middle, and how wide: a pan stands beside its handle.</summary>
    public (float X, float Y, float Width) Foot { get; init; } = (0, -0.4f, 0.8f);

    protected override void Advance(float seconds)
    {
        shadow.IsVisible = IsVisible && Parent == shadow.Parent;
        if (!shadow.IsVisible) return;
        shadow.Width = Width * Foot.Width;
        shadow.Opacity = Opacity * (IsOnTop ? 0.45f : 1) * Math.Min(1, Scale.X);
        if (!IsOnTop) shadow.Position = Position + new Vector2(Foot.X * Width, Foot.Y * Height) * Scale;
    }
}
