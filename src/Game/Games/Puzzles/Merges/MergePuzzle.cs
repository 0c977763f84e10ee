namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A table full of things: what is dropped on its twin rises by one level, until the last two are the dish.</summary>
sealed class MergePuzzle : Panel<MergeGame>
{
    const int Count = 6 + 5 + 4;                     // three rows, and each place is before a gap
    const float Near = 420, Touching = 150, Pace = 7;
    const int Shy = 4;                               // so many merges, and everybody knows how it goes
    readonly MergeSet set;
    readonly int number;
    readonly bool isFirst;
    readonly List<MergePiece> pieces = [];
    MergePiece? held, nearest;                       // the twin that comes to meet what is held
    int merges, front;                               // front: how many stand in the first row

    public MergePuzzle(MergeGame game, MergeSet set, int number, bool isFirst) : base(game)
    {
        (this.set, this.number, this.isFirst) = (set, number, isFirst);
        IsFollowedByBreak = false;
    }

    protected override async Task Steps()
    {
        if (!isFirst) Game.App.LogEvent($"N {Game.EventName} Mode Start");
        Alongside(Game.Come(isFirst));
        await Deal();
        for (var all = pieces.Count; pieces.Count > 0;)
        {
            var (piece, twin) = await Any([.. Pairs(), .. Taps()]).Saying(Voices.FindTheTwin).Quietly(pieces.Count < all);
            held = null;                             // he hasn't been refused
            if (Game.Loop.Pointer.Hand is null) Game.Loop.Pointer.LetGo();       // who has risen is taken up anew: each is seen
            if (piece.Level == set.Top) await Finish(piece, twin);
            else await Merge(piece, twin);
        }
        Game.Show(number);
        await Fetch(0, -275);                        // with all that was made so far
        Game.Done(number);
        await Game.Unveil();
        if (number + 1 < Game.Sets.Length) Game.Taste();
        await Next(withCamera: true);
    }

    /// <summary>Whoever has just risen comes first, so his twin waves to him.</summary>
    IEnumerable<Invitation<(MergePiece, MergePiece)>> Pairs() =>
        from level in pieces.GroupBy(static piece => piece.Level)
        where level.Count() > 1
        let twins = level.ToArray()
        select OneOf(twins).DroppedOn(OneOf(twins));

    /// <summary>Who only taps one of many means the twin beside it.</summary>
    IEnumerable<Invitation<(MergePiece, MergePiece)>> Taps() =>
        from piece in pieces
        where Twins(piece).Skip(1).Any()
        select piece.PressedFor(() => (piece, Nearest(piece)!)).TakesBack();

    IEnumerable<MergePiece> Twins(MergePiece piece) => pieces.Where(other => other != piece && other.Level == piece.Level);
    MergePiece? Nearest(MergePiece piece) => Twins(piece).MinBy(twin => Vector2.Distance(twin.Spot, piece.Spot));

    /// <summary>Each appears with a click, where chance has put it in its row.</summary>
    async Task Deal()
    {
        var random = Game.Loop.Random;
        foreach (var level in set.Deal(Math.Max(Count, set.Top + 1), random).Order()) pieces.Add(new(this, set, level) { Ground = new(random.Next(Count), 0) });
        Gather();
        foreach (var piece in pieces) (piece.Position, piece.Scale) = (piece.Spot, Vector2.Zero);
        await InARow(pieces, 0.07f, piece =>
        {
            Play(Effects.Tick);
            piece.ScaleTo(1, 0.25f, ease: Ease.Back);
        });
        await After(0.25f);
    }

    /// <summary>As in a photograph, the large ones stand behind the small ones. The fewer they are, the closer they come: the table is always full.</summary>
    void Gather()
    {
        var (wide, size) = pieces.Count switch { > 9 => (6, 1f), > 5 => (5, 1.2f), > 3 => (3, 1.5f), _ => (2, 1.75f) };
        if (wide == front) return;
        front = wide;
        var step = MathF.Min(1800 / front, 560);
        MergePiece[] all = [.. pieces.OrderBy(static piece => piece.Level)];
        for (var (row, first) = (0, 0); first < all.Length; first += front - row++)
            foreach (var (place, piece) in all.Skip(first).Take(front - row).OrderBy(static piece => piece.Ground.X).Index())
                piece.Stand(new((step - 15 * row) * (place - (front - row - 1) / 2f), 155 * size * row - 455), size);
    }

    async Task Merge(MergePiece piece, MergePiece twin)
    {
        merges++;
        piece.Ground = twin.Ground;
        pieces.Remove(twin);
        pieces.Remove(piece);
        pieces.Insert(0, piece);
        piece.MoveTo(piece.Spot, 0.15f);
        await Game.Meet(piece, twin);
        twin.Remove();
        piece.Level++;
        piece.Order = twin.Order;
        Play(Effects.Merge);
        Game.Celebration.Burst(piece.Place, 10);
        if (Game.Loop.Pointer.Hand != piece) (piece.Home, piece.IsOnTop) = (null, false);       // it may have been taken up again
        Game.Rise(piece);
        Gather();
    }

    async Task Finish(MergePiece piece, MergePiece twin)
    {
        await Game.Meet(piece, twin);
        foreach (var left in pieces) left.ScaleTo(0, 0.3f, ease: Ease.In);
        Game.Celebration.Burst(twin.Place, 40);
        await After(0.3f);
        pieces.Clear();
    }

    protected override void Advance(float seconds)
    {
        var hand = Scene.Loop.Pointer.Hand as MergePiece;
        if (hand != held) Change(hand);
        foreach (var piece in pieces)
        {
            if (piece == held) Game.Carry(piece);
            else
            {
                Lean(piece, seconds);
                if (piece.Rest == piece.Position) Walk(piece, seconds);
            }
        }
    }

    /// <summary>A stranger bounces off what he was dropped on; the twins of what is taken up call: "Here I am!"</summary>
    void Change(MergePiece? hand)
    {
        if (held is { IsGone: false } back && pieces.Where(piece => piece != back).MinBy(piece => Vector2.Distance(piece.Place, back.Place)) is { } next
            && next.Level != back.Level && Vector2.Distance(next.Place, back.Place) < Touching)
        {
            Play(Effects.Boing);
            next.Squash(0.2f);
        }
        (held, nearest) = (hand, null);
        if (hand is null) return;
        Game.Take(hand);
        nearest = Nearest(hand);
        foreach (var twin in Twins(hand)) twin.Hop();
    }

    // At first they only set out. Later they come all the way, so that the child need but take one and let it go.
    void Walk(MergePiece piece, float seconds)
    {
        var goal = piece.Spot;
        if (held is not null && piece == nearest)
        {
            var way = held.Position - goal;
            goal += way * MathF.Min(1, (merges + 2f) / (Shy + 2)) * MathF.Max(0, 1 - 0.4f * piece.Width / way.Length());
        }
        piece.Position = Vector2.Lerp(piece.Position, goal, 1 - MathF.Exp(-Pace * seconds));
    }

    // Equal things feel that they belong together.
    void Lean(MergePiece piece, float seconds)
    {
        var way = held is not null && held.Level == piece.Level ? held.Place - piece.Place : default;
        var pull = way == default ? 0 : MathF.Max(0.3f, 1 - way.Length() / Near);
        if (pull > 0) piece.Turn = -MathF.Sign(way.X) * 14 * pull + 5 * pull * MathF.Sin(Scene.Clock.Now * 18);
        else if (MathF.Abs(piece.Turn) < 60) piece.Turn *= MathF.Exp(-10 * seconds);
    }
}
