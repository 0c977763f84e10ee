namespace Pipkin.Kit;

/// <summary>Something that stands on the table, with whatever lies on it.</summary>
public class Item : Image
{
    readonly Shadow shadow;

    public Item(Thing parent, Picture picture, float x, float y, float width, int order = 1) : base(parent, picture, x, y, width, order)
    {
        IsLoose = parent is Panel;                   // what stands on a plate goes with the plate
        shadow = new(this);
        Foot = (0, -0.4f, 0.8f);
    }

    /// <summary>Where its foot is, as a part of its width and height from its middle, and how wide: a pan stands beside its handle.</summary>
    public (float X, float Y, float Width) Foot { set => shadow.Foot = (value.X * Width, value.Y * Height, value.Width * Width); }
}
