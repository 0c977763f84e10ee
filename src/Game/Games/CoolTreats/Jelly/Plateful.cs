namespace Pipkin.Games.CoolTreats.Jelly;

/// <summary>A plate with a jelly on it, as tall as the jelly may grow.</summary>
sealed class Plateful : Thing
{
    const float Foot = -290;

    public Plateful(Thing parent, float x, float y) : base(parent, x, y)
    {
        _ = new Image(this, Vessels.PlateWhite, 0, Foot + 8, 660);
        Jelly = new(this, 0, Foot);
    }

    public Jelly Jelly { get; }
    public override Vector2 Extent => new(330, 360);
}
