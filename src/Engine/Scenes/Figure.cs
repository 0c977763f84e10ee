namespace Pipkin.Engine;

/// <summary>Stands on its foot whatever it does: it leans where other things turn, and stretches where they hop.</summary>
public abstract class Figure(Thing parent, float x = 0, float y = 0, int order = 0) : Thing(parent, x, y, order)
{
    const float Lean = 0.7f;                         // of a turn's slant

    /// <summary>Off its feet it turns and hops like everything else.</summary>
    public bool IsOnItsFeet { get; set; } = true;

    /// <summary>How far it has stepped aside.</summary>
    protected float Aside { get; set; }
    /// <summary>How high it floats.</summary>
    public float Aloft { get; set; }
    /// <summary>How far its foot is below its middle.</summary>
    protected abstract float Foot { get; }

    internal override Matrix3x2 Local
    {
        get
        {
            if (!IsOnItsFeet) return base.Local;
            var size = Scale * (Vector2.One + Stretch + new Vector2(0, Shift.Y / (2 * Foot)));
            var slant = -Lean * MathF.Tan(float.DegreesToRadians(Turn + Sway));
            return Matrix3x2.CreateTranslation(0, Foot)
                * Matrix3x2.CreateScale(size)
                * new Matrix3x2(1, 0, slant, 1, 0, 0)
                * Matrix3x2.CreateTranslation(Position + new Vector2(Shift.X + Aside, Aloft - Foot * Scale.Y));
        }
    }
}
