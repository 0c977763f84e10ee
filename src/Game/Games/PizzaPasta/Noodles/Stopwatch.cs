namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A third of it lights up each time, and when it is full it rings.</summary>
sealed class Stopwatch : Image
{
    const int Parts = 3;
    const float Third = -360f / Parts;               // clockwise
    readonly Image hand;
    readonly Image[] parts;

    public Stopwatch(Thing paw) : base(paw, Pictures.Stopwatch, 0, 60, 250)
    {
        parts = [.. Enumerable.Range(0, Parts).Select(i => new Image(this, Pictures.StopwatchThird, width: Width) { Turn = i * Third, IsVisible = false })];
        hand = new(this, Pictures.StopwatchHand, width: Width, order: 1);
    }

    /// <param name="times">How often it has been done.</param>
    public void Count(int times)
    {
        parts[times - 1].IsVisible = true;
        Alongside(hand.TurnTo(times * Third, 0.3f));
        Scene.Speaker.Play(times < Parts ? Effects.Chime : Effects.OvenDing);
        Alongside(times < Parts ? this.Squash() : this.Shake());
    }
}
