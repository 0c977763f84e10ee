namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The moon lifts its top like a hat, and shuts it with a clack. Two friends look out of the holes, and have to come along.</summary>
sealed class Hat : Thing
{
    const float Wide = 780, Apart = 190, Seat = 62, Small = 0.8f;
    const float Open = 74, Shut = -25, High = 130, Thrown = 160;      // where it is
    readonly Thing[] seats;
    Spring height = new(Open);
    float lifted, thrown, shut;                      // until when

    public Hat(Panel panel, params Character[] friends) : base(panel, 0, Open, order: 4)
    {
        _ = new Image(this, Pictures.Hat, width: Wide) { LetsPressesThrough = true };
        seats = [.. friends.Index().Select(friend => Lay(friend.Item, friend.Index == 0 ? -Apart : Apart))];
    }

    Thing Lay(Character friend, float x)
    {
        var seat = new Thing(this, x, Seat, order: 1);
        friend.PutOn(seat, 0, 138);
        (friend.IsVisible, friend.Turn, friend.Order) = (true, 0, 0);
        friend.ScaleTo(Small, 0);                    // whatever was still changing it
        _ = new Image(seat, Pictures.Pit, 0, -6, 250, order: 1) { LetsPressesThrough = true };
        return seat;
    }

    /// <summary>Up with it, there comes something!</summary>
    public void Lift() => lifted = Scene.Clock.Now + 0.5f;

    /// <summary>Hic!</summary>
    public void Throw() => thrown = Scene.Clock.Now + 0.25f;

    public void Clack()
    {
        (lifted, shut) = (0, Scene.Clock.Now + 0.3f);
        Play(Effects.Clap, speed: 0.8f);
    }

    /// <summary>A roundabout, as long as somebody turns it.</summary>
    public void GoRound(float degrees)
    {
        foreach (var (i, seat) in seats.Index())
        {
            var (sine, cosine) = MathF.SinCos(float.DegreesToRadians(degrees + 180 * (1 - i)));
            (seat.Position, seat.Scale, seat.Order) = (new(Apart * cosine, Seat - 26 * sine), new(1 + 0.12f * sine), sine > 0 ? 2 : 1);
        }
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        height.Aim = now < thrown ? Thrown : now < lifted ? High : now < shut ? Shut : Open + 8 * MathF.Sin(2 * now);
        height.Pull(230, 15, seconds);
        Position = Position with { Y = height.Value };
    }
}
