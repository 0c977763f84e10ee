namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Its hand goes round once, a third lights up whenever it is through, and then it rings.</summary>
sealed class Stopwatch : Image
{
    public const int Parts = 3;
    const float Third = -360f / Parts;               // clockwise
    readonly Image hand;
    readonly Image[] parts;

    public Stopwatch(Panel panel, float x, float y) : base(panel, Pictures.Stopwatch, x, y, 250)
    {
        parts = [.. Enumerable.Range(0, Parts).Select(i => new Image(this, Pictures.StopwatchThird, width: Width) { Turn = i * Third, IsVisible = false })];
        hand = new(this, Pictures.StopwatchHand, width: Width, order: 1);
    }

    /// <param name="each">Told how many thirds are through.</param>
    public async Task Run(float seconds, Action<int> each)
    {
        for (var third = 1; third <= Parts; third++)
        {
            await hand.TurnTo(third * Third, seconds / Parts, ease: Ease.Linear);
            parts[third - 1].IsVisible = true;
            Play(third < Parts ? Effects.Chime : Effects.OvenDing);
            Alongside(third < Parts ? Squash() : Shake());
            each(third);
        }
    }
}
