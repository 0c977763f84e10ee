namespace Pipkin.Games.CoolTreats.Milkshake;

/// <summary>
/// A record as large as a dance floor. Whoever is on it rides round its spindle: small behind that, and large before it.
/// </summary>
sealed class Roundabout : Thing
{
    const float Widest = 1900, Calming = 2.2f, Most = 25;
    const float Steep = 0.43f;                       // it lies
    /// <summary>How far from the spindle they ride, and how large they are behind and before it.</summary>
    static readonly Vector2 round = new(690, 265), size = new(0.5f, 0.98f);
    readonly List<Thing> seats = [];
    readonly float reach;
    Vector2 middle;                                  // of their round
    int order;
    float left;                                      // to go, in radians
    Turning grip;

    public Roundabout(Thing parent, float y, float width = Widest) : base(parent, 0, y)
    {
        (IsFixed, reach) = (true, width / Widest);
        Record = new(new Thing(this, order: -9) { Scale = new(1, Steep) }, Pictures.Turntable, width: width) { IsFixed = true };
    }

    public Image Record { get; }
    /// <summary>How far it has turned, in radians.</summary>
    public float Way { get; set; } = 0.35f;
    /// <summary>Whoever turns it by hand may do so.</summary>
    public bool IsLed { private get; set; }
    /// <summary>It never stops, and turns so far in a second.</summary>
    public float Drift { get; init; }

    /// <summary>So far round it goes, quickly at first.</summary>
    public void Whirl(float way) => left = MathF.Min(Most, left + way);

    /// <summary>Once round, and on until whoever got on first is there, in radians from its right.</summary>
    public void BringTo(float place) => left = MathF.Tau + (place - MathF.PI / 4 - Way) % MathF.Tau;

    /// <summary>Somebody turns it by hand: whatever drove it is over.</summary>
    public void Spin(float by) => (Way, left) = (Way + by, 0);

    /// <summary>Whatever comes now stands among those who ride, and not below them.</summary>
    public void MakeRoom(int order)
    {
        (middle, this.order) = (Position, order);
        foreach (var seat in seats) seat.PutOn(Parent!);
    }

    /// <summary>All that is on it sways.</summary>
    public void Rock()
    {
        foreach (var seat in seats) seat.Wobble(7, 0.7f);
    }

    /// <summary>Somebody gets on, and sits in this.</summary>
    /// <param name="low">How far below his middle it is.</param>
    public void TakeOn(Character rider, Picture front, float low, Picture? back = null)
    {
        const float wide = 440;
        var seat = new Thing(this);
        rider.PutOn(seat, 0, low);
        (rider.IsVisible, rider.Scale, rider.Turn) = (true, Vector2.One, 0);
        _ = new Image(seat, Interface.Shadow, 0, -0.25f * wide * front.Size.Y / front.Size.X, 1.1f * wide, order: -2) { LetsPressesThrough = true };
        if (back is not null) _ = new Image(rider, back, 0, -low, wide, order: -3) { LetsPressesThrough = true };
        _ = new Raft(rider, front, -low, wide);
        seats.Add(seat);
        Arrange();
    }

    protected override void Advance(float seconds)
    {
        var step = left * Ease.Follow(Calming * seconds);
        left -= step;
        Way += step + Drift * seconds;
        if (IsLed && grip.Of(Record, Scene.Loop.Pointer is { Leads: not null, Held: null }) is { } turned && turned != 0) Throw(float.DegreesToRadians(turned));
        Arrange();
    }

    // It goes with the finger, and on when that lets go.
    void Throw(float by)
    {
        Way += by;
        left = Math.Clamp(9 * by, -Most, Most);
    }

    void Arrange()
    {
        Record.Turn = float.RadiansToDegrees(Way);
        for (var i = 0; i < seats.Count; i++)
        {
            var seat = seats[i];
            var place = MathF.Tau * i / seats.Count + MathF.PI / 4 + Way - 0.24f * MathF.Sin(4 * Way);      // they linger where the spindle hides nobody
            var (sin, cos) = MathF.SinCos(place);
            seat.Position = middle + reach * round * new Vector2((1 - 0.2f * sin) * cos, sin);      // what is farther away is nearer to the middle
            seat.Scale = new(float.Lerp(size.Y, size.X, (1 + sin) / 2));
            seat.Order = order + (int)(-5 * sin);
        }
    }
}
