namespace Pipkin.Kit;

/// <summary>A conveyor belt that runs while something moves on it.</summary>
public sealed class Belt : Image
{
    const float Speed = 20;                          // pictures a second
    static readonly Picture[] looks = [Appliances.ConveyorBelt, Appliances.ConveyorBelt2, Appliances.ConveyorBelt3, Appliances.ConveyorBelt4];
    float runs, way;

    public Belt(Thing parent, float x, float y, float width) : base(parent, looks[0], x, y, width) => IsFixed = true;

    public void Run(float seconds) => runs = seconds;

    protected override void Advance(float seconds)
    {
        if (runs <= 0) return;
        (runs, way) = (runs - seconds, way + Speed * seconds);
        Picture = looks[(int)way % looks.Length];
    }
}
