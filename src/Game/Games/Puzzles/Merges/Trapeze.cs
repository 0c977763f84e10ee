namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// Cupcakes swing under the circus roof, each on a rope in the colour of its icing. A finger that runs across a rope cuts it, and who touches a cupcake means its rope.
/// </summary>
sealed class Trapeze : MergePuzzle
{
    const int Most = 4;                              // hang there at a time
    const float Apart = 235;
    static readonly Palette[] colours =
        [Palette.Crust, Palette.White, Palette.Pink, Palette.Chocolate, Palette.Cream, Palette.Berry, Palette.Butter, Palette.Sky, Palette.Chocolate];
    readonly Thing roof;
    readonly Rope[] ropes;

    public Trapeze(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        roof = new(this);
        ropes = [.. colours.Select(colour => new Rope(roof, colour))];
    }

    /// <summary>From the first row, up to the roof.</summary>
    protected internal override View View { get; } = new(-265, new(1.4f), 1.15f);
    protected override Thing Board => roof;
    protected override (Vector2 Ground, float Size) Front => (new(0, -450), 1.6f);
    Rope RopeOf(MergePiece piece) => ropes[piece.Level - 1];

    protected override void Seat(MergePiece piece)
    {
        piece.Stand(Hanging(piece), 1.15f);
        (piece.Order, piece.HasShadow) = (1, false);
    }

    static Vector2 Top(MergePiece piece) => new(Apart * (piece.Level * 3 % Most - (Most - 1) / 2f) - 15, 560);

    /// <summary>Who comes later is still up there.</summary>
    Vector2 Hanging(MergePiece piece)
    {
        var (swing, down) = MathF.SinCos(0.09f * MathF.Sin(1.6f * Scene.Clock.Now + 2 * piece.Level));
        return Top(piece) + (Pieces.IndexOf(piece) > Most ? -200 : 500 + 90 * (piece.Level % 2)) * new Vector2(swing, -down);
    }

    protected override async Task Bring()
    {
        var near = Others.Take(Most);
        while (await Any<Thing>(OneOf<Thing>(near.Select(RopeOf), RopeOf(Twin)).Played(), OneOf<Thing>(near).Pressed().TakesBack(), Riser.DroppedOn(Twin).TakesBack())
            .Saying(Voices.FindTheTwin).Quietly(Merges > 0) is var touched && touched != Riser && touched != Twin && touched != RopeOf(Twin))
        {
            Play(Effects.Twang, speed: 1.4f);
            var other = near.First(piece => piece == touched || RopeOf(piece) == touched);
            other.Wobble(20);
            Game.Guest.ShakeHead();                  // that's somebody else
        }
        Game.Loop.Pointer.LetGo();                   // one long stroke finds the twin's rope, and doesn't cut them all
        Play(Effects.Slice);
        RopeOf(Twin).MoveTo(Top(Twin) + new Vector2(0, 400), 0.25f);
        Twin.PutOn(this);
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 50), 40, Swift(0.3f), turn: 360);
        Twin.Turn = 0;
    }

    protected override void Advance(float seconds)
    {
        for (var i = 1; i < Pieces.Count; i++)
        {
            var piece = Pieces[i];
            if (piece.Parent != roof) continue;      // it's on its way down
            piece.Ground = Hanging(piece);
            RopeOf(piece).Hang(Top(piece), piece.Position);
        }
        base.Advance(seconds);
    }

    sealed class Rope : Thing
    {
        readonly Band line;
        float half;                                  // of its length

        public Rope(Thing roof, Palette colour) : base(roof, order: -1) => line = new(this, colour, 24) { LetsPressesThrough = true };

        public override Vector2 Extent => new(35, half);
        protected override bool Shows(Vector2 local, float margin) => Vector2.LessThanAll(Vector2.Abs(local), Extent + new Vector2(margin, 0));

        public void Hang(Vector2 top, Vector2 end)
        {
            var way = top - end;
            (half, Position, Turn) = (way.Length() / 2, (top + end) / 2, -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)));
            line.Lie(new(0, half), default, new(0, -half));
        }
    }
}
