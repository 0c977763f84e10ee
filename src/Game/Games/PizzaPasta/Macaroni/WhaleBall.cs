namespace Pipkin.Games.PizzaPasta.Macaroni;

/// <summary>The whale has eaten so much that it is a ball. Two friends head it to each other, and the finger throws it. Whoever is hit finds macaroni on his head.</summary>
sealed class WhaleBall : Thing
{
    const float Size = 570, Sinking = 620, Aside = 700, Top = 215, Bottom = -330, Fastest = 1500;
    readonly Game game;
    readonly Character[] players;
    readonly Image ball;
    readonly Particles macaroni;
    Vector2 speed = new(260, 500);
    float next;

    public WhaleBall(Game game, Vector2 place) : base(game, place.X, place.Y, Layers.Controls - 3)
    {
        (this.game, players) = (game, [game.Pipkin, game.Guest]);
        ball = new(this, Pictures.WhaleBall, width: Size);
        macaroni = new(game, new(Pictures.MacaroniPiece) { Width = (120, 120), Life = (1.2f, 1.6f), Speed = (450, 850), Direction = 90, Spread = 120, Gravity = 700, Spin = 200 },
            order: Layers.Controls - 4);
    }

    protected override void Advance(float seconds)
    {
        if (game.Loop.Pointer is { IsDown: true } finger)
        {
            var way = finger.Place - Position;
            speed = Vector2.Lerp(speed, 9 * way, Ease.Follow(14 * seconds));
        }
        else speed.Y -= Sinking * seconds;           // slowly, as all does under water
        if (speed.Length() > Fastest) speed *= Fastest / speed.Length();
        Position += speed * seconds;
        ball.Turn -= 0.25f * speed.X * seconds;
        if (MathF.Abs(Position.X) > Aside && Position.X * speed.X > 0) speed.X *= -0.9f;
        if (Position.Y > Top && speed.Y > 0) speed.Y *= -0.5f;
        if (Position.Y < Bottom && speed.Y < 0) Bounce(new(speed.X, 850));
        Position = Vector2.Clamp(Position, new(-Aside - 60, Bottom), new(Aside + 60, Top + 40));
        if (game.Clock.Now > next && Hit() is { } friend) Head(friend);
    }

    Character? Hit() => Array.Find(players, friend => speed.Y < 0 && Vector2.Distance(friend.Place + new Vector2(0, 90), Position) < 0.5f * Size + 130);

    /// <summary>To the other one.</summary>
    void Head(Character friend)
    {
        next = game.Clock.Now + 0.4f;
        friend.Squash(0.16f, 0.4f);
        friend.Cheer();
        Bounce(new(friend.Place.X < 0 ? 800 : -800, 700));
    }

    void Bounce(Vector2 speed)
    {
        this.speed = speed;
        game.Play(Effects.Boing, speed: 0.8f);
        ball.Squash(0.14f, 0.4f);
        macaroni.Position = Position;
        macaroni.Burst(3);
    }
}
