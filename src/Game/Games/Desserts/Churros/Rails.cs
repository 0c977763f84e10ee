namespace Pipkin.Games.Desserts.Churros;

/// <summary>
/// Rails of churro across the night sky, laid wherever the finger leads, or by themselves in a large loop. Who sits in front drives on them, and who sits behind eats
/// them up again.
/// </summary>
sealed class Rails : Thing
{
    const float Step = 96, Wheels = 220, Leisure = 620, Fast = 1900;
    const int Ahead = 4, Coupled = 4;                // rails before the first car, and from one to the next
    static readonly Vector2 lowest = new(-780, -460), highest = new(780, 140);        // so that faces stay in sight
    readonly Thing[] cars;
    readonly List<Image> rails = [];                 // the oldest first
    Vector2 end;                                     // the newest ends here
    float way, step;                                 // how far round the loop it is, and how much of the next rail is due
    float landed;                                    // how far the cars are down on them, up to 1
    int eaten;

    public Rails(Ride ride, Thing[] cars) : base(ride, order: 3)
    {
        var inwards = cars.Sum(static car => car.Position.X) > 0 ? -1 : 1;           // else they would leave the picture first
        this.cars = [.. cars.OrderByDescending(car => inwards * car.Position.X)];
        end = this.cars[^1].Position - new Vector2(0, Wheels);
        while (rails.Count <= Ahead + Coupled + 1) Lay(end + new Vector2(inwards * Step, 0));
        way = inwards < 0 ? MathF.PI : 0;            // straight on
    }

    protected override void Advance(float seconds)
    {
        var finger = Scene.Loop.Pointer is { IsDown: true } pointer ? ToLocal(pointer.Place) : (Vector2?)null;
        way += seconds * (finger is null ? 0.9f : 4);
        var (sin, cos) = MathF.SinCos(way);
        var goal = finger is { } place ? Vector2.Clamp(place + 270 * new Vector2(cos, sin), lowest, highest) : new(640 * cos, 300 * sin * cos - 130);
        var gap = goal - end;
        step += MathF.Min(gap.Length() / Step * 6, (finger is null ? Leisure : Fast) / Step) * seconds;
        for (; step >= 1; step--) Lay(end + Step * Vector2.Normalize(gap + new Vector2(0.01f, 0)));
        landed = float.Lerp(landed, 1, Ease.Follow(6 * seconds));
        foreach (var (number, car) in cars.Index())
        {
            var rail = rails.Count - 2 - Ahead - number * Coupled;
            var (from, to) = (rails[rail].Position, rails[rail + 1].Position);
            var along = Vector2.Normalize(to - from);
            (car.Position, car.Turn) = (Vector2.Lerp(car.Position, Vector2.Lerp(from, to, step) + new Vector2(0, Wheels), landed), 40 * along.X * along.Y);
        }
    }

    void Lay(Vector2 to)
    {
        var along = to - end;
        var rail = new Image(this, Pictures.Rail, (end.X + to.X) / 2, (end.Y + to.Y) / 2, 1.6f * Step)
            { Turn = float.RadiansToDegrees(MathF.Atan2(along.Y, along.X)), LetsPressesThrough = true };
        rail.Scale = new(0.3f);
        rail.ScaleTo(1, 0.15f);
        rails.Add(rail);
        end = to;
        if (rails.Count <= Ahead + Coupled + 4) return;
        rails[0].Remove();                           // eaten up
        rails.RemoveAt(0);
        rails[0].ScaleTo(0, 0.15f);                  // in his mouth
        if (++eaten % 3 == 0) cars[^1].Children.OfType<Character>().FirstOrDefault()?.Chew(0.4f);
    }
}
