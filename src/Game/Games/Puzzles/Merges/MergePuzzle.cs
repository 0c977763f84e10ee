namespace Pipkin.Games.Puzzles.Merges;

/// <summary>A table full of things: what is dropped on its twin rises by one level, until the last two are the dish.</summary>
sealed class MergePuzzle : Panel<MergeGame>
{
    const float Near = 420, Touching = 150, Pace = 7;
    const int Shy = 4;                               // so many merges, and everybody knows how it goes
    readonly MergeSet set;
    readonly int number;
    readonly bool isFirst;
    readonly List<MergePiece> pieces = [];
    MergePiece? held;
    int merges;
    float size;                                      // of all, times as large as usual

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
            var pair = pieces.OrderBy(static piece => piece.Level).Take(2).ToArray();
            var (piece, twin) = IsLedOnTo(pair[1]) ? (pair[0], pair[1])
                : await OneOf(pair).DroppedOn(OneOf(pair)).Saying(Voices.FindTheTwin).Quietly(pieces.Count < all);
            held = null;                             // he hasn't been refused
            if (set.Dance is null && Game.Loop.Pointer.Hand is null) Game.Loop.Pointer.LetGo();      // who has risen is taken up anew: each is seen
            if (piece.Level == set.Top) await Finish(piece, twin);
            else await Merge(piece, twin);
        }
        Game.Show(number);
        await Fetch(0, -275);                        // with all that was made so far
        Game.Done(number);
        await Game.Unveil();
        if (Game.Sets.Length > 1) Game.Feed();
        await Next(withCamera: true);
    }

    protected internal override void TidyUp() => Game.Show(number);

    /// <summary>The finger that leads who has just risen was quicker, and waits there.</summary>
    bool IsLedOnTo(MergePiece twin) =>
        set.Dance is not null && merges > 0 && Game.Loop.Pointer is { IsDown: true, Hand: null } finger && Vector2.Distance(twin.Place, finger.Place) < twin.Width / 2;

    MergePiece? TwinOf(MergePiece piece) => pieces.Find(other => other != piece && other.Level == piece.Level);

    /// <summary>One of each, and of the first a pair: what becomes of it finds its twin all the way to the top. Each appears with a click, where chance has put it.</summary>
    async Task Deal()
    {
        var random = Game.Loop.Random;
        foreach (var level in Enumerable.Range(1, set.Top).Prepend(1)) pieces.Add(new(this, set, level) { Ground = new(random.Next(100), 0), Lot = random.NextSingle() });
        Gather();
        Dance();
        foreach (var piece in pieces) (piece.Position, piece.Scale) = (piece.Spot, Vector2.Zero);
        await InARow(pieces, 0.07f, piece =>
        {
            Play(Effects.Tick);
            piece.ScaleTo(1, 0.25f, ease: Ease.Back);
        });
        await After(0.25f);
    }

    /// <summary>As in a photograph, the large ones stand behind the small ones, each before a gap. The fewer they are, the closer they come: the table is always full.</summary>
    void Gather()
    {
        var (rows, grown) = pieces.Count switch
        {
            > 10 => ((int[])[6, 5, 4], 1f), > 7 => ([3, 4, 3], 1.25f), > 5 => ([4, 3], 1.4f), > 3 => ([3, 2], 1.55f), _ => ([2, 1], 1.75f),
        };
        foreach (var (place, piece) in pieces.OrderBy(static piece => piece.Lot).Index()) piece.Lot = (float)place / pieces.Count;
        if (grown == size) return;
        size = grown;
        var step = MathF.Min(1800 / rows.Max(), 560);
        var left = pieces.OrderBy(static piece => piece.Level).ToList();
        foreach (var (row, wide) in rows.Index())
        {
            foreach (var (place, piece) in left.Take(wide).OrderBy(static piece => piece.Ground.X).Index())
                piece.Stand(new((step - 45 * row) * (place - (wide - 1) / 2f), MathF.Min(155 * size, 190) * row - 455), size);
            left.RemoveRange(0, Math.Min(wide, left.Count));
        }
    }

    async Task Merge(MergePiece piece, MergePiece twin)
    {
        merges++;
        (piece.Ground, piece.Lot) = (twin.Ground, twin.Lot);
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
        Dance();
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

    void Dance()
    {
        if (set.Dance is not { } dance) return;
        foreach (var piece in pieces) (piece.Ground, piece.Order) = (dance(piece.Lot, Scene.Clock.Now), 2 - (int)piece.Ground.Y / 10);
    }

    /// <summary>A stranger bounces off what he was dropped on; the twin of what is taken up calls: "Here I am!"</summary>
    void Change(MergePiece? hand)
    {
        if (held is { IsGone: false } back && pieces.Where(piece => piece != back).MinBy(piece => Vector2.Distance(piece.Place, back.Place)) is { } next
            && next.Level != back.Level && Vector2.Distance(next.Place, back.Place) < Touching)
        {
            Play(Effects.Boing);
            next.Squash(0.2f);
        }
        held = hand;
        if (hand is null) return;
        Game.Take(hand);
        TwinOf(hand)?.Hop();
    }

    // At first a twin only sets out. Later it comes all the way, so that the child need but take one and let it go. Who dances has to be caught.
    void Walk(MergePiece piece, float seconds)
    {
        var goal = piece.Spot;
        if (set.Dance is null && held?.Level == piece.Level)
        {
            var way = held!.Position - goal;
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
