/*
 * Leads the vegetables in Flying round an ellipse and swings a paw of each friend in time. Each
 * frame spaces them anew by their count and eases them there, so gaps close smoothly when the list
 * changes.
 */
namespace Pipkin.Games.Meals.Salad;

/// <summary>Vegetables fly round over the bowl, from the fox to Pipkin and back.</summary>
sealed class Ring(Panel panel, Character cook, Character fox) : Thing(panel)
{
    const float Round = 6;
    static readonly Vector2 middle = new(0, 225), reach = new(290, 150), paw = new(-215, 30);

    /// <summary>Those that nobody has cut yet.</summary>
    public List<Choppable> Flying { get; } = [];

    protected override void Advance(float seconds)
    {
        if (Flying.Count == 0) return;
        var round = Scene.Clock.Now / Round;
        for (var i = 0; i < Flying.Count; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * (round + (float)i / Flying.Count));
            Flying[i].Position = Vector2.Lerp(Flying[i].Position, middle + reach * new Vector2(cos, sin), Ease.Follow(6 * seconds));
            Flying[i].Turn += 50 * seconds;
        }
        // One swing for each vegetable that passes: seven in a round of 6 seconds make 7/6 swings
        // a second.
        var swing = 45 * MathF.Sin(MathF.Tau * Flying.Count * round);
        fox.Left.Lift(paw.X, paw.Y + swing);
        cook.Right.Lift(-paw.X, paw.Y - swing);
    }
}
