namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>A deep dish with a fluted wall. The pie is eaten out of it.</summary>
sealed class Tin : Thing
{
    readonly Image wall, rim;

    public Tin(Thing parent, float x, float y, int order) : base(parent, x, y, order)
    {
        wall = new(this, Pictures.DishWall, 0, -0.15f * Pie.Wide, Pie.Wide);
        rim = new(this, Pictures.Dish, 0, 0, Pie.Wide, order: 1) { Scale = new(1, Pie.Flat) };
        _ = new Shadow(this) { Foot = (0, -0.26f * Pie.Wide, 0.8f * Pie.Wide) };
    }

    /// <summary>How much of its wall is seen: from above only a little.</summary>
    public float Depth { set => (wall.Scale, wall.Position) = (new(1, value), new(0, -0.15f * Pie.Wide * value)); }

    public Palette Colour
    {
        get;
        set => (field, wall.Picture, rim.Picture) = (value, Pie.Look(Pictures.DishWall, value), Pie.Look(Pictures.Dish, value));
    } = Palette.Coral;
}
