using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Its keys light up one after the other.</summary>
public sealed class KeyMachine : CardMachine
{
    static readonly SKColor dark = new(0x8C, 0x94, 0xA4);
    static readonly (Picture Look, Palette Colour, Sound Beep)[] keys =
    [
        (Interface.ButtonBlankRed, Palette.Red, Effects.KeyBeep1), (Interface.ButtonBlankYellow, Palette.Butter, Effects.KeyBeep2),
        (Interface.ButtonBlankGreen, Palette.Leaf, Effects.KeyBeep3), (Interface.ButtonBlankBlue, Palette.Sky, Effects.KeyBeep4),
    ];
    readonly Image[] buttons;

    public KeyMachine(Thing parent, float x, float y, float width) : base(parent, Appliances.CardMachine, x, y, width, slot: 0.41f * width) =>
        buttons = [.. keys.Select((key, i) =>
            new Image(this, key.Look, (i % 2 - 0.5f) * 0.34f * width, (0.05f - 0.32f * (i / 2)) * width, 0.3f * width, order: 1) { Tint = dark })];

    /// <summary>Each one that is pressed stands on the display.</summary>
    public override async Task Code(Action<Palette> pressed)
    {
        foreach (var (i, button) in buttons.Index())
        {
            button.TintTo(SKColors.White, 0.2f);
            await button.Pressed().Saying(Voices.PressIt).Quietly(i > 0);
            Play(keys[i].Beep);
            pressed(keys[i].Colour);
            button.TintTo(dark, 0.2f);
            var mark = new Image(this, keys[i].Look, (0.135f * i - 0.2f) * Body.Width, 0.46f * Body.Width, 0.11f * Body.Width, order: 1);
            mark.Squash(0.3f, 0.3f);
        }
    }
}
