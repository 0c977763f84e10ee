namespace Pipkin.Games.CoolTreats.FruitIceCream;

/// <summary>Three feathers that were waffles before.</summary>
sealed class Wing : Thing
{
    readonly Layer[] feathers;
    readonly int side;

    public Wing(Character wearer, int side) : base(wearer, side * 105, -125, order: -2)
    {
        (this.side, Scale, LetsPressesThrough) = (side, 0.78f * new Vector2(side, 1), true);
        feathers = [Feather(2, 95, 150), Feather(25, 125, 180), Feather(48, 150, 215)];
    }

    public bool Flaps { get; set; }

    Layer Feather(float angle, float reach, float room)
    {
        var way = Vector2.Transform(new(reach, 0), Matrix3x2.CreateRotation(float.DegreesToRadians(angle)));
        return new(this, way.X, way.Y, room) { Turn = angle - 90 };
    }

    public void Wear(Picture waffle)
    {
        foreach (var feather in feathers) feather.Wear(waffle);
    }

    protected override void Advance(float seconds) => Turn = side * (Flaps ? 22 : 5) * MathF.Sin(Scene.Clock.Now * (Flaps ? 14 : 3));
}
