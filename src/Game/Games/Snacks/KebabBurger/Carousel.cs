namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>Small burgers ride round and round, past open mouths. Whoever snaps at one gives them a push.</summary>
sealed class Carousel : Thing
{
    const float Wide = 320, Deep = 56, High = 225;
    static readonly Picture burger = Filling.Small("small kebab burger", Filling.BunBottom, Filling.Lettuce, new(Mains.LayerKebab, 0.175f, Voices.Kebab), Filling.Cheese,
        Filling.Tomato, Filling.BunTop);
    readonly List<Image> riders = [];
    readonly Thing[] seats;
    float way, speed = 0.8f;                         // in radians

    public Carousel(Game game) : base(game)
    {
        IsVisible = false;
        var floor = new Image(this, Vessels.PlateCoral, width: 880, order: -9);
        _ = new Shadow(floor, floor);
        foreach (var (x, y, order) in ((float, float, int)[])[(-215, 40, -7), (215, 40, -7), (-150, -35, -6), (150, -35, -6), (0, -62, -5)])
            _ = new Image(this, Mains.KebabRollFried, x, y, 300, order) { LetsPressesThrough = true };
        _ = new Image(this, Pictures.MerryGoRound, 0, 350, 760) { LetsPressesThrough = true };
        seats = [.. Enumerable.Range(0, Seats).Select(_ => Seat())];
        Advance(0);
    }

    public const int Seats = 6;

    Thing Seat()
    {
        var seat = new Thing(this);
        var pole = new Image(seat, Vessels.Skewer, width: 46);
        pole.Position = new(0, pole.Height / 2);
        riders.Add(new(seat, burger, 0, High, 300, order: 1));
        return seat;
    }

    /// <summary>Whatever is just coming by.</summary>
    public async Task Feed(Character friend)
    {
        var rider = riders.MinBy(rider => MathF.Abs(rider.Place.X - friend.Place.X))!;
        riders.Remove(rider);
        speed += 0.35f;
        Play(Effects.Whee, speed: 0.8f + 0.15f * speed);
        await friend.Taste(rider);
    }

    /// <summary>Up flies one more burger for each empty seat, before all of them are.</summary>
    public Task Fill(Vector2 from) => InARow(seats.Where(seat => !riders.Exists(rider => rider.Parent == seat)).Index(), 0.1f, async one =>
    {
        var treat = new Image(one.Item, burger, width: 300, order: 1) { Position = one.Item.ToLocal(from), Scale = new(0.3f) };
        treat.ScaleTo(1, 0.45f);
        await treat.JumpTo(new(0, High), 240, 0.45f, turn: 360);
        Scene.PlayNote(Effects.GlassRing, one.Index);
    });

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, 0.8f, Ease.Follow(0.2f * seconds));
        way += speed * seconds;
        for (var i = 0; i < seats.Length; i++)
        {
            var seat = seats[i];
            var (sin, cos) = MathF.SinCos(way + i * MathF.Tau / seats.Length);
            (seat.Position, seat.Scale) = (new(Wide * sin, 30 - Deep * cos + 14 * MathF.Sin(3 * way + 2 * i)), new(0.9f + 0.15f * cos));
            seat.Order = cos < 0 ? -2 : 2 + (int)(4 * cos);
        }
    }
}
