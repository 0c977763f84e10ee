namespace Pipkin.Games.Puzzles.Merges;

/// <summary>In its middle stands who waits for his twin. That one is pulled and let go, and the ropes fling him at him.</summary>
sealed class Ring : MergePuzzle
{
    const float Half = 905, Height = -400, Thick = 26, Large = 1.4f;
    /// <summary>Later there is only room in front: so nobody stands before a friend.</summary>
    static readonly (float X, float Y)[] places = [(775, -370), (-455, -150), (-775, -370)], late = [(-775, -370), (775, -370)];
    const int Late = 4;
    static readonly Vector2 corner = new(470, -10);  // further back
    readonly Sling rope;                             // the one in front gives
    readonly Thing back;
    readonly List<Image> belts = [];                 // of all who have lost
    MergePiece? flung;

    public Ring(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        rope = new(this, 0, Height, new(-Half, 0), new(Half, 0), Palette.Red, Thick);
        back = new(this) { LetsPressesThrough = true };
        Tie(corner * new Vector2(-1, 1), corner);
        foreach (var side in (float[])[-1, 1])
        {
            Tie(new(side * corner.X, corner.Y), new(side * Half, Height));
            _ = new Image(back, Pictures.RingPost, side * corner.X, corner.Y - 15, 60, order: 1) { LetsPressesThrough = true };
            _ = new Image(rope, Pictures.RingPost, side * Half, 0, 90, order: 1) { LetsPressesThrough = true };
        }
    }

    void Tie(Vector2 from, Vector2 to) => new Band(back, Palette.Red, 0.6f * Thick) { LetsPressesThrough = true }.Lie(from, (from + to) / 2, to);

    /// <summary>In the corners, before the friends, and further back between them.</summary>
    protected override void Seat(MergePiece piece)
    {
        var (x, y) = SeatOf(piece, Merges < Late ? places : late);
        piece.Stand(new(x, y), (y > -200 ? 0.75f : 1.1f) * (Large - 0.68f * piece.Part));       // the back row hides nobody's face
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, -375), Heavier * Large);
    /// <summary>He grows with each that he wins, and has one layer more.</summary>
    float Heavier => 1 + 0.05f * Merges;

    /// <summary>A stranger bumps into him, too, and is back in his corner at once.</summary>
    protected override async Task Bring()
    {
        while (true)
        {
            var way = 0.4f * (Riser.Ground - Twin.Ground);       // towards him
            var piece = await Any(OneOf(Others, Twin).Flung(way).OrPressed(OneOf(Others)), OneOf([Riser]).DroppedOn(Twin).TakesBack())
                .Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            if (piece == Riser) return;
            flung = piece;                           // into it, deeper, and...
            await piece.MoveTo(piece.Position.X / 2, Height - 40, Swift(0.12f));
            flung = null;
            rope.Pluck();
            foreach (var belt in belts) belt.Hop(45, 0.3f);
            await piece.JumpTo(Riser.Spot + new Vector2(0, 60), 40, Swift(0.2f));
            if (piece == Twin) return;
            Riser.Squash(0.2f);
            await SpitOut(piece);
        }
    }

    /// <summary>Who isn't his twin bounces off him, right into the crocodile's mouth. But nobody eats wrestlers: pfui!</summary>
    async Task SpitOut(MergePiece stranger)
    {
        var crocodile = Game.Guest;
        Play(Effects.Boing, speed: 1.3f);
        crocodile.OpenMouth(0.5f);
        stranger.ScaleTo(0.4f, 0.22f);
        await stranger.JumpTo(stranger.Parent!.ToLocal(crocodile.Mouth), 120, 0.22f);
        Play(Effects.RudeLittle, speed: 1.4f);
        crocodile.Squash(0.2f);
        stranger.IsOnTop = false;
        stranger.ScaleTo(1, 0.25f);
        await stranger.JumpTo(stranger.Spot, 160, 0.3f, turn: 360);
        stranger.Turn = 0;
    }

    /// <summary>Over the ropes with it!</summary>
    public async Task Hang(Picture look, Vector2 from)
    {
        const float apart = 200;
        var belt = new Image(rope, look, width: 225, order: 2) { Position = rope.ToLocal(from), IsOnTop = true, LetsPressesThrough = true };
        belts.Add(belt);
        await belt.JumpTo(new(apart * (belts.Count - 4.5f), -40), 200, 0.45f, turn: 360);
        belt.IsOnTop = false;
        belt.Turn = 0;
    }

    protected override Task Finish()
    {
        rope.FadeTo(0, 0.3f);
        back.FadeTo(0, 0.3f);
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        rope.Load = flung ?? Game.Loop.Pointer.Held as MergePiece;
        base.Advance(seconds);
    }
}
