namespace Pipkin.Engine;

/// <summary>How many small things fly: steam, crumbs, stars, a stream of flour.</summary>
public sealed record Spray(params Picture[] Pictures)
{
    /// <summary>Units wide, when it appears and when it goes.</summary>
    public (float From, float To) Width { get; init; } = (40, 40);
    public (float From, float To) Life { get; init; } = (0.6f, 1);
    public (float From, float To) Speed { get; init; } = (200, 400);
    /// <summary>Degrees, counter-clockwise from the right.</summary>
    public float Direction { get; init; } = 90;
    public float Spread { get; init; } = 360;
    public float Gravity { get; init; } = 900;
    /// <summary>Degrees a second, either way.</summary>
    public float Spin { get; init; } = 180;
    /// <summary>All begin upright, as balloons do.</summary>
    public bool IsUpright { get; init; }
    /// <summary>How far from the middle they may appear.</summary>
    public Vector2 Area { get; init; }
    /// <summary>How far round that they appear, each on the side to which it flies.</summary>
    public float Ring { get; init; }
    public float Opacity { get; init; } = 1;
    /// <summary>How many a second while it flows.</summary>
    public float Rate { get; init; } = 20;
}

/// <summary>Where a spray comes from.</summary>
public sealed class Particles : Thing
{
    struct Grain
    {
        public Picture Picture;
        public Vector2 Place, Speed;
        public float Age, Life, Turn, Spin;
    }

    readonly Spray spray;
    Grain[] grains = new Grain[16];
    int count;
    float due;

    public Particles(Thing parent, Spray spray, float x = 0, float y = 0, int order = 0) : base(parent, x, y, order) =>
        (this.spray, LetsPressesThrough) = (spray, true);

    /// <summary>Goes on until it is set to false.</summary>
    public bool Flows { get; set; }

    /// <summary>For so long, or until its script ends.</summary>
    public async Task Flow(float seconds)
    {
        Flows = true;
        try { await Script.After(seconds); }
        finally { Flows = false; }
    }

    /// <param name="from">Where, if not in the middle: what flies already isn't moved by it.</param>
    /// <param name="look">What flies this time, if not what always does.</param>
    public void Burst(int grains = 24, Vector2 from = default, Picture? look = null)
    {
        for (var i = 0; i < grains; i++) Add(from, look);
    }

    protected override void Advance(float seconds)
    {
        if (Flows) for (due += seconds * spray.Rate; due >= 1; due--) Add(default);
        for (var i = 0; i < count; i++)
        {
            ref var grain = ref grains[i];
            grain.Age += seconds;
            grain.Speed.Y -= spray.Gravity * seconds;
            grain.Place += grain.Speed * seconds;
            grain.Turn += grain.Spin * seconds;
            if (grain.Age >= grain.Life) grain = grains[--count];
        }
    }

    float Largest => MathF.Max(spray.Width.From, spray.Width.To);
    internal override IEnumerable<(Picture, float)> Looks => spray.Pictures.Select(picture => (picture, Largest));

    protected override void Draw(Painter painter, in Matrix3x2 world, float opacity)
    {
        for (var i = 0; i < count; i++)
        {
            ref readonly var grain = ref grains[i];
            var part = grain.Age / grain.Life;
            var width = float.Lerp(spray.Width.From, spray.Width.To, part);
            var place = Matrix3x2.CreateScale(width / Largest) * Matrix3x2.CreateRotation(float.DegreesToRadians(grain.Turn)) * Matrix3x2.CreateTranslation(grain.Place);
            painter.Draw(grain.Picture, place * world, Largest, opacity * spray.Opacity * MathF.Min(1, 3 * (1 - part)));
        }
    }

    void Add(Vector2 from, Picture? look = null)
    {
        if (count == grains.Length) Array.Resize(ref grains, 2 * count);
        var angle = float.DegreesToRadians(spray.Direction + Between((-spray.Spread / 2, spray.Spread / 2)));
        var way = new Vector2(MathF.Cos(angle), MathF.Sin(angle));
        grains[count++] = new()
        {
            Picture = look ?? spray.Pictures[Random.Shared.Next(spray.Pictures.Length)],
            Place = from + spray.Ring * way + new Vector2(Between((-spray.Area.X, spray.Area.X)), Between((-spray.Area.Y, spray.Area.Y))),
            Speed = way * Between(spray.Speed),
            Life = Between(spray.Life),
            Turn = spray.IsUpright ? 0 : Between((0, 360)),
            Spin = Between((-spray.Spin, spray.Spin)),
        };
    }

    static float Between((float From, float To) range) => float.Lerp(range.From, range.To, Random.Shared.NextSingle());
}
