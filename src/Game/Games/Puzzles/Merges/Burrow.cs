namespace Pipkin.Games.Puzzles.Merges;

/// <summary>All live under the grass, each in his own cave, and have to be pulled out: it stretches, and stretches, plop!</summary>
sealed class Burrow : MergePuzzle
{
    const float Soft = 0.45f;
    const int HalfWay = 4;                           // pairs
    const float Grass = 66;                          // on which who waits for his twin stands
    static readonly Vector2[] places =
        [new(-740, -130), new(-370, -110), new(0, -130), new(370, -110), new(740, -130), new(-560, -385), new(-188, -400), new(188, -385), new(560, -400)];
    readonly Plaything ground;
    readonly Image earth;
    readonly Image[] caves;
    readonly Hideout underground;
    (MergePiece Piece, Vector2 From)? tug;
    bool isOut;

    public Burrow(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        underground = new(game);
        ground = new(this, Grab, Drag, LetGo);
        earth = new(ground, Pictures.Underground, 0, -210, 1920, order: -30) { IsFixed = true };
        caves = [.. places.Select(place => new Image(ground, Pictures.Cave, place.X, place.Y, 368, order: -20))];
    }

    /// <summary>From the side, deep into the earth.</summary>
    protected internal override View View { get; } = new(90, new(1, 1.3f), 0.85f);
    protected override Thing Board => ground;
    protected override float Pace => 14;

    protected override void Seat(MergePiece piece)
    {
        piece.Stand(places[(int)piece.Lot] - new Vector2(0, 104), 0.9f);
        piece.HasShadow = false;
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, Grass), 1 + 0.03f * Merges);

    protected override async Task Bring()
    {
        isOut = false;
        using (Allow(Riser.DroppedOn(Twin).TakesBack(), _ => isOut = true))
        using (Allow(OneOf(Others.ToArray(), goodMove: Twin).HeldFor(0.3f).Saying(Voices.FindTheTwin), Tug)) await Until(() => isOut);
        tug = null;
        Play(Effects.Pop, speed: 1.4f - 0.8f * Twin.Part);
        caves[(int)Twin.Lot].Squash(0.4f);
        Twin.PutOn(this);
        if (Merges == HalfWay) Alongside(Peep());
        await Twin.JumpTo(Riser.Spot, 250, 0.24f, turn: 360);
    }

    /// <summary>Who lives down there? The piglet tries one empty cave after the other.</summary>
    async Task Peep()
    {
        var (piglet, x) = (Game.Guest, Game.Guest.Position.X);
        var holes = caves.Where((_, cave) => Others.All(piece => piece.Lot != cave)).Take(3).ToArray();
        await underground.Swallow(piglet, 0.4f);
        foreach (var hole in holes)
        {
            var face = new Image(ground, Characters.PigletHappy, hole.Position.X, hole.Position.Y, 200, hole.Order + 1) { IsVisible = false, LetsPressesThrough = true };
            Play(Effects.Giggle, speed: 1.3f);
            hole.Squash(0.3f);
            await face.PopUp();
            await After(0.25f);
            await face.ScaleTo(0, 0.15f).AndGone();
        }
        await underground.GiveBack(piglet, new(x, piglet.HeightAt(Game.View, Game.View.Friend)));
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
        piece.Position = piece.Spot + Soft * MathF.Min(1, 200 / (1 + pull)) * (place - from);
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
        foreach (var part in (Image[])[earth, .. caves]) part.FadeTo(0, 0.3f);
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        if (tug is null) base.Advance(seconds);
    }
}
