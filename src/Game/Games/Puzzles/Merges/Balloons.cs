/*
 * Lays out a matching puzzle in which each floating piece hangs on a coloured string with a heart
 * at its lower end, and the hearts are shuffled. A piece's Lot picks its string, its heart and its
 * place in the air. Arrange makes the strings, Bring waits until the twin's heart is pulled or the
 * riser is dropped on the twin, and Advance keeps pieces and strings moving with the hearts.
 */
namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Cupcakes are so light that they float. Whose string is whose? The child follows them with its eyes, and pulls one down.</summary>
sealed class Balloons : MergePuzzle
{
    const float Apart = 110, Ends = -270;
    static readonly Palette[] colours =
        [Palette.Red, Palette.Sky, Palette.Butter, Palette.Leaf, Palette.Plum, Palette.Orange, Palette.Teal, Palette.Pink, Palette.Chocolate];
    /// <summary>
    /// A permutation of the slots 0 to 8: if ends[2] is 7, the heart of string 2 rests at x = 110 *
    /// (7 - 4) = 330.
    /// </summary>
    readonly int[] ends = [.. Enumerable.Range(0, colours.Length)];  // under which of them each string ends
    readonly Thing sky;
    (Band String, Thing End)[] strings = [];

    public Balloons(MergeGame game, int number, bool isFirst) : base(game, number, isFirst) => sky = new(this);

    protected override void Arrange()
    {
        // Made once, so that a later call keeps the tangle. Shuffled first, since End reads the
        // order, and before the base call, since seating a piece looks up its string.
        if (strings.Length == 0)
        {
            Game.Loop.Random.Shuffle(ends);
            strings = [.. colours.Select((colour, i) => (new Band(sky, colour, 21, order: -1) { LetsPressesThrough = true },
                (Thing)new Image(sky, Interface.Heart, End(i).X, End(i).Y, 84, order: 100)))];
        }
        base.Arrange();
    }

    protected override Thing Board => sky;
    protected override (Vector2 Ground, float Size) Front => (new(0, -460), 0.8f);
    Vector2 End(int i) => new(Apart * (ends[i] - 4), Ends);
    (Band String, Thing End) StringOf(MergePiece piece) => strings[(int)piece.Lot];

    protected override void Seat(MergePiece piece)
    {
        piece.Stand(Floating(piece), 0.72f);
        (piece.Order, piece.HasShadow) = (1, false);
    }

    /// <summary>It follows its string, and else it bobs.</summary>
    Vector2 Floating(MergePiece piece)
    {
        var i = (int)piece.Lot;
        var pull = strings[i].End.Position - End(i);
        // Even lots float higher than odd ones. A heart dragged 100 down takes its piece 60 down.
        return new Vector2(Apart * (i - 4), (i % 2 == 0 ? 150 : -10) + 12 * MathF.Sin(1.5f * Scene.Clock.Now + 2 * i)) + 0.6f * pull;
    }

    protected override async Task Bring()
    {
        var hearts = OneOf(Others.Select(piece => StringOf(piece).End), StringOf(Twin).End);
        // A tap on a floating piece, even on the twin, only makes its heart hop, and the waiting
        // goes on.
        while (await Any(hearts.Flung(new(0, -120)), OneOf<Thing>(Others).Pressed().TakesBack(), Riser.DroppedOn(Twin).TakesBack())
            .Saying(Voices.FindTheTwin).Quietly(Merges > 0) is var touched && touched != Riser && touched != StringOf(Twin).End)
        {
            Play(Effects.Squeak, speed: 1.4f);
            var other = Others.First(piece => piece == touched || StringOf(piece).End == touched);
            if (other == touched) StringOf(other).End.Hop(70);       // "here is my string"
            else
            {
                other.Wobble(20);                    // that's somebody else
                StringOf(other).End.GoHome();
                Game.Guest.ShakeHead();
            }
        }
        Game.Loop.Pointer.LetGo();
        StringOf(Twin).String.IsVisible = StringOf(Twin).End.IsVisible = false;
        // Off the sky, Advance leaves it alone and can't pull its Ground back during the jump.
        Twin.PutOn(this);
        await Twin.JumpTo(Riser.Spot, 60, 0.2f);
    }

    protected override void Advance(float seconds)
    {
        for (var i = 1; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            if (piece.Parent != sky) continue;       // it's on its way down
            var (line, end) = StringOf(piece);
            piece.Ground = Floating(piece);
            var foot = piece.Position - new Vector2(0, 0.45f * piece.Height);
            // The middle point is straight above the heart, at half the height.
            line.Lie(foot, new(end.Position.X, (foot.Y + end.Position.Y) / 2), end.Position);
        }
        base.Advance(seconds);
    }
}
