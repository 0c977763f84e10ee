using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>Asks the parent what may be kept and shown.</summary>
public sealed class ConsentForm : Gate
{
    const string Question = "May this game write down what is played,\nand show a card for another dish now and then?";
    readonly App app;
    readonly Thing question, yesButton, noButton, neverButton;
    readonly Label never;

    public ConsentForm(App app) : base(Question)
    {
        this.app = app;
        question = new(Panel) { IsVisible = false };
        Write(Question, 205, 28);
        Write("Nothing leaves this computer. With a no, all games\nwork, too. The settings lead back to this page.", 100, 23);
        noButton = Choice("No", Interface.ButtonWideRed, -200, -25, 350, Palette.Red.Line);
        yesButton = Choice("Yes", Interface.ButtonWideGreen, 200, -25, 350, Palette.Leaf.Line);
        neverButton = Choice("No cards, ever", Interface.ButtonWideYellow, 0, -190, 440, Palette.Butter.Line);
        never = Write("All cards are off for good.", -190, 28);
        Show();

        Label Write(string text, float y, float height) => new(question, text, 0, y, height, Ink, Paper);
    }

    Thing Choice(string text, Picture picture, float x, float y, float width, SKColor line)
    {
        var button = new Image(question, picture, x, y, width);
        _ = new Label(button, text, 0, 6, 32, SKColors.White, line);
        return button;
    }

    protected override void Opened() => app.Backstage.Consent.MarkAsked();

    protected override async Task Behind()
    {
        question.IsVisible = true;
        using var removal = Allow(neverButton.Pressed().TakesBack(), RemoveCards);
        var given = await Any(yesButton.Pressed().TakesBack(), noButton.Pressed().TakesBack()) == yesButton;
        app.Backstage.Consent.Answer = given ? ConsentAnswer.Given : ConsentAnswer.Refused;
    }

    void RemoveCards()
    {
        app.Backstage.Ads.RemoveAds();
        Show();
    }

    void Show() => neverButton.IsVisible = !(never.IsVisible = app.Backstage.Values.AreAdsRemoved);
}
