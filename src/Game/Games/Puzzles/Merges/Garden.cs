namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All hang in a tree, or are tucked up in the bed, and have to be pulled out: it stretches, and stretches, plop!</summary>
sealed class Garden : MergePuzzle
{
    const float Crown = 470, Soft = 0.45f;
    static readonly Vector2[] twigs = [new(-390, 400), new(-195, 400), new(0, 400), new(195, 400), new(390, 400), new(-292, 205), new(-97, 205), new(97, 205), new(292, 205)],
        beds = [new(-360, -125), new(-120, -125), new(120, -125), new(360, -125), new(-720, -285), new(-330, -285), new(330, -285), new(720, -285), new(-560, -435)];
    readonly Plaything ground;
    readonly bool isTree;
    readonly Thing[] holds = new Thing[9];           // stalks, or heaps of earth
    (MergePiece Piece, Vector2 From)? tug;
    bool isOut;

    public Garden(MergeGame game, int number, bool isFirst, bool isTree) : base(game, number, isFirst)
    {
        this.isTree = isTree;
        ground = new(this, Grab, Drag, () => tug = null);
        if (isTree) _ = new Image(this, Pictures.Crown, 0, 465, 1120, order: 1) { IsFixed = true };
        for (var i = 0; i < holds.Length; i++)
            holds[i] = isTree ? new Band(ground, Palette.Leaf, 24, order: -1) : new Image(ground, Pictures.Earth, Root(i).X, Root(i).Y - 25, 190, order: 2 - (int)Root(i).Y / 10);
    }

    protected override Thing Board => ground;
    protected override float Pace => 14;

    /// <summary>Where it grows.</summary>
    Vector2 Root(float place) => isTree ? twigs[(int)place] : beds[(int)place];

    Vector2 FootOf(MergePiece piece) => Root(piece.Lot) - new Vector2(0, (isTree ? 0.95f : 0.13f) * piece.Height);

    protected override void Arrange()
    {
        if (Merges == 0) foreach (var (place, piece) in Others.OrderBy(static piece => piece.Lot).Index())
        {
            piece.Lot = place;
            piece.Stand(default, isTree ? 0.85f : 1);
            (piece.Ground, piece.Order, piece.HasShadow) = (FootOf(piece), 1 - (int)Root(place).Y / 10, false);
        }
        Riser.Stand(new(0, -440), 1 + 0.05f * Merges);
    }

    protected override async Task Bring()
    {
        isOut = false;
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isOut = true))
        using (Allow(OneOf(Others.ToArray(), goodMove: Twin).Pressed().Saying(Voices.FindTheTwin), Tug)) await Until(() => isOut);
        tug = null;
        Play(Effects.Pop, speed: 1.4f - 0.8f * Twin.Part);
        holds[(int)Twin.Lot].Squash(0.4f);
        if (isTree) holds[(int)Twin.Lot].FadeTo(0, 0.3f);
        Twin.PutOn(this);
        await Twin.JumpTo(Riser.Spot, isTree ? 0 : 250, 0.24f, turn: isTree ? 0 : 360);
    }

    /// <summary>A touch wakes him. Whoever isn't called turns over.</summary>
    void Tug(MergePiece piece)
    {
        isOut = piece == Twin;
        piece.Squash(0.15f);
        if (!isOut) Play(Effects.Yawn, speed: 1.6f - piece.Part);
    }

    void Grab(Vector2 place)
    {
        if (Others.LastOrDefault(piece => piece.Covers(place, 30)) is { } piece) tug = (piece, place);
    }

    void Drag(Vector2 place)
    {
        if (tug is not var (piece, from)) return;
        var pull = Vector2.Distance(from, place);
        piece.Position = piece.Spot + Soft * MathF.Min(1, 200 / (1 + pull)) * (place - from);
        isOut |= piece == Twin && pull > 70 + 90 * piece.Part;       // grandpas hold on
    }

    protected override void Advance(float seconds)
    {
        for (var i = 1; isTree && i < Pieces.Count; i++)
        {
            var (root, top) = (Root(Pieces[i].Lot) with { Y = Crown }, Pieces[i].Position + new Vector2(0, 0.4f * Pieces[i].Height));
            ((Band)holds[(int)Pieces[i].Lot]).Lie(root, new(root.X, top.Y), top);
        }
        if (tug is null) base.Advance(seconds);
    }
}
