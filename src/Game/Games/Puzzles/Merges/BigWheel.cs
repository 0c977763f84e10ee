namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Beside a big wheel somebody waits for his twin, who is shown in its middle, larger each time. The child turns it until that one comes down.</summary>
sealed class BigWheel : MergePuzzle
{
    const int Seats = 9, Free = 4;
    const float Hub = 165, Radius = 335, Deep = 175, Wide = 185, Brake = 14, Fastest = 500;
    const float Left = -20, Right = 75, Far = 115;   // between these, in degrees, a seat is beside who waits. And so far away the next one is at first
    readonly Plaything wheel;
    readonly Image rim, wanted;
    readonly (Image Back, Image Front)[] seats = new (Image, Image)[Seats];
    float angle, speed;
    Turning finger;
    bool isHeld;
    bool isTurned;                                   // by the child, since the last two met
    float? saddle;                                   // Pipkin's

    public BigWheel(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        var stand = new Image(this, Pictures.WheelStand, 0, Hub - 0.725f * Radius, 1.985f * Radius, order: -3) { IsFixed = true };
        _ = new Shadow(stand) { Foot = (0, 8 - stand.Height / 2, stand.Width) };
        wheel = new(this, _ => isHeld = true, _ => isTurned = true, LetGo);
        rim = new(wheel, Pictures.Wheel, 0, Hub, 2.12f * Radius, order: -2) { IsFixed = true };
        wanted = new(wheel, game.Sets[number].Looks[0], 0, Hub, 420, order: -1) { IsFixed = true };
        for (var i = 0; i < Seats; i++) seats[i] = (new(wheel, Pictures.SeatBack, width: Wide, order: -1), new(wheel, Pictures.SeatFront, width: Wide, order: 100));
    }

    protected override Thing Board => wheel;
    protected override float Pace => 1000;           // nobody leaves his seat

    protected override void Arrange()
    {
        base.Arrange();
        wanted.Picture = Riser.Picture;
        wanted.ScaleTo(0.5f + 0.06f * Merges, 0.4f, ease: Ease.Back);
    }

    protected override void Seat(MergePiece piece)
    {
        piece.Stand(Floor(piece.Lot), 0.88f);
        (piece.Order, piece.HasShadow) = (1, false);
    }

    protected override (Vector2 Ground, float Size) Front => (new(480, -440), 1.35f);

    /// <summary>How far a seat is from the lowest place, in degrees.</summary>
    float Way(float seat) => MathF.IEEERemainder(angle + 360 / Seats * seat, 360);
    Vector2 Rim(float seat) => new(Radius * MathF.Sin(float.DegreesToRadians(Way(seat))), Hub - Radius * MathF.Cos(float.DegreesToRadians(Way(seat))));
    Vector2 Floor(float seat) => Rim(seat) - new Vector2(0, Deep - 12);

    protected override async Task Bring()
    {
        var isMet = isTurned = false;
        RollOn();
        var turn = wheel.Traced(wheel, WayDown()).Saying(Voices.FindTheTwin).Quietly().ShownAtOnce(Merges == 0);
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isMet = true))
        using (Allow(OneOf(Pieces.ToArray()).Pressed().TakesBack(), Call))
        using (Allow(turn, _ => RunDown()))
            await Until(() => isMet || isTurned && Way(Twin.Lot) is > Left and < Right);
        Game.Loop.Pointer.LetGo();                   // one long turn doesn't bring them all down
        Twin.PutOn(this);
        if (Merges == Free) Ride(Twin.Lot);
        await Twin.JumpTo(Riser.Spot, 100, 0.2f);
    }

    /// <summary>Half-way so many seats are free that Pipkin takes one.</summary>
    void Ride(float seat)
    {
        saddle = seat;
        Game.Pipkin.PutOn(wheel);
        Game.Pipkin.TurnTo(0, 0.4f);
        Game.Pipkin.Order = 1;
        Game.Pipkin.ScaleTo(0.45f, 0.4f);
        Play(Effects.Whee);
    }

    protected internal override void TidyUp()
    {
        base.TidyUp();
        saddle = null;
        Game.Pipkin.ComeBack(Game, -680);
    }

    protected override Task Finish()
    {
        wanted.ScaleTo(0, 0.3f);                     // there it is
        return base.Finish();
    }

    /// <summary>Who is down there already is carried up first: there is always something to turn.</summary>
    void RollOn()
    {
        var way = Way(Twin.Lot);
        speed = MathF.Abs(way) < Far ? Brake * (MathF.CopySign(Far, way) - way) : 0;
    }

    /// <summary>Whoever has led his seat down may let go: the rest is done by itself.</summary>
    async Task RunDown()
    {
        Lower(Twin);
        await After(0.35f);
    }

    void Lower(MergePiece piece) => (isTurned, isHeld, speed) = (true, false, -Brake * Way(piece.Lot));

    /// <summary>A tap on a seat, or through the hole of a donut, means who sits there. Anywhere else it gives the wheel a push.</summary>
    void LetGo()
    {
        var pointer = Game.Loop.Pointer;
        isHeld = false;
        if (!pointer.IsTap || pointer.Held != wheel) return;         // the donut itself was touched
        if (Others.FirstOrDefault(piece => Vector2.Distance(piece.Place, pointer.Place) < 0.6f * Wide) is { } meant) Call(meant);
        else if (MathF.Abs(speed) < 1) (isTurned, speed) = (true, -Brake * 360 / Seats);
    }

    /// <summary>Along which a finger leads the twin's seat to the lowest place, from where it comes to rest.</summary>
    Vector2[] WayDown()
    {
        const int steps = 6;
        var way = MathF.IEEERemainder(Way(Twin.Lot) + speed / Brake, 360);
        return [.. Enumerable.Range(0, steps + 1).Select(i =>
        {
            var (x, y) = MathF.SinCos(float.DegreesToRadians(way * (steps - i) / steps));
            return new Vector2(Radius * x, Hub - Radius * y - Deep / 2);
        })];
    }

    /// <summary>A touch calls a seat down. Only the twin gets out there, and who waits would like to get in.</summary>
    void Call(MergePiece piece)
    {
        Play(Effects.Squeak, speed: 1.4f - 0.6f * piece.Part);
        if (piece == Riser) piece.Hop(120);
        else Lower(piece);
        if (piece == Riser || piece == Twin) return;
        piece.Wobble(15, 1);
        Game.Guest.ShakeHead();                      // that's somebody else
    }

    protected override void Advance(float seconds)
    {
        var turn = finger.Of(rim, isHeld);
        if (turn is not (null or 0)) speed = Math.Clamp(turn.Value / seconds, -Fastest, Fastest);
        angle += turn ?? speed * seconds;
        speed *= MathF.Exp(-Brake * seconds);
        rim.Turn = wanted.Turn = angle;
        for (var i = 0; i < Seats; i++) seats[i].Back.Position = seats[i].Front.Position = Rim(i) - new Vector2(0, Deep / 2);
        if (saddle is { } seat) Game.Pipkin.Position = Vector2.Lerp(Game.Pipkin.Position, Rim(seat) - new Vector2(0, 25), Ease.Follow(12 * seconds));
        for (var i = 1; i < Pieces.Count; i++) Pieces[i].Ground = Floor(Pieces[i].Lot);
        base.Advance(seconds);
    }
}
