using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>A board for grown-ups. It says what it is for, and a sum in words keeps small children from that: there is one try for each opening.</summary>
public abstract class Gate : Board
{
    const float SumY = 80;
    readonly Thing lesson;
    readonly Label sum, answer;
    readonly NumberKey[] keys;
    readonly WrittenSum task = new(Random.Shared);

    /// <param name="purpose">What a parent finds behind it.</param>
    protected Gate(string purpose) : base(Interface.PanelPaperWide, 1240)
    {
        Head("For grown-ups", Interface.RibbonBlue, Palette.Sky.Line);
        lesson = new(Panel);
        _ = new Label(lesson, purpose, 0, 205, 28, Ink, Paper);
        sum = new Label(lesson, $"{task.Words} is", -90, SumY, 48, Ink, Paper);
        answer = new(lesson, "", 0, SumY, 64, Palette.Butter.Base, Ink);
        Answer("?");
        keys = [.. Enumerable.Range(0, 10).Select(digit => new NumberKey(lesson, digit, -370 + digit % 5 * 185, -65 - digit / 5 * 150))];
    }

    protected static SKColor Ink => Palette.Plum.Line;
    protected static SKColor Paper => Palette.White.Base;

    /// <summary>What only a grown-up comes to.</summary>
    protected abstract Task Behind();

    protected sealed override async Task Steps()
    {
        if (await Solve())
        {
            Play(Effects.Correct);
            lesson.IsVisible = false;
            await Behind();
        }
        else
        {
            Play(Effects.Wrong);
            sum.Shake(30, 0.7f);
            await answer.Shake(30, 0.7f);
        }
        Close();
    }

    async Task<bool> Solve()
    {
        var tens = await Digit();
        Answer($"{tens}?");
        var ones = await Digit();
        Answer($"{tens}{ones}");
        await answer.Punch();
        return task.IsSolvedBy(10 * tens + ones);
    }

    // Grows to the right, clear of the sum.
    void Answer(string text)
    {
        answer.Text = text;
        answer.Position = new(sum.Position.X + (sum.Width + answer.Width) / 2 + 15, SumY);
    }

    async Task<int> Digit() => (await OneOf(keys).Pressed().TakesBack()).Digit;
}

/// <summary>A button with a digit.</summary>
sealed class NumberKey : Image
{
    public NumberKey(Thing parent, int digit, float x, float y) : base(parent, Interface.ButtonBlankOrange, x, y, 135)
    {
        Digit = digit;
        _ = new Label(this, $"{digit}", 0, 8, 60, SKColors.White, Palette.Orange.Line);
    }

    public int Digit { get; }
}
