namespace Pipkin.Kit;

/// <summary>One kind of thing on a dish, a sauce or a napkin: what comes later replaces what was there.</summary>
public sealed class Layer : Image
{
    readonly float room;

    /// <param name="room">How wide and high it may become.</param>
    public Layer(Thing on, float x, float y, float room, int order = 1) : base(on, Interface.Shadow, x, y, room, order) => (this.room, IsVisible) = (room, false);

    /// <summary>Shows this from now on.</summary>
    public void Wear(Picture picture)
    {
        (Picture, Width, IsVisible) = (picture, room * MathF.Min(1, picture.Size.X / picture.Size.Y), true);
        Scale = new(0.6f);
        ScaleTo(1, 0.4f, ease: Ease.Back);
    }
}
