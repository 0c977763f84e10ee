using SkiaSharp;
namespace Pipkin.Engine;

/// <summary>A text in the game's own lettering, as high as it says.</summary>
public sealed class Label : Image
{
    readonly float height;
    readonly SKColor fill, line;
    string text;

    /// <param name="height">Of a capital letter.</param>
    public Label(Thing parent, string text, float x, float y, float height, SKColor fill, SKColor line, int order = 0)
        : base(parent, Lettering.Write(text, fill, line), x, y, order: order)
    {
        (this.text, this.height, this.fill, this.line, LetsPressesThrough) = (text, height, fill, line, true);
        Width = Picture.Size.X * height / 100;
    }

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            (text, Picture) = (value, Lettering.Write(value, fill, line));
            Width = Picture.Size.X * height / 100;
        }
    }

    /// <summary>Whether a finger at this place of the scene would hide some of it.</summary>
    internal bool IsHiddenBy(Vector2 finger) => IsShown && Picture.CoversAround(ToLocal(finger), Width, margin: 40);
}
