namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// Who is round can be whirled, as bakers do with their dough: a finger that goes round on him spins him faster and faster, until he takes off. A stranger only gets dizzy.
/// </summary>
sealed class Whirl(MergeGame game, int number, bool isFirst) : MergePuzzle(game, number, isFirst, Pictures.Pizzeria)
{
    const float Seconds = 1;                         // one whirl is quicker than three taps
    const float Slowest = 500, Fastest = 1500;       // degrees a second
    static readonly (float X, float Y)[] places = [(590, -175), (845, -235), (500, -365), (800, -430), (335, -130)];
    MergePiece? spun;
    float speed;

    protected internal override View View { get; } = new(110, new(1, 1.4f), 0.85f);

    /// <summary>On both sides of who waits for his twin, nobody before or behind him.</summary>
    protected override void Seat(MergePiece piece)
    {
        var (place, side) = Math.DivRem(PlaceOf(piece), 2);
        var (x, y) = places[place];
        piece.Stand(new(x * (2 * side - 1), y), Pieces.Count > 5 ? 1.05f : 1.25f);
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, -330), 1.6f);

    protected override async Task Bring()
    {
        while (true)
        {
            var piece = await Any(OneOf(Others, Twin).HeldFor(Seconds, doing: Whistle, round: new(80, 80)), OneOf([Riser]).DroppedOn(Twin).TakesBack())
                .Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            if (piece == Twin || piece == Riser) break;
            Play(Effects.Whistle);
            piece.Wobble(25, 1);
            Game.Guest.ShakeHead();
        }
        Play(Effects.WhooshOut);
        Twin.TurnTo(Twin.Turn - 720, Swift(0.28f));
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 40), 220, Swift(0.28f));
        Twin.Turn = 0;
    }

    void Whistle(bool isHeld)
    {
        if (isHeld) Play(Effects.WhooshIn, speed: 1.5f);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        var before = spun;
        spun = Game.Loop.Pointer is { IsDown: true, Held: MergePiece held } && Others.Contains(held) ? held : null;
        if (before != spun)
        {
            speed = Slowest;
            before?.TurnTo(0, 0.3f);
        }
        speed = MathF.Min(Fastest, speed + Fastest / Seconds * seconds);
        spun?.Turn -= speed * seconds;
    }
}
