/*
 * Runs a merge puzzle whose pieces sit half sunk behind heaps of earth, each in the bed its Lot
 * picks. Bring waits for isOut, which drops and holds set through Allow, and pulls set through
 * Grab, Drag and LetGo. Then the twin pops out and jumps to the riser. The field tug holds the
 * piece under the finger, and pauses the base's Advance while it is set.
 */
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All are tucked up in the bed, and have to be pulled out: it stretches, and stretches, plop!</summary>
sealed class Garden : MergePuzzle
{
    const float Soft = 0.45f;
    const int HalfWay = 4;                           // pairs
    static readonly Vector2[] beds =
        [new(-390, -125), new(-130, -125), new(130, -125), new(390, -125), new(-740, -285), new(-265, -285), new(265, -285), new(740, -285), new(530, -435)];
    readonly Plaything ground;
    readonly Image[] heaps;
    readonly Hideout underground;
    (MergePiece Piece, Vector2 From)? tug;
    bool isOut;

    public Garden(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        underground = new(game);
        ground = new(this, Grab, Drag, LetGo);
        // Lower beds get higher orders, and a heap lies one above its piece: at Y -285 the heap
        // has 30, the piece 29.
        heaps = [.. beds.Select(bed => new Image(ground, Pictures.Earth, bed.X, bed.Y - 25, 190, order: 2 - (int)bed.Y / 10))];
    }

    protected override Thing Board => ground;
    protected override float Pace => 14;

    protected override void Seat(MergePiece piece)
    {
        var bed = beds[(int)piece.Lot];
        piece.Stand(bed - new Vector2(0, 0.13f * piece.Height), 1);
        (piece.Order, piece.HasShadow) = (1 - (int)bed.Y / 10, false);
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, -440), 1 + 0.03f * Merges);

    protected override async Task Bring()
    {
        // Must come before the wait, or the last merge's true would end it at once.
        isOut = false;
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isOut = true))
        using (Allow(OneOf(Others.ToArray(), goodMove: Twin).HeldFor(0.3f).Saying(Voices.FindTheTwin), Tug)) await Until(() => isOut);
        // Ends a pull still under way, so that Drag no longer moves the twin and Advance runs
        // again.
        tug = null;
        Play(Effects.Pop, speed: 1.4f - 0.8f * Twin.Part);
        heaps[(int)Twin.Lot].Squash(0.4f);
        Twin.PutOn(this);
        if (Merges == HalfWay) Alongside(Burrow());
        await Twin.JumpTo(Riser.Spot, 250, 0.24f, turn: 360);
    }

    /// <summary>Are all beds that soft? The piglet tries one empty hole after the other.</summary>
    async Task Burrow()
    {
        var (piglet, place) = (Game.Guest, Game.Guest.Position);
        // A heap's index is its bed's Lot. ToArray settles the choice before the first await,
        // while pieces may still leave.
        var holes = heaps.Where((_, bed) => Others.All(piece => piece.Lot != bed)).Take(3).ToArray();
        await underground.Swallow(piglet, 0.4f);
        foreach (var hole in holes)
        {
            var face = new Image(ground, Characters.PigletHappy, hole.Position.X, hole.Position.Y + 100, 165, hole.Order - 1) { IsVisible = false, LetsPressesThrough = true };
            Play(Effects.Giggle, speed: 1.3f);
            hole.Squash(0.3f);
            await face.PopUp();
            await After(0.4f);
            await face.ScaleTo(0, 0.15f).AndGone();
        }
        await underground.GiveBack(piglet, place);
    }

    /// <summary>Whoever is held wakes up. Whoever isn't called turns over.</summary>
    void Tug(MergePiece piece)
    {
        isOut = piece == Twin;
        piece.Squash(0.15f);
        if (!isOut) Play(Effects.Yawn, speed: 1.6f - piece.Part);
    }

    /// <summary>The last one may be touched when nobody is called any more.</summary>
    bool IsCalled(MergePiece piece) => Others.FirstOrDefault() == piece;

    void Grab(Vector2 place)
    {
        if (Others.FirstOrDefault(piece => piece.Covers(place, 30)) is { } piece) tug = (piece, place);
    }

    void Drag(Vector2 place)
    {
        if (tug is not var (piece, from)) return;
        var pull = Vector2.Distance(from, place);
        // The piece lags behind the finger and stays within 90 of its spot: a pull of 100 moves it
        // 45, one of 399 just under 90.
        piece.Position = piece.Spot + Soft * MathF.Min(1, 200 / (1 + pull)) * (place - from);
        // With a Part of 0.5 it takes a pull of more than 115.
        isOut |= IsCalled(piece) && pull > 70 + 90 * piece.Part;       // grandpas hold on
    }

    /// <summary>A short touch will do, too.</summary>
    void LetGo()
    {
        isOut |= tug is var (piece, _) && IsCalled(piece);
        tug = null;
    }

    protected override Task Finish()
    {
        // Not awaited, so the heaps shrink while the base finishes.
        foreach (var heap in heaps) heap.ScaleTo(0, 0.3f, ease: Ease.In);
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        if (tug is null) base.Advance(seconds);
    }
}
