namespace Pipkin.Kit;

/// <summary>Something that stands on the table: it throws a shadow, which stays behind while the child carries it.</summary>
public class Item : Image
{
    readonly Image shadow;

    public Item(Thing parent, Picture picture, float x, float y, float width, int order = 1) : base(parent, picture, x, y, width, order) =>
        shadow = new(parent, Interface.Shadow, x, y, width * 0.9f, order - 1) { LetsPressesThrough = true };

    /// <summary>How far above the picture's lower edge its foot is.</summary>
    public float Foot { get; init; } = 14;

    protected override void Advance(float seconds)
    {
        shadow.IsVisible = IsVisible && Parent == shadow.Parent;
        var away = IsOnTop ? 0.45f : 1;
        shadow.Opacity = Opacity * away * Math.Min(1, Scale.X);
        if (!IsOnTop) shadow.Position = Position + new Vector2(0, Foot - Height / 2 * Scale.Y);
    }
}
