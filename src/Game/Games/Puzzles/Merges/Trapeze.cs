namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Cupcakes hang under the circus roof. Below them somebody balances on a ball: the child rolls him under his twin, and that one lets go.</summary>
sealed class Trapeze : MergePuzzle
{
    const int Most = 3;                              // hang there at a time
    const float Apart = 450, Aside = -165, Ground = -500, Round = 265, Under = 70;
    static readonly Palette[] colours =
        [Palette.Crust, Palette.White, Palette.Pink, Palette.Chocolate, Palette.Cream, Palette.Berry, Palette.Butter, Palette.Sky, Palette.Chocolate];
    readonly Arena ring;
    readonly Band[] ropes;
    readonly Image ball;
    float goal = Aside;                              // to where it rolls
    bool isSteered;                                  // by the child, since the last two met

    public Trapeze(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        ring = new(this, 760, 540, Steer);
        ropes = [.. colours.Select(colour => new Band(ring, colour, 24) { LetsPressesThrough = true, Order = -1 })];
        ball = new(ring, Pictures.CircusBall, Aside, Ground + Round / 2, Round, order: 2) { IsFixed = true };
        _ = new Shadow(ball) { Foot = (0, -Round / 2, 0.8f * Round) };
    }

    /// <summary>From the first row, up to the roof.</summary>
    protected internal override View View { get; } = new(-265, new(1.4f), 1.15f);
    protected override Thing Board => ring;
    protected override (Vector2 Ground, float Size) Front => (new(ball.Position.X, Ground + Round - 10), 2.6f - 0.8f * Riser.Part);

    protected override void Seat(MergePiece piece)
    {
        piece.Stand(Hanging(piece), 2.4f - 0.6f * piece.Part);
        (piece.Order, piece.HasShadow) = (1, false);
    }

    static Vector2 Top(MergePiece piece) => new(Apart * (piece.Level * 2 % Most - (Most - 1) / 2f) + Aside, 560);

    /// <summary>Who comes later is still up there, and strangers pull themselves up when the ball comes: "Not me!"</summary>
    Vector2 Hanging(MergePiece piece)
    {
        var (swing, down) = MathF.SinCos(0.09f * MathF.Sin(1.6f * Scene.Clock.Now + 2 * piece.Level));
        var near = piece == Twin ? 0 : MathF.Max(0, 1 - MathF.Abs(Top(piece).X - ball.Position.X) / 170);
        return Top(piece) + (Pieces.IndexOf(piece) > Most ? -400 : 400 + 30 * (piece.Level % 2) - 120 * near) * new Vector2(swing, -down);
    }

    void Steer(Vector2 place)
    {
        if (Pieces.Count > 1) (goal, isSteered) = (Math.Clamp(ring.ToLocal(place).X, Aside - 500, Aside + 500), true);
    }

    protected override async Task Bring()
    {
        isSteered = false;
        Vector2 from = ball.Position, to = new(Top(Twin).X, from.Y);
        var roll = ring.Traced(ring, from, to).Saying(Voices.FindTheTwin).Quietly(Merges > 0).ShownAtOnce(Merges == 0);
        using (Allow(OneOf(Others.Take(Most).ToArray()).Pressed().TakesBack(), Call))
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), () => Steer(Twin.Place)))
        using (Allow(roll, _ => After(0.6f)))
            await Until(() => isSteered && MathF.Abs(Twin.Position.X - ball.Position.X) < Under);
        goal = Top(Twin).X;
        Game.Loop.Pointer.LetGo();                   // one long stroke finds one twin, not all of them
        Play(Effects.WhooshOut);
        ropes[Twin.Level - 1].MoveTo(0, 700, 0.4f);
        Twin.PutOn(this);
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 50), 40, Swift(0.3f), turn: 360);
        Twin.Turn = 0;
    }

    /// <summary>The ball comes to whoever is touched.</summary>
    void Call(MergePiece piece)
    {
        Steer(piece.Place);
        if (piece == Twin) return;
        Play(Effects.Boing, speed: 1.4f);
        piece.Wobble(20);
        Game.Guest.ShakeHead();                      // that's somebody else
    }

    protected override Task Finish()
    {
        goal = 1500;                                 // it rolls away
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        var way = (goal - ball.Position.X) * Ease.Follow(10 * seconds);
        ball.Position += new Vector2(way, 0);
        ball.Turn -= float.RadiansToDegrees(2 * way / Round);
        for (var i = 1; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            if (piece.Parent != ring) continue;      // it's on its way down
            piece.Ground = Hanging(piece);
            ropes[piece.Level - 1].Lie(Top(piece), (Top(piece) + piece.Position) / 2, piece.Position);
        }
        base.Advance(seconds);
        if (Pieces.Count == 0) return;
        Riser.Ground = Front.Ground;
        if (Riser.Rest == Riser.Position && Game.Loop.Pointer.Held != Riser) Riser.Position = Riser.Spot;
    }
}
