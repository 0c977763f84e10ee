using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>Asks the parent what may be kept and shown.</summary>
public sealed class ConsentForm : Gate
{
    readonly Consent consent;
    readonly Thing question, yesButton, noButton;

    public ConsentForm(App app)
    {
        consent = app.Backstage.Consent;
        consent.WasAsked = true;
        question = new(Panel) { IsVisible = false };
        Write("If you say yes, this game ...", 225, 40);
        Write("writes down on this computer what is played,\nshows a card for another dish now and then,\nand wraps locked dishes as presents to open.", 100, 30);
        Write("Nothing leaves this computer. With a no, all games\nwork, too. The settings lead back to this page.", -50, 24);
        noButton = Choice("No", Interface.ButtonWideRed, -210, Palette.Red.Line);
        yesButton = Choice("Yes", Interface.ButtonWideGreen, 210, Palette.Leaf.Line);

        void Write(string text, float y, float height) => _ = new Label(question, text, 0, y, height, Ink, Paper);
    }

    Thing Choice(string text, Picture picture, float x, SKColor line)
    {
        var button = new Image(question, picture, x, -200, 360);
        _ = new Label(button, text, 0, 8, 50, SKColors.White, line);
        return button;
    }

    protected override void Opened() => consent.WasAsked = true;

    protected override async Task Behind()
    {
        question.IsVisible = true;
        var given = await Any(yesButton.Pressed().TakesBack(), noButton.Pressed().TakesBack()) == yesButton;
        consent.Answer = given ? ConsentAnswer.Given : ConsentAnswer.Refused;
    }
}
