namespace Pipkin.Kit;

/// <summary>A value that overshoots its aim and trembles until it is there.</summary>
struct Spring(float value)
{
    const float Step = 1 / 240f;                     // a slow frame must not shake it to pieces
    public float Value = value, Aim = value, Speed;

    public void Pull(float stiffness, float drag, float seconds)
    {
        for (var left = seconds; left > 0; left -= Step)
        {
            var step = MathF.Min(left, Step);
            Speed += ((Aim - Value) * stiffness - Speed * drag) * step;
            Value += Speed * step;
        }
    }
}
