namespace Pipkin.Games.Puzzles.Merges;

/// <summary>Under the grass winds one endless root, and all ride on it as on a train. They have to be pulled off: it stretches, and stretches, plop! The others move up.</summary>
sealed class Burrow : MergePuzzle
{
    const float Soft = 0.45f;
    const int HalfWay = 4;                           // pairs
    const float Grass = 66;                          // on which who waits for his twin stands
    const float Wide = 1720, Upper = -186, Lower = -462;          // the root goes to and fro
    readonly Plaything ground;
    readonly Image earth, root;
    readonly Hideout underground;
    (MergePiece Piece, Vector2 From)? tug;
    bool isOut;

    public Burrow(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        underground = new(game);
        ground = new(this, Grab, Drag, LetGo);
        earth = new(ground, Pictures.Underground, 0, -210, 1920, order: -30) { IsFixed = true };
        root = new(ground, Pictures.Root, 0, -161, 1920, order: -20) { IsFixed = true };
    }

    /// <summary>From the side, deep into the earth.</summary>
    protected internal override View View { get; } = new(90, new(1, 1.3f), 0.85f);
    protected override Thing Board => ground;
    protected override float Pace => 14;

    protected override void Seat(MergePiece piece)
    {
        var (place, upper) = (PlaceOf(piece), Pieces.Count / 2);
        var (row, column, many) = place < upper ? (Upper, place, upper) : (Lower, place - upper, Pieces.Count - 1 - upper);
        piece.Stand(new(Wide * ((column + 0.5f) / many - 0.5f), row), 1.22f);
        piece.HasShadow = false;
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, Grass), 1.1f + 0.09f * Merges);

    protected override async Task Bring()
    {
        isOut = false;
        var (seat, way) = (Twin.Spot, new Vector2(0, 150 + 90 * Twin.Part));
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isOut = true))
        using (Allow(OneOf(Others.ToArray()).Pressed().TakesBack(), Wake))
        using (Allow(ground.Traced(ground, seat, seat + way).Saying(Voices.FindTheTwin).Quietly(Merges > 0).ShownAtOnce(Merges == 0), _ => isOut = true))
            await Until(() => isOut);
        tug = null;
        Play(Effects.Pop, speed: 1.4f - 0.8f * Twin.Part);
        root.Wobble(1.5f, 0.5f);
        foreach (var other in Others.Skip(1)) other.Hop(35, 0.3f);
        Twin.PutOn(this);
        if (Merges == HalfWay) Alongside(Peep());
        await Twin.JumpTo(Riser.Spot, 250, 0.24f, turn: 360);
    }

    /// <summary>The piglet takes the train, too.</summary>
    async Task Peep()
    {
        var (piglet, x) = (Game.Guest, Game.Guest.Position.X);
        await underground.Swallow(piglet, 0.4f);
        var rider = new Image(ground, Characters.PigletHappy, 1150, Lower + 135, 250, order: 60) { LetsPressesThrough = true };
        _ = new Image(rider, Pictures.Mud, 0, -155, 350) { LetsPressesThrough = true };      // out of which he looks
        Play(Effects.Whee);
        rider.Wobble(12, 1.5f);
        await rider.SlideTo(-1150, 1.5f, ease: Ease.Linear).AndGone();
        await underground.GiveBack(piglet, new(x, piglet.HeightAt(Game.View, Game.View.Friend)));
    }

    /// <summary>Whoever isn't called yawns, and sleeps on.</summary>
    void Wake(MergePiece piece)
    {
        piece.Squash(0.15f);
        if (piece != Twin) Play(Effects.Yawn, speed: 1.6f - piece.Part);
    }

    /// <summary>The last one may be touched when nobody is called any more.</summary>
    bool IsCalled(MergePiece piece) => Others.FirstOrDefault() == piece;

    void Grab(Vector2 place)
    {
        if (Others.FirstOrDefault(piece => piece.Covers(place, 30)) is { } piece) tug = (piece, place);
        else if (root.Covers(place, 30)) Creak();
    }

    /// <summary>As long as somebody sits on it, the carrot doesn't come out.</summary>
    void Creak()
    {
        Play(Effects.Squeak, speed: 0.6f);
        root.Hop(40, 0.3f);
        foreach (var rider in Others) rider.Hop(40, 0.3f);
    }

    void Drag(Vector2 place)
    {
        if (tug is not var (piece, from)) return;
        var pull = Vector2.Distance(from, place);
        piece.Position = piece.Spot + Soft * MathF.Min(1, 200 / (1 + pull)) * (place - from);
        isOut |= IsCalled(piece) && pull > 70 + 90 * piece.Part;       // grandpas hold on
    }

    /// <summary>A short touch will do, too.</summary>
    void LetGo()
    {
        isOut |= tug is var (piece, _) && IsCalled(piece);
        tug = null;
    }

    /// <summary>Nobody sits on it any more, and out it comes, with all its bends.</summary>
    protected override Task Finish()
    {
        Play(Effects.WhooshOut, speed: 0.7f);
        root.IsOnTop = true;
        root.MoveTo(0, 1100, 0.6f, ease: Ease.In);
        foreach (var friend in (Character[])[Game.Pipkin, Game.Guest]) friend.Hop(120);
        earth.FadeTo(0, 0.3f, delay: 0.3f);
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        if (tug is null) base.Advance(seconds);
    }
}
