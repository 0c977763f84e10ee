namespace Pipkin.Games.Desserts.Churros;

/// <summary>The big wheel itself has come to the party, and in each gondola rides a churro.</summary>
sealed class Ride : Thing
{
    public const int Seats = 5;
    const float Radius = 225, Leisure = 25, Swift = 260, Churro = 168;
    readonly ChurroShape shape;
    readonly Picture sauced;
    readonly Image rim;
    readonly Thing[] gondolas;
    readonly List<Image> churros = [];
    float speed = Swift;

    public Ride(Game game, ChurroShape shape, Picture sauced) : base(game, 0, 5, order: 1)
    {
        (this.shape, this.sauced, IsFixed, Scale) = (shape, sauced, true, new(1.38f));          // as high as the screen
        _ = new Image(this, Pictures.WheelStand, 0, -10, 560) { LetsPressesThrough = true };
        rim = new(this, Pictures.Wheel, width: 560, order: 1);
        gondolas = [.. Enumerable.Range(0, Seats).Select(_ => new Thing(this, order: 3))];
        foreach (var gondola in gondolas) _ = new Image(gondola, Pictures.Gondola, 0, 22, 176);
        foreach (var gondola in gondolas) Load(gondola);
        Advance(0);
    }

    /// <summary>One hangs from every gondola, dipped into its sauce by half.</summary>
    void Load(Thing gondola)
    {
        churros.Add(new(gondola, shape.Sugared, 0, -52, Churro, order: 1) { Turn = shape.Upright });
        _ = new Image(churros[^1], sauced, width: Churro) { FillFrom = FillFrom.Bottom, Fill = 0.5f, LetsPressesThrough = true };
        Alongside(churros[^1].PopUp());
    }

    /// <summary>The one that rides past nearest to this place of the scene. There is another one in its gondola soon.</summary>
    public Image Take(Vector2 place)
    {
        var next = churros.MinBy(churro => Vector2.Distance(churro.Place, place))!;
        churros.Remove(next);
        Alongside(Refill(next.Parent!));
        Push();
        return next;
    }

    async Task Refill(Thing gondola)
    {
        await After(0.8f);
        Load(gondola);
    }

    /// <summary>Whee! It slows down by itself.</summary>
    public void Push()
    {
        Play(Effects.Whee, volume: 0.5f);
        speed = Swift;
    }

    protected override void Advance(float seconds)
    {
        speed = float.Lerp(speed, Leisure, Ease.Follow(seconds));
        rim.Turn -= speed * seconds;
        for (var i = 0; i < Seats; i++)
        {
            var (up, side) = MathF.SinCos(float.DegreesToRadians(rim.Turn + 360f / Seats * i));
            gondolas[i].Position = Radius * new Vector2(side, up);
        }
    }
}
