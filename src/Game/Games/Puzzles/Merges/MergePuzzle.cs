namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A table full of things: what is dropped on its twin rises by one level, until the last two are the dish.</summary>
sealed class MergePuzzle : Panel<MergeGame>
{
    const int Front = 6, Count = 6 + 5 + 4;       // three rows, and each place is before a gap
    const float Near = 420, Touching = 150, Pace = 7;
    const int Shy = 4;                               // so many merges, and everybody knows how it goes
    readonly MergeSet set;
    readonly int number;
    readonly bool isFirst;
    readonly List<MergePiece> pieces = [];
    MergePiece? held, nearest;                       // the twin that comes to meet what is held
    int merges;

    public MergePuzzle(MergeGame game, MergeSet set, int number, bool isFirst) : base(game)
    {
        (this.set, this.number, this.isFirst) = (set, number, isFirst);
        IsFollowedByBreak = false;
    }

    protected override async Task Steps()
    {
        if (!isFirst) Game.App.LogEvent($"N {Game.EventName} Mode Start");
        Stand(pipkin: Game.HidesGuest ? 680 : -680, guest: 650);
        if (Game.HidesGuest) Game.Guest.IsVisible = false;
        else if (isFirst) Alongside(Game.Guest.Enter());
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

    /// <summary>Each appears with a click, where chance has put it in its row: as in a photograph, the large ones stand behind the small ones.</summary>
    async Task Deal()
    {
        var random = Game.Loop.Random;
        Vector2[] places = [.. from row in Enumerable.Range(0, 3)
                               from place in Enumerable.Range(0, Front - row)
                               orderby row, random.Next()
                               select new Vector2((300 - 15 * row) * (place - (Front - row - 1) / 2f), 155 * row - 455)];
        foreach (var (i, level) in set.Deal(Math.Max(Count, set.Top + 1), random).Order().Index()) pieces.Add(new(this, set, level, places[i]));
        await InARow(pieces, 0.07f, piece =>
        {
            Play(Effects.Tick);
            piece.ScaleTo(1, 0.25f, ease: Ease.Back);
        });
        await After(0.25f);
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
        else if (MathF.Abs(piece.Turn) < 20) piece.Turn *= MathF.Exp(-10 * seconds);
    }
}
