namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A friend in a teacup that hangs on the roof of a merry-go-round: the faster it goes the further out it flies, and the louder it laughs.</summary>
sealed class Swing : Thing
{
    const float Reach = 430, High = 500, Long = 228, Widest = 58;
    readonly Roundabout floor;
    readonly Image friend;
    readonly Picture waiting, laughing;

    public Swing(Roundabout floor, float angle, Faces face, Palette colour) : base(floor.Seat(new Thing(floor), angle, Reach), 0, High)
    {
        (this.floor, waiting, laughing) = (floor, Teacup.Waiting(face), face.Happy);
        friend = new(this, waiting, 0, 86 - Long, 146);
        _ = new Image(this, Pictures.Swing, 0, -Long / 2, 126, order: -1);
        _ = new Image(this, Pictures.Teacup.Recoloured(Palette.Pink, colour), 10, -Long, 176, order: 1);
    }

    protected override void Advance(float seconds)
    {
        friend.Picture = floor.Whirl > 0.1f ? laughing : waiting;
        Turn = Widest * floor.Whirl * Parent!.Position.X / Reach;
    }
}
