namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// A table full of things. One of them waits for its twin, and together they rise by one level, until the last two are the dish. How
/// the twin comes is each table's own game.
/// </summary>
abstract class MergePuzzle : Panel<MergeGame>
{
    /// <summary>So far to either side wait those for whom there is no room yet.</summary>
    protected const float Outside = 1300;
    readonly MergeSet set;
    readonly int number;
    readonly bool isFirst;
    MergePiece?[] seats = [];
    MergePiece? held;
    Character? taster;                               // before whose mouth it is held

    protected MergePuzzle(MergeGame game, int number, bool isFirst) : base(game) =>
        (set, this.number, this.isFirst, IsFollowedByBreak) = (game.Sets[number], number, isFirst, false);

    /// <summary>Who waits for his twin, that one, and then all others by their levels.</summary>
    protected List<MergePiece> Pieces { get; } = [];
    protected MergePiece Riser => Pieces[0];
    protected MergePiece Twin => Pieces[1];
    protected IEnumerable<MergePiece> Others => Pieces.Skip(1);
    /// <summary>How many pairs have met.</summary>
    protected int Merges => set.Top + 1 - Pieces.Count;
    /// <summary>Each pair is quicker than the one before.</summary>
    protected float Swift(float seconds) => seconds * (1 - 0.5f * Riser.Part);
    /// <summary>On what all others are.</summary>
    protected virtual Thing Board => this;
    /// <summary>How fast everybody goes to his place.</summary>
    protected virtual float Pace => 7;

    /// <summary>Says where everybody belongs now.</summary>
    protected virtual void Arrange()
    {
        foreach (var piece in Others) Seat(piece);
        Riser.Stand(Front.Ground, Front.Size);
    }
    /// <summary>Where who waits for his twin stands, and how many times as large as usual.</summary>
    protected virtual (Vector2 Ground, float Size) Front => default;
    /// <summary>Says where somebody belongs whom nobody calls yet.</summary>
    protected virtual void Seat(MergePiece piece) { }
    /// <summary>Its place among the others, from 0: nobody leaves a gap.</summary>
    protected int PlaceOf(MergePiece piece) => Others.Count(other => other.Lot < piece.Lot);
    /// <summary>Where there is room for some at a time: each keeps his seat until he is called, and the others wait outside.</summary>
    protected (float X, float Y) SeatOf(MergePiece piece, (float X, float Y)[] places)
    {
        if (seats.Length != places.Length) seats = new MergePiece?[places.Length];
        for (var i = 0; i < seats.Length; i++)
            if (!Others.Contains(seats[i])) seats[i] = Others.Take(seats.Length).FirstOrDefault(other => !seats.Contains(other));
        var seat = Array.IndexOf(seats, piece);
        return seat < 0 ? (piece.Level % 2 == 0 ? Outside : -Outside, places[^1].Y) : places[seat];
    }
    /// <summary>How many times as large as usual the dish comes.</summary>
    protected virtual float Served => 1;
    /// <summary>The child brings the two together.</summary>
    protected abstract Task Bring();
    /// <summary>The last two have met: all makes room for the dish.</summary>
    protected virtual Task Finish() => Riser.ScaleTo(0, 0.3f, ease: Ease.In);

    protected sealed override async Task Steps()
    {
        if (!isFirst) Game.App.LogEvent($"N {Game.EventName} Mode Start");
        Alongside(Game.Come(number, isFirst));
        await Deal();
        while (Pieces.Count > 1)
        {
            await Bring();
            await Merge(Riser, Twin);
            Alongside(LetThink(3));
        }
        Game.Show(number, isFull: true);
        await Fetch(0, -275, Served);                // with all that was made so far
        Game.Done(number);
        var joke = Game.Unveil();                    // nobody has to wait for it
        if (number < Game.Sets.Length - 1) await Game.SetOut(Game.Dish.Children.OfType<Item>().First());
        else Game.Feed();
        await Next(withCamera: true);
        await joke;
    }

    protected internal override void TidyUp() => Game.Show(number);

    /// <summary>One of each, and of the first a pair: what becomes of it finds its twin all the way to the top. Each appears with a click, where chance has put it.</summary>
    async Task Deal()
    {
        var lots = Enumerable.Range(0, set.Top).ToArray();
        Game.Loop.Random.Shuffle(lots);
        Pieces.Add(new(this, set, 1) { Lot = -1 });
        Pieces.AddRange(lots.Select((lot, i) => new MergePiece(Board, set, i + 1) { Lot = lot }));
        Arrange();
        foreach (var piece in Pieces) (piece.Position, piece.Scale) = (piece.Spot, Vector2.Zero);
        await InARow(Pieces, 0.05f, piece =>
        {
            Play(Effects.Tick);
            piece.ScaleTo(1, 0.25f, ease: Ease.Back);
        });
        foreach (var piece in (MergePiece[])[Riser, Twin]) piece.Hop();      // "We are alike!"
    }

    protected async Task Merge(MergePiece riser, MergePiece twin)
    {
        Pieces.Remove(twin);
        await Game.Meet(riser, twin);
        twin.Remove();
        if (riser.Level == set.Top)
        {
            Game.Celebration.Burst(riser.Place, 40);
            await Finish();
            Pieces.Clear();
            return;
        }
        if (Game.Loop.Pointer.Held != riser) riser.StayHere();       // it may have been taken up again
        riser.Level++;
        Play(Effects.Merge, speed: 0.8f + 0.6f * riser.Part);
        Game.Celebration.Burst(riser.Place, 5 + (int)(9 * riser.Part));
        Game.Rise(riser);
        Arrange();
    }

    protected override void Advance(float seconds)
    {
        if (Pieces.Count == 0) return;
        if (Scene.Loop.Pointer.Held as MergePiece is var hand && hand != held) Take(hand);
        if (held is not null) Game.Carry(held);
        Offer();
        foreach (var piece in Pieces)
            if (piece != held && piece.Rest == piece.Position) piece.Position = Vector2.Lerp(piece.Position, piece.Spot, Ease.Follow(Pace * seconds));
    }

    /// <summary>Whoever has it before his mouth takes a lick.</summary>
    void Offer()
    {
        var before = taster;
        taster = held is null ? null : Array.Find([Game.Guest, Game.Pipkin], friend => Vector2.Distance(friend.Mouth, held.Place) < 110);
        if (taster is null || taster == before) return;
        Play(Effects.Slurp);
        held!.Squash(0.2f);
        taster.OpenMouth(0.6f);
    }

    /// <summary>Who waits calls his twin, and the other way round: "Here I am!"</summary>
    void Take(MergePiece? piece)
    {
        held = piece;
        if (piece is null) return;
        Game.Take(piece);
        if (piece.Level == Riser.Level) Riser.Hop();
        if (piece == Riser && Pieces.Count > 1 && Twin.Rest == Twin.Position) Twin.Wobble(25, 1);
    }
}
