using SkiaSharp;
namespace Pipkin;

/// <summary>Pipkin with a sign that asks what to cook.</summary>
sealed class Greeter : Thing
{
    public const float Width = 430;

    public Greeter(Thing parent, float x) : base(parent, x)
    {
        _ = new Character(this, Faces.Pipkin, 0, 40, 370);
        var sign = new Image(this, Interface.PanelWoodWide, 0, -280, Width, order: 1);
        _ = new Label(sign, "What shall\nwe cook?", 0, 0, 44, SKColors.White, Palette.Crust.Line);
    }
}
