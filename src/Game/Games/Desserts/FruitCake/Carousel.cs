namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Friends in teacups who ride round the cake for as long as it turns.</summary>
sealed class Carousel : Thing
{
    readonly float wide, deep;
    readonly Turntable floor;
    readonly Thing[] cups;
    readonly Image[] riders;
    static readonly (Picture Amazed, Picture Laughing)[] faces = [.. new[] { Faces.Piglet, Faces.Frog, Faces.Panda }.Select(static face => (face.Amazed, face.Happy))];
    readonly MusicBox music;
    float angle, speed, way;

    public Carousel(Thing place, float x, float y, float width = 1400) : base(place, x, y)
    {
        (wide, deep, floor) = (0.4f * width, 0.079f * width, new(this, width));
        cups = [.. faces.Select(_ => new Thing(place, order: 0))];
        riders = [.. cups.Select((cup, i) => new Image(cup, faces[i].Amazed, 5, 108, 174))];
        foreach (var cup in cups) _ = new Image(cup, Pictures.Teacup, 16, 0, 230, order: 1);
        music = new(this);
    }

    public IReadOnlyList<Thing> Cups => cups;
    /// <summary>How fast, and which way round.</summary>
    public float Pace { get; set; }

    /// <summary>Until it has gone so much further. Once pushed it goes on for a while.</summary>
    public Moment Goes(float far, Action<float> filling)
    {
        var from = way;
        return Until(() =>
        {
            var part = MathF.Min(1, (way - from) / far);
            filling(part);
            return part == 1;
        });
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Pace, 1 - MathF.Exp(-(Pace == 0 ? 0.9f : 5) * seconds));
        angle += speed * seconds;
        way += MathF.Abs(speed) * seconds;
        floor.Angle = angle * (180 / MathF.PI);
        for (var i = 0; i < cups.Length; i++)
        {
            var (near, side) = MathF.SinCos(angle + i * MathF.Tau / cups.Length + 0.6f);
            (cups[i].Position, cups[i].Scale, cups[i].Turn) = (Position + new Vector2(wide * side, -deep * near), new(1 + 0.1f * near), -3 * speed * side);
            if (cups[i].Order != (near > 0 ? 4 : 0)) cups[i].Order = near > 0 ? 4 : 0;
            riders[i].Picture = MathF.Abs(speed) > 2 ? faces[i].Laughing : faces[i].Amazed;
        }
        music.Plays = MathF.Abs(speed) > 0.3f;
    }
}
