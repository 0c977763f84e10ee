namespace Pipkin.Kit;

/// <summary>Something that stands on the table, with whatever lies on it.</summary>
public class Item : Image
{
    /// <summary>How a knife or a spoon lies.</summary>
    public const float Lying = 74;
    const float GettingUp = 600;
    readonly Shadow shadow;

    public Item(Thing parent, Picture picture, float x, float y, float width, int order = 1) : base(parent, picture, x, y, width, order)
    {
        IsLoose = parent is Panel;                   // what stands on a plate goes with the plate
        shadow = new(this);
        Foot = (0, -0.4f, 0.8f);
    }

    /// <summary>Where its foot is, as a part of its width and height from its middle, and how wide: a pan stands beside its handle.</summary>
    public (float X, float Y, float Width) Foot { set => shadow.Foot = (value.X * Width, value.Y * Height, value.Width * Width); }

    /// <summary>By how many degrees it is turned while it lies on the table. It gets up when it is used: a tool doesn't stand on its tip.</summary>
    public float Lies
    {
        get;
        init
        {
            field = value;
            if (value == 0) return;
            Slant = shadow.IsNeeded ? value : 0;
            shadow.Foot = (0, -0.3f * Width, Height);
            shadow.Line = (value - 90 * MathF.Sign(value), 0.5f * Width / Height);
        }
    }

    protected override void Advance(float seconds)
    {
        var lean = shadow.IsNeeded ? Lies : 0;
        Slant += Math.Clamp(lean - Slant, -GettingUp * seconds, GettingUp * seconds);
    }
}
