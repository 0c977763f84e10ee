namespace Pipkin.Engine;

/// <summary>Time as the things of one scene know it.</summary>
public sealed class Clock
{
    readonly List<Motion> motions = [];
    double now;                                      // a smaller number would stand still after a few days
    public float Now => (float)now;
    public float Rate { get; set; } = 1;
    internal void Add(Motion motion) => motions.Add(motion);

    internal float Advance(float seconds)
    {
        seconds *= Rate;
        now += seconds;
        for (var i = 0; i < motions.Count; i++) motions[i].Advance(seconds);
        motions.RemoveAll(static motion => motion.IsOver);
        return seconds;
    }
}
