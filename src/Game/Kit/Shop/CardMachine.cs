using SkiaSharp;
namespace Pipkin.Kit;

/// <summary>Takes a card, and asks for four keys, one after the other.</summary>
public sealed class CardMachine : Thing
{
    static readonly SKColor dark = new(0x8C, 0x94, 0xA4);
    static readonly (Picture Look, Palette Colour, Sound Beep)[] keys =
    [
        (Interface.ButtonBlankRed, Palette.Red, Effects.KeyBeep1), (Interface.ButtonBlankYellow, Palette.Butter, Effects.KeyBeep2),
        (Interface.ButtonBlankGreen, Palette.Leaf, Effects.KeyBeep3), (Interface.ButtonBlankBlue, Palette.Sky, Effects.KeyBeep4),
    ];
    readonly Image body;
    readonly Image[] buttons;

    public CardMachine(Thing parent, float x, float y, float width) : base(parent, x, y, order: 3)
    {
        body = new(this, Appliances.CardMachine, width: width);
        _ = new Shadow(this) { Foot = (0, -0.65f * width, 0.9f * width) };
        buttons = [.. keys.Select((key, i) =>
            new Image(this, key.Look, (i % 2 - 0.5f) * 0.34f * width, (0.05f - 0.32f * (i / 2)) * width, 0.3f * width, order: 1) { Tint = dark })];
    }

    public override Vector2 Extent => body.Extent;

    /// <summary>The card turns upright and slides in from below.</summary>
    public async Task Take(Image card)
    {
        card.PutOn(this);
        card.Order = -1;
        card.TurnTo(90, 0.3f);
        await card.MoveTo(0, -0.95f * body.Width, 0.3f);
        Play(Effects.CardSlide);
        await card.MoveTo(0, -0.42f * body.Width, 0.3f);
        body.Punch();
    }

    /// <summary>The keys light up in turn, and each one that is pressed stands on the display.</summary>
    public async Task Code(Action<Palette> pressed)
    {
        foreach (var (i, button) in buttons.Index())
        {
            button.TintTo(SKColors.White, 0.2f);
            await button.Pressed().Saying(Voices.PressIt).Quietly(i > 0);
            Play(keys[i].Beep);
            pressed(keys[i].Colour);
            button.TintTo(dark, 0.2f);
            var mark = new Image(this, keys[i].Look, (0.135f * i - 0.2f) * body.Width, 0.46f * body.Width, 0.11f * body.Width, order: 1);
            mark.Squash(0.3f, 0.3f);
        }
    }

    public async Task GiveBack(Image card)
    {
        Play(Effects.CardSlide);
        await card.MoveTo(0, -1.3f * body.Width, 0.4f);
        card.IsVisible = false;
        this.Leave();
    }
}
