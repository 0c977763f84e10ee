namespace Pipkin;

/// <summary>Dims the scene beneath a popup and keeps presses from it.</summary>
public sealed class Shade : Veil
{
    internal Shade(Popup popup) : base(popup, Palette.Plum.Line, order: -1)
    {
        (IsFixed, Opacity) = (true, 0.02f);
        FadeTo(0.6f, 0.3f);
    }

    protected override bool Shows(Vector2 local, float margin) => true;
}
