namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>What a dragon's laughter makes of noodles: one like itself, which flies once round both friends and home into the wok.</summary>
sealed class NoodleDragon : Thing
{
    const int Knots = 20;
    /// <summary>Seconds until its head is back.</summary>
    public const float Round = 2;
    const float Behind = 0.042f, Homeward = 0.12f;   // seconds between two knots; a part of the way
    static readonly Vector2 middle = new(235, 165), reach = new(690, 285);
    readonly Vector2 home;
    readonly Image[] body;
    float age;

    public NoodleDragon(Panel panel, Vector2 home) : base(panel, order: 9)
    {
        (this.home, LetsPressesThrough) = (home, true);
        body = [.. Enumerable.Range(0, Knots).Select(i =>
            new Image(this, i == 0 ? Pictures.NoodleDragon : Pictures.NoodleKnot, width: i == 0 ? 300 : 160 - 4 * i, order: -i) { IsVisible = false })];
        for (var i = 1; i < Knots; i++) _ = new Image(body[i], Firework.All[i % Firework.All.Length].Piece, 0, 0.45f * body[i].Width, 0.6f * body[i].Width, order: -1);
    }

    public Thing Tail => body[^1];

    public async Task Fly()
    {
        await After(Round + Knots * Behind);
        Remove();
    }

    protected override void Advance(float seconds)
    {
        age += seconds;
        for (var i = 0; i < Knots; i++)
        {
            var part = (age - i * Behind) / Round;
            body[i].IsVisible = part is > 0 and < 1;
            if (!body[i].IsVisible) continue;
            var (place, way) = (Way(part), Way(part + 0.01f) - Way(part));
            (body[i].Position, body[i].Turn, body[i].Scale) = (place, float.RadiansToDegrees(MathF.Atan2(way.Y, way.X)), new(1, way.X < 0 ? -1 : 1));
        }
    }

    Vector2 Way(float part)
    {
        var (sin, cos) = MathF.SinCos(MathF.PI * (1 - 2 * part));
        return Vector2.Lerp(home, middle + reach * new Vector2(cos, sin), MathF.Min(1, MathF.Min(part, 1 - part) / Homeward));
    }
}
