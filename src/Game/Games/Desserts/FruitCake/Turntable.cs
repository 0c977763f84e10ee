namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>The round floor of a merry-go-round, with lamps on its edge.</summary>
sealed class Turntable : Thing
{
    readonly Image top;

    /// <param name="steep">How much rounder than usual it is seen.</param>
    public Turntable(Thing parent, float width, float steep = 1) : base(parent)
    {
        Scale = new(1, steep);
        _ = new Image(this, Pictures.Turntable, 0, -0.0155f * width, width) { IsFixed = true };
        top = new(new Thing(this, order: 1) { Scale = new(1, 0.262f) }, Pictures.TurntableTop, width: 0.965f * width) { IsFixed = true };
    }

    /// <summary>How far it has turned, in degrees.</summary>
    public float Angle { get => top.Turn; set => top.Turn = value; }
}
