namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>A friend in a teacup that hangs on the roof of a merry-go-round: the faster it goes the further out it flies, and the louder it laughs.</summary>
sealed class Swing : Thing
{
    const float Reach = 430, Long = 300, Widest = 58;
    static readonly Vector2 middle = new(0, -28), rim = new(338, 58);        // of the roof, where its rope hangs
    readonly Roundabout floor;
    readonly Image roof;
    readonly Image friend;
    readonly Picture waiting, laughing;

    public Swing(Roundabout floor, Image roof, float angle, Faces face, Palette colour) : base(floor.Seat(new Thing(floor), angle, Reach))
    {
        (this.floor, this.roof, waiting, laughing) = (floor, roof, face.Waiting, face.Happy);
        friend = new(this, waiting, 0, 86 - Long, 146);
        _ = new Image(this, Pictures.Swing, 0, -Long / 2, 126, order: -1) { Scale = new(1, 1.3f) };
        _ = new Image(this, Pictures.Teacup.Recoloured(Palette.Pink, colour), 10, -Long, 176, order: 1);
    }

    protected override void Advance(float seconds)
    {
        friend.Picture = floor.Whirl > 0.1f ? laughing : waiting;
        var round = Parent!.Position / new Vector2(Reach, Roundabout.Flat * Reach);
        (Position, Turn) = ((roof.Position + middle + rim * round - Parent.Position) / Parent.Scale, Widest * floor.Whirl * round.X);
    }
}
