namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>Where it smells of juice, one comes up through the grass.</summary>
sealed class Mole : Thing
{
    readonly Image mole;

    public Mole(Thing floor, float x, float y, float width) : base(floor, x, y)
    {
        mole = new(this, Pictures.Mole, 0, 0.3f * width, 0.8f * width);
        _ = new Image(this, Pictures.Earth, 0, -0.02f * width, width, order: 1) { LetsPressesThrough = true };
        WhenTouched = Cheer;
    }

    /// <summary>It has gone for a bite.</summary>
    public bool IsOut { set => mole.IsVisible = !value; }

    public void Cheer()
    {
        Play(Effects.Squeak, speed: 1.3f);
        mole.Hop(40, 0.4f);
    }
}
