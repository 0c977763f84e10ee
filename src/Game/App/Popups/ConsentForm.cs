using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>Asks the parent what may be kept and shown. A sum in words keeps the question from a small child.</summary>
public sealed class ConsentForm : Board
{
    const int Patience = 3;
    const float SumY = 160;
    static readonly SKColor ink = Palette.Plum.Line, paper = Palette.White.Base;
    readonly Consent consent;
    readonly Thing lesson, question, yesButton, noButton;
    readonly Label sum, answer;
    readonly NumberKey[] keys;

    public ConsentForm(App app) : base(Interface.PanelPaperWide, 1240)
    {
        consent = app.Backstage.Consent;
        Head("For grown-ups", Interface.RibbonBlue, Palette.Sky.Line);

        lesson = new(Panel);
        sum = new(lesson, "", -90, SumY, 54, ink, paper);
        answer = new(lesson, "?", 0, SumY, 90, Palette.Butter.Base, ink);
        keys = [.. Enumerable.Range(0, 10).Select(digit => new NumberKey(lesson, digit, -370 + digit % 5 * 185, -30 - digit / 5 * 175))];

        question = new(Panel) { IsVisible = false };
        Write("If you say yes, this game ...", 225, 40);
        Write("writes down on this computer what is played,\nshows a card for another dish now and then,\nand wraps locked dishes as presents to open.", 100, 30);
        Write("Nothing leaves this computer. With a no, all games\nwork, too. The settings lead back to this page.", -50, 24);
        noButton = Choice("No", Interface.ButtonWideRed, -210, Palette.Red.Line);
        yesButton = Choice("Yes", Interface.ButtonWideGreen, 210, Palette.Leaf.Line);

        void Write(string text, float y, float height) => _ = new Label(question, text, 0, y, height, ink, paper);
    }

    Thing Choice(string text, Picture picture, float x, SKColor line)
    {
        var button = new Image(question, picture, x, -200, 360);
        _ = new Label(button, text, 0, 8, 50, SKColors.White, line);
        return button;
    }

    protected override async Task Steps()
    {
        consent.WasAsked = true;
        for (var mistakes = 1; !await Solve(); mistakes++)
        {
            Play(Effects.Wrong);
            Alongside(answer.Shake());
            if (mistakes == Patience) { Close(); return; }    // guessing leads nowhere
        }
        Play(Effects.Correct);
        (lesson.IsVisible, question.IsVisible) = (false, true);
        var given = await Any(yesButton.Pressed().TakesBack(), noButton.Pressed().TakesBack()) == yesButton;
        consent.Answer = given ? ConsentAnswer.Given : ConsentAnswer.Refused;
        Close();
    }

    async Task<bool> Solve()
    {
        var task = new WrittenSum(Random.Shared);
        sum.Text = $"{task.Words} is";
        answer.Position = new(sum.Position.X + sum.Width / 2 + 90, SumY);
        var tens = await Digit("?");
        var ones = await Digit($"{tens}?");
        answer.Text = $"{tens}{ones}";
        await answer.Punch();
        return task.IsSolvedBy(10 * tens + ones);
    }

    async Task<int> Digit(string soFar)
    {
        answer.Text = soFar;
        return (await OneOf(keys).Pressed().TakesBack()).Digit;
    }
}

/// <summary>A button with a digit.</summary>
sealed class NumberKey : Image
{
    public NumberKey(Thing parent, int digit, float x, float y) : base(parent, Interface.ButtonBlankOrange, x, y, 150)
    {
        Digit = digit;
        _ = new Label(this, $"{digit}", 0, 8, 60, SKColors.White, Palette.Orange.Line);
    }

    public int Digit { get; }
}
