namespace Pipkin.Kit;

/// <summary>Photo paper with a white border. Whatever is its picture lies on it.</summary>
public sealed class Print(Thing parent, float x, float y, float width, int order = 0) : Image(parent, Interface.Print, x, y, width, order)
{
    /// <summary>How wide the picture is.</summary>
    public float Inside => 0.9f * Width;
    /// <summary>The middle of the picture; there is more paper below it.</summary>
    public float Middle => 0.017f * Width;
}
