using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>A board for grown-ups. A sum in words keeps small children from what is behind it: there is one try for each opening.</summary>
public abstract class Gate : Board
{
    const float SumY = 160;
    readonly Thing lesson;
    readonly Label answer;
    readonly NumberKey[] keys;
    readonly WrittenSum task = new(Random.Shared);

    protected Gate() : base(Interface.PanelPaperWide, 1240)
    {
        Head("For grown-ups", Interface.RibbonBlue, Palette.Sky.Line);
        lesson = new(Panel);
        var sum = new Label(lesson, $"{task.Words} is", -90, SumY, 48, Ink, Paper);
        answer = new(lesson, "?", sum.Position.X + sum.Width / 2 + 90, SumY, 90, Palette.Butter.Base, Ink);
        keys = [.. Enumerable.Range(0, 10).Select(digit => new NumberKey(lesson, digit, -370 + digit % 5 * 185, -30 - digit / 5 * 175))];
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
            await answer.Shake();
        }
        Close();
    }

    async Task<bool> Solve()
    {
        var tens = await Digit();
        answer.Text = $"{tens}?";
        var ones = await Digit();
        answer.Text = $"{tens}{ones}";
        await answer.Punch();
        return task.IsSolvedBy(10 * tens + ones);
    }

    async Task<int> Digit() => (await OneOf(keys).Pressed().TakesBack()).Digit;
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
