using SkiaSharp;
namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Its hand goes round once, a third lights up whenever it is through, and then it rings. Below it stand the seconds.</summary>
sealed class Stopwatch : Image
{
    public const int Parts = 3;
    const float Third = -360f / Parts;               // clockwise
    readonly Image hand;
    readonly Image[] parts;
    readonly Label[] digits;                         // 3.27s, each by itself: there are but ten
    float? started;

    public Stopwatch(Thing paw) : base(paw, Pictures.Stopwatch, 0, 60, 250)
    {
        parts = [.. Enumerable.Range(0, Parts).Select(i => new Image(this, Pictures.StopwatchThird, width: Width) { Turn = i * Third, IsVisible = false })];
        hand = new(this, Pictures.StopwatchHand, width: Width, order: 1);
        _ = new Image(this, Pictures.StopwatchField, 0, -52, 148, order: 2);
        digits = [.. new[] { ("0", -45), (".", -27), ("0", -8), ("0", 19), ("s", 45) }
            .Select(part => new Label(this, part.Item1, part.Item2, -52, 34, Palette.Red.Line, SKColors.Transparent, order: 2))];
    }

    /// <param name="each">Told how many thirds are through.</param>
    public async Task Run(float seconds, Action<int> each)
    {
        started = Scene.Clock.Now;
        for (var third = 1; third <= Parts; third++)
        {
            await hand.TurnTo(third * Third, seconds / Parts, ease: Ease.Linear);
            parts[third - 1].IsVisible = true;
            Play(third < Parts ? Effects.Chime : Effects.OvenDing);
            Alongside(third < Parts ? Squash() : Shake());
            each(third);
        }
        started = null;
    }

    protected override void Advance(float seconds)
    {
        if (started is not { } start) return;
        var hundredths = (int)(100 * (Scene.Clock.Now - start));
        (digits[0].Text, digits[2].Text, digits[3].Text) = ((hundredths / 100).ToString(), (hundredths / 10 % 10).ToString(), (hundredths % 10).ToString());
    }
}
