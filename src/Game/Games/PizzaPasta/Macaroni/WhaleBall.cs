namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>
/// The whale has eaten so much that it is a ball. Both head it, and down it comes in the middle. From then on it is a fountain, on which there dances whatever is still to be
/// eaten. Somebody has steered that, and is found when enough of it is gone.
/// </summary>
sealed class WhaleBall : Thing
{
    const float Size = 430, Wide = 760, Low = 0.56f, Top = 168, High = 572;       // Wide, Low: of the fountain. High: of what dances on it
    static readonly Vector2 seat = new(0, -385);
    readonly Image ball;
    readonly Thing fountain;
    readonly Particles macaroni;
    Thing? load;
    int headed;

    public WhaleBall(Game game, Vector2 place) : base(game, place.X, place.Y, Layers.Controls - 4)
    {
        ball = new(this, Pictures.WhaleBall, width: Size);
        fountain = new(this, 0, Top, order: -1) { Scale = new(1, 0), LetsPressesThrough = true };
        var water = new Image(fountain, Pictures.Fountain, width: Wide);
        water.Position = new(0, water.Height / 2);
        macaroni = new(game, new(Pictures.MacaroniPiece) { Width = (120, 120), Life = (1.2f, 1.6f), Speed = (450, 850), Direction = 90, Spread = 120, Gravity = 700, Spin = 200 },
            order: Layers.Controls - 5);
    }

    /// <summary>Boing, boing, and plop.</summary>
    public async Task IsHeadedBy(params Character[] players)
    {
        foreach (var friend in players)
        {
            await Fly(friend.Place + new Vector2(0, 0.5f * Size + 120));
            friend.Squash(0.16f, 0.4f);
            friend.Cheer();
        }
        await Fly(seat);
        WhenTouched = Hiccup;
    }

    async Task Fly(Vector2 place)
    {
        await this.JumpTo(place, 170, 0.4f, turn: -360 * ++headed);
        Play(Effects.Boing, speed: 0.7f + 0.1f * headed);
        ball.Squash(0.14f, 0.4f);
        macaroni.Burst(4, Position);
    }

    /// <summary>Pfff!</summary>
    public void Carry(Thing dish)
    {
        if (load is null) Alongside(Show(new(this, Pictures.Octopus, 0, 460, 300, Effects.Bubble) { Order = -2, IsVisible = false }));
        load = dish;
        Play(Effects.Spray);
        ball.Squash(0.16f, 0.5f);
        fountain.Scale = new(1, 0.2f);
        fountain.ScaleTo(new Vector2(1, Low), 0.5f, ease: Ease.Back);
        Advance(0);
    }

    static async Task Show(Onlooker captain)
    {
        await After(0.6f);                           // what hides it is there
        captain.IsVisible = true;
    }

    /// <summary>All that is on it jumps.</summary>
    void Hiccup()
    {
        Play(Effects.Gulp, speed: 0.7f);
        load?.Hop(90);
        macaroni.Burst(5, Position);
    }

    protected override void Advance(float seconds)
    {
        if (load is not null) (load.Position, load.Turn) = (Position + new Vector2(0, High + 9 * MathF.Sin(2.3f * Scene.Clock.Now)), 1.5f * MathF.Sin(1.7f * Scene.Clock.Now));
    }
}
