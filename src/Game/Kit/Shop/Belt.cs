namespace Pipkin.Kit;

/// <summary>A conveyor belt that runs while something moves on it.</summary>
public sealed class Belt : Image
{
    const float Speed = 20;                          // pictures a second
    static readonly Picture[] looks = [Appliances.ConveyorBelt, Appliances.ConveyorBelt2, Appliances.ConveyorBelt3, Appliances.ConveyorBelt4];
    readonly Noise noise;
    float runs, way;

    public Belt(Thing parent, float x, float y, float width) : base(parent, looks[0], x, y, width)
    {
        (IsFixed, noise) = (true, new(this, Loops.Conveyor));
        _ = new Shadow(this) { Foot = (0, -0.18f * width, 0.8f * width) };
    }

    public void Run(float seconds) => runs = seconds;

    protected override void Advance(float seconds)
    {
        noise.IsOn = runs > 0;
        if (!noise.IsOn) return;
        (runs, way) = (runs - seconds, way + Speed * seconds);
        Picture = looks[(int)way % looks.Length];
    }
}
