/*
 * Swings two ears from one spring: Wag gives it speed, and Advance pulls it back and turns both.
 */
namespace Pipkin.Games.Desserts.EasterEgg;

/// <summary>Pipkin's, on a hairband. They wag more than any rabbit's, and for longer.</summary>
sealed class FalseEars : Thing
{
    const float Stiff = 160, Slack = 2.2f, Apart = 44, Lean = 12;
    readonly Thing[] ears;
    Spring swing;                                    // in degrees

    public FalseEars(Character pipkin) : base(pipkin, 0, 96, order: 1)
    {
        LetsPressesThrough = true;
        ears = [.. new[] { -Apart, Apart }.Select(x => new Thing(this, x, 0) { LetsPressesThrough = true })];
        // Sitting 64 above its holder, the picture swings about its lower end.
        foreach (var ear in ears) _ = new Image(ear, Pictures.FalseEar, 0, 64, 92) { LetsPressesThrough = true };
        Hang();
    }

    /// <summary>What was that?</summary>
    public void Wag() => swing.Speed += swing.Speed < 0 ? -420 : 420;

    /// <summary>
    /// At a swing of 10 they turn 22 and -5: opposite leans, and the second follows less.
    /// </summary>
    void Hang() => (ears[0].Turn, ears[1].Turn) = (Lean + swing.Value, 0.7f * swing.Value - Lean);

    protected override void Advance(float seconds)
    {
        swing.Pull(Stiff, Slack, seconds);
        Hang();
    }
}
