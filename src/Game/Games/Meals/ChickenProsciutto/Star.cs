namespace Pipkin.Games.Meals.ChickenProsciutto;

/// <summary>There is something good in it. Touched, it lets that fall.</summary>
sealed class Star : Thing
{
    const float Wide = 290, Room = 165;
    readonly Image shine, good;

    public Star(Panel panel, float x, float y) : base(panel, x, y, Layers.Controls - 2)
    {
        shine = new(this, Interface.StarYellow, width: Wide);
        good = new(this, Interface.StarYellow, 0, -6, Room, order: 1);
    }

    public override Vector2 Extent => new(Wide / 2);
    /// <summary>What it holds, if anything.</summary>
    public Picture? Good { get; private set; }

    public void Hold(Picture picture)
    {
        (Good, good.Picture, good.Width, good.Position) = (picture, picture, picture.WidthIn(Room), new(0, -6));
        Alongside(good.PopUp());
    }

    /// <summary>What falls out of it has this size on the dish.</summary>
    public Bit LetFall(Thing dish, float size)
    {
        var bit = new Bit(dish, good.Picture, 0, 0, size) { Position = dish.ToLocal(Place), IsOnTop = true, LetsPressesThrough = true };
        (Good, good.IsVisible) = (null, false);
        Punch(0.25f);
        shine.Turn = 0;
        shine.TurnTo(72, 0.5f);
        return bit;
    }

    /// <summary>A line from the one beside it.</summary>
    public Band JoinTo(Star other)
    {
        var line = new Band(Parent!, Palette.Butter, 28, Order - 1) { LetsPressesThrough = true };
        line.Lie(other.Position, (other.Position + Position) / 2, Position);
        return line;
    }

    // However clumsy the finger is.
    protected override bool Shows(Vector2 local, float margin) => local.Length() < 0.52f * Wide + margin;

    protected override void Advance(float seconds) => Turn = 7 * MathF.Sin(2 * Scene.Clock.Now + Position.X);
}
