/*
 * Raises the garnish given to Lift over the athlete's head and keeps it there until ends. A Lift
 * during another one only shows its part and moves ends on, while the first call goes on with the
 * movement and hides the whole at last. Advance keeps the bar midway between the paws, and PutDown
 * cuts the wait short.
 */
namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Somebody wants muscles, too: whatever the glass gets she lifts over her head. A straw with a slice at each end is a barbell.</summary>
sealed class Barbell : Thing
{
    const float Grip = 140, Low = 40, High = 185, Held = 1.4f;
    readonly Character athlete;
    readonly Image[] slices, straw, top;
    float ends;                                      // until then she keeps it up
    bool isUp, isOver;

    public Barbell(Character athlete) : base(athlete, order: -1)
    {
        (this.athlete, IsVisible) = (athlete, false);
        (slices, straw, top) = ([Part(-190, 0, 1, turn: 90), Part(190, 0, 1, turn: -90)], [Part(0, 0, 0, turn: 90)], [Part(0, 62, 2)]);
    }

    Image Part(float x, float y, int order, float turn = 0) =>
        new(this, Interface.Shadow, x, y, order: order) { Turn = turn, IsVisible = false, LetsPressesThrough = true };

    public async Task Lift(Picture garnish, Trimming kind)
    {
        var (parts, room) = kind switch { Trimming.Slice => (slices, 250), Trimming.Straw => (straw, 440), _ => (top, 120) };
        foreach (var part in parts) (part.Picture, part.Width, part.IsVisible) = (garnish, garnish.WidthIn(room), true);
        // Set before the check of isUp, so that a late garnish prolongs the hold: a lift at 10
        // ends at 11.4, and another at 11 makes that 12.4. The way up takes about 0.9 of these
        // seconds.
        ends = Scene.Clock.Now + Held;
        Play(Effects.Squeak, speed: 0.7f);
        if (isUp) return;
        isUp = IsVisible = true;
        await Raise(Low, 0.2f);
        for (var strain = 0; strain < 2; strain++)
        {
            await Raise(Low + 30, 0.1f);
            await Raise(Low, 0.1f);
        }
        athlete.OpenMouth(0.8f);
        await Raise(High, 0.3f);
        await Until(() => Scene.Clock.Now >= ends);
        if (isOver) athlete.LayDownPaws();           // what she held before is gone, too
        else await ((VegetableJuiceGame)Scene).Hold();
        // The parts themselves stay visible, so the next lift shows them again together with the
        // new one.
        isUp = IsVisible = false;
    }

    /// <summary>For good.</summary>
    public void PutDown() => (ends, isOver) = (0, true);

    Task Raise(float y, float seconds) => Task.WhenAll(athlete.Left.Raise(-Grip, y, seconds), athlete.Right.Raise(Grip, y, seconds));

    protected override void Advance(float seconds)
    {
        if (isUp) Position = athlete.ToLocal((athlete.Left.Place + athlete.Right.Place) / 2);
    }
}
