namespace Pipkin.Kit;

/// <summary>A vegetable that needs no knife: one tap, and it hops up, falls apart in the air, and rains into its pot or bowl.</summary>
public sealed class Choppable : Item
{
    const int Count = 4;
    const float Between = 2.4f;                      // radians from one to the next, as in a sunflower: they never lie in rows
    static readonly float[] notes = [1, 1.125f, 1.25f, 1.5f];
    readonly Vessel into;
    readonly Content[] pieces;

    /// <param name="turn">Its place among all that go in there, so that each finds its room, and how many those are.</param>
    /// <param name="heap">How high all of them pile up, if they don't swim.</param>
    public Choppable(Thing parent, Picture whole, Picture slice, Vessel into, (int Number, int Of) turn, float x, float y, float width, float slices = 100, float heap = 0)
        : base(parent, whole, x, y, width)
    {
        this.into = into;
        var room = Count * turn.Of;
        pieces = [.. Enumerable.Range(0, Count).Select(i => into.Piece(slice, slices, Spot((i * turn.Of + turn.Number) * 11 % room, room, heap)))];
    }

    /// <summary>What it falls apart into.</summary>
    public IReadOnlyList<Content> Pieces => pieces;

    /// <summary>What splashes up, if it is wet in there.</summary>
    public Picture? Drops { get; init; }

    /// <param name="isFlying">It needn't hop up first.</param>
    public async Task FallApart(bool isFlying = false)
    {
        using var errand = new Errand(this, into);
        Play(Effects.Correct);
        PutOn(into.Inside);
        Order = Layers.Falling;
        if (!isFlying) await JumpTo(into.Middle + new Vector2(0, into.Extent.Y + 170), 130, 0.6f, turn: 360);
        Play(Effects.Chop);
        (IsVisible, Turn) = (false, 0);
        for (var i = 0; i < Count - 1; i++) Alongside(Fall(i, Position, isFlying));
        await Fall(Count - 1, Position, isFlying);
    }

    async Task Fall(int i, Vector2 from, bool isFlying)
    {
        var (hangs, apart) = isFlying ? (0.1f, 0.05f) : (0.25f, 0.15f);       // what hung there already falls at once
        var piece = pieces[i];
        piece.Stand();
        var (lies, leans) = (piece.Position, 50 * (i - (Count - 1) / 2f));
        // What swims lies over the soup, what lies dry under its dressing.
        (piece.Position, piece.Order) = (from, (Drops is null ? -500 : 500) - (int)lies.Y);
        piece.TurnTo(360 + leans, hangs + 0.25f + apart * i);
        await piece.MoveTo(from + new Vector2((i - (Count - 1) / 2f) * 105, 30 * (i % 2)), hangs);
        await piece.JumpTo(lies, 40, 0.35f, delay: apart * i);
        piece.Turn = leans;
        Play(Effects.Bubble, speed: notes[i]);
        if (Drops is null) await piece.Squash(0.3f);
        else await piece.Dive(Drops);
    }

    Vector2 Spot(int number, int room, float heap)
    {
        var part = (number + 0.5f) / room;
        var (radius, angle) = (0.35f * into.Surface * MathF.Sqrt(part), number * Between);
        return new(radius * MathF.Cos(angle), 0.3f * radius * MathF.Sin(angle) + heap * (1 - part));
    }
}
