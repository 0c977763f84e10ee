namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// A tower of soft ice, and on its top somebody who waits for his twin. It bends like a reed: the finger draws it down to him, slurp, and it springs back, a scoop
/// higher. By day they stand on the pier, later they float on clouds, and at last, as large as friends, among the stars.
/// </summary>
sealed class Tower : MergePuzzle
{
    const int Helped = 2;                            // times he shines, and is the largest. Then the child looks for him itself
    const float Hesitation = 5;                      // seconds, until he shines all the same
    const float Rim = -385, Storey = 34, Wide = 225, Touch = 170;
    static readonly (float X, float Y)[] pier = [(-300, -400), (300, -400), (-570, -360), (570, -360), (-830, -440), (830, -440)],
        clouds = [(-350, 130), (390, 130), (-690, 10), (710, 115)], stars = [(-420, 0), (420, 0), (-790, -130), (790, -40)];       // not beside the buttons
    static readonly View up = new(-345, new(1.52f), 0.86f), above = new(-540, new(1.9f), 0.86f);
    readonly IceCreamMerge game;
    readonly Image cone;
    readonly Band soft;
    readonly List<Image> scoops = [];
    readonly Image halo;                             // of who is looked for
    readonly Image[] floats;                         // clouds
    MergePiece? called;                              // to whom it bows by itself
    float bow;                                       // how far, on the way there
    bool isBent;                                     // by the child
    float arranged;                                  // when the last two had met
    float swing, since;                              // how far it was bent when it was let go, and when that was

    public Tower(IceCreamMerge game, bool isFirst) : base(game, 0, isFirst)
    {
        this.game = game;
        soft = new(this, Palette.Cream, 150, order: 100) { Rings = Palette.Pink, Taper = (1.35f, 1), LetsPressesThrough = true };
        cone = new(this, Sweets.ConeWaffle, 0, Rim - 120, 250, order: 99) { LetsPressesThrough = true };
        halo = new(this, Interface.Glow, width: 620) { LetsPressesThrough = true };
        floats = [.. clouds.Select(place => new Image(this, Art.Garden.Cloud, place.X, 700, 250, order: -20) { LetsPressesThrough = true })];
    }

    /// <summary>Where all are seen, and how large they are there.</summary>
    (View View, (float X, float Y)[] Places, float Size) Height => Riser.Level switch
    {
        > IceCreamMerge.Banana => (above, stars, 1.7f), > IceCreamMerge.Lemon => (up, clouds, 1.3f), _ => (View, pier, 1.5f),
    };

    protected override float Pace => 14;
    protected override (Vector2 Ground, float Size) Front => (new(0, Rim + 100 + Storey * Merges), 1.35f - 0.25f * Riser.Part);

    protected override void Arrange()
    {
        if (Game.View != Height.View) LookUp();
        base.Arrange();
        arranged = Scene.Clock.Now;
        if (scoops.Count < Merges) scoops.Add(new(this, IceCreamMerge.ScoopOf(Merges), 0, 0, Wide, order: 101 + Merges) { LetsPressesThrough = true });
        Riser.Order = 200;                           // its foot is in the uppermost
        if (called is not null) Spring();
        if (Merges > 3 && Merges % 3 == 0) Alongside(Sneeze(0.1f + 0.025f * Merges));
    }

    /// <summary>So much ice, and so high up: it has caught a cold, each time a worse one.</summary>
    async Task Sneeze(float strength)
    {
        Image[] all = [.. scoops];
        await After(0.4f);
        Play(Effects.Sneeze, speed: 2 - 2.5f * strength);
        game.Pipkin.Hop(200 * strength);
        await InARow(all, 0.04f, scoop => scoop.Squash(strength, 0.6f));
    }

    protected override void Seat(MergePiece piece)
    {
        var (x, y) = SeatOf(piece, Height.Places);
        piece.Stand(new(x, y), (piece == Twin && Merges < Helped ? 1.3f : 1) * Height.Size);
        piece.HasShadow = Height.Places == pier;
    }

    void LookUp()
    {
        var (view, places, size) = Height;
        Look(view);
        game.ComeNearer(view);
        foreach (var (cloud, (x, y)) in floats.Zip(places))
        {
            cloud.MoveTo(x, y - 15, 0.5f, ease: Ease.InOut);
            cloud.ScaleTo(size, 0.5f, ease: Ease.Back);
        }
    }

    /// <summary>They needn't be let go there: a touch is enough.</summary>
    protected override async Task Bring()
    {
        var isMet = false;
        using (Allow(Riser.DroppedOn(Twin).Saying(Voices.FindTheTwin).Quietly(Merges > 0).ShownAtOnce(Merges == 0), _ => isMet = true))
        using (Allow(OneOf(Others.ToArray()).Pressed().TakesBack(), Call))
            await Until(() => isMet || (called is null || called == Twin) && Vector2.Distance(Riser.Position, Twin.Position) < Touch);
        (called, bow) = (Twin, 1);
        Game.Loop.Pointer.LetGo();
        await Riser.MoveTo(Twin.Position + new Vector2(0, 30), 0.08f);
    }

    /// <summary>It bows to whoever is touched. At a stranger it only sniffs.</summary>
    async Task Call(MergePiece piece)
    {
        (called, bow) = (piece, piece == Twin ? 1 : 0.6f);
        if (piece == Twin) return;
        await After(0.3f);
        piece.Wobble(15);
        Game.Guest.ShakeHead();
        if (called == piece) Spring();
    }

    /// <summary>It whips to and fro, and comes to rest.</summary>
    void Spring()
    {
        Play(Effects.Boing, 0.5f, speed: 1.4f - 0.5f * Riser.Part);
        (called, swing, since) = (null, Riser.Position.X, Scene.Clock.Now);
    }

    /// <summary>How far its top is from where it would stand.</summary>
    Vector2 Lean()
    {
        if (called is not null) return bow * (called.Spot - Riser.Spot + Riser.Ground - Front.Ground);
        var seconds = Scene.Clock.Now - since;
        return new(0.6f * swing * MathF.Exp(-2 * seconds) * MathF.Cos(9 * seconds) + 1.5f * Merges * MathF.Sin(2.5f * Scene.Clock.Now), 0);
    }

    protected override float Served => 1.25f;

    /// <summary>Up it goes, and comes back on a block of ice. Now the child is so near that friends stand on both sides of it.</summary>
    protected override Task Finish()
    {
        var near = View.Closer;
        Look(near);
        game.ComeNearer(near);
        foreach (var (friend, x) in new[] { (game.Pipkin, -590), (game.Guest, 600) }) friend.MoveTo(x, friend.HeightAt(near, near.Friend));
        soft.FadeTo(0, 0.2f);
        foreach (var cloud in floats) cloud.FadeTo(0, 0.3f);
        foreach (var part in (Image[])[cone, .. scoops]) part.MoveTo(part.Position + new Vector2(0, 1300), 0.4f, ease: Ease.In);
        scoops.Clear();                              // it no longer bends
        Play(Effects.Whee);
        game.GetUp();
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        halo.IsVisible = Pieces.Count > 1 && (Merges < Helped || Scene.Clock.Now > arranged + Hesitation);
        if (halo.IsVisible) (halo.Position, halo.Order) = (Twin.Position, Twin.Order - 1);
        if (Pieces.Count > 0)
        {
            var wasBent = isBent;
            isBent = Game.Loop.Pointer.Held == Riser;
            if (wasBent && !isBent && called is null) Spring();
            Riser.Ground = Front.Ground + Lean();
        }
        base.Advance(seconds);
        if (Pieces.Count > 0) Bend();
    }

    /// <summary>From its cone up to the foot of who is on it. The further that is, the thinner it gets.</summary>
    void Bend()
    {
        var root = new Vector2(0, Rim + 65);
        var far = Vector2.Distance(root, Riser.Position);
        var bend = root + new Vector2(0, 0.55f * far);
        var along = Vector2.Normalize(Riser.Position - bend);
        var foot = Riser.Position - (Riser.Height / 2 - 25) * along;
        Riser.Turn = -float.RadiansToDegrees(MathF.Atan2(along.X, along.Y));
        soft.Thickness = Math.Clamp(190 - 0.1f * far, 90, 150);
        soft.Lie(root, bend, foot);
        for (var i = 0; i < scoops.Count; i++)
        {
            var scoop = scoops[i];
            var part = (i + 0.7f) / scoops.Count;
            var (low, high) = (Vector2.Lerp(root, bend, part), Vector2.Lerp(bend, foot, part));
            scoop.Position = Vector2.Lerp(low, high, part);
            scoop.Turn = -float.RadiansToDegrees(MathF.Atan2(high.X - low.X, high.Y - low.Y));
        }
    }
}
