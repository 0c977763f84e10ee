namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// An ice cream counter in the sun. Rubbed by a warm finger, a twin melts and runs over to who waits for it; at night it comes if it is called.
/// A scoop is left over: they pile up on one cone, and on top of them who waits for the next, as high as the room at last.
/// </summary>
sealed class Tower : MergePuzzle
{
    const float Side = 808;                          // beside the panda
    const float Ground = -455, Rim = -365, Step = 34, Wide = 225, Middle = -150, Long = 1300, Stairs = -211, Shelf = 200, Warmth = 45;
    readonly Image counter;
    readonly Image cone;
    readonly List<Image> scoops = [];
    float fright;                                    // how much more it sways since somebody landed on it

    /// <summary>The fewer are left, the nearer the child is.</summary>
    static readonly View[] views = [new(95, new(1, 1.42f), 0.88f), new(75, new(1, 1.36f), 0.94f), new(55, new(1, 1.3f), 1), new(35, new(1, 1.24f), 1.06f)];
    readonly IceCreamMerge game;

    public Tower(IceCreamMerge game, bool isFirst) : base(game, 0, isFirst)
    {
        this.game = game;
        counter = new(this, Pictures.IceCounter, Middle, Stairs, Long, order: -20) { IsFixed = true };
        cone = new(this, Sweets.ConeWaffle, Side, Rim - 130, 215, order: 99) { LetsPressesThrough = true };
    }

    protected internal override View View => views[0];
    int Near => Pieces.Count switch { > 9 => 0, > 5 => 1, > 3 => 2, _ => 3 };
    float Size => 1.3f + 0.27f * Near;

    /// <summary>
    /// As in a photograph, the large ones stand behind the small ones. Is a shelf empty, the others come nearer, and grow. The first twins stand side by side.
    /// </summary>
    protected override void Arrange()
    {
        if (Merges == 0) Twin.Lot = Pieces.Count;
        Look(views[Near]);
        game.ComeNearer(views[Near]);
        var shelves = Others.OrderBy(static piece => piece.Lot).GroupBy(static piece => Math.Min(2, (piece.Level - 1) / 4)).OrderBy(static shelf => shelf.Key).ToArray();
        foreach (var (high, shelf) in shelves.Index())
            foreach (var (place, piece) in shelf.Index())
            {
                // whose heads are as high as the friends' stand between them
                var (middle, wide) = high == shelves.Length - 1 ? (8, 845) : (Middle, 1140 - 52 * high);
                piece.Stand(new(middle + wide * ((place + 0.5f) / shelf.Count() - 0.5f), Ground + 47 + Shelf * high), Size);
            }
        counter.MoveTo(Middle, Stairs - Shelf * (3 - shelves.Length), 0.5f, ease: Ease.InOut);       // an empty step isn't needed
        if (scoops.Count < Riser.Level - 1) scoops.Add(new(this, IceCreamMerge.ScoopOf(scoops.Count), Side, 0, Wide, order: 100 + Riser.Level) { LetsPressesThrough = true });
        Riser.Stand(new(Side, Top), 1.35f - 0.25f * Riser.Part);
        if (Riser.Level > IceCreamMerge.Lemon) foreach (var piece in Pieces) Shine(piece);
        Riser.Order = 200;                           // its foot is in the uppermost
    }

    /// <summary>In the dark each is a lamp.</summary>
    static void Shine(MergePiece piece)
    {
        if (piece.Children.Any(static part => part.Name == Interface.Glow.Name)) return;
        new Image(piece, Interface.Glow, width: 1.3f * piece.Width, order: -5) { LetsPressesThrough = true, Opacity = 0 }.FadeTo(0.4f, 0.8f);
    }

    /// <summary>On which the next one stands.</summary>
    float Top => Rim + Step * scoops.Count + (scoops.Count > 0 ? 75 : -45);

    /// <summary>In the cool of the night a tap is enough.</summary>
    protected override async Task Bring()
    {
        await (Riser.Level > IceCreamMerge.Lemon ? Call() : Warm());
        Game.Loop.Pointer.LetGo();
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 50), 120, Swift(0.3f));
        fright = 25;
    }

    async Task Warm()
    {
        await Any(Twin.RubbedOn(Twin, Warmth, Melt).ShownAtOnce(Merges == 0), Riser.DroppedOn(Twin).TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
    }

    async Task Call()
    {
        MergePiece[] pair = [Riser, Twin];
        while (await Any(OneOf(Others, Twin).Pressed(), OneOf([Riser]).DroppedOn(Twin).TakesBack(), OneOf([Twin]).DroppedOn(Riser).TakesBack())
            .Saying(Voices.FindTheTwin).Quietly() is var other && !pair.Contains(other))
        {
            other.Wobble(15);
            Game.Guest.ShakeHead();
        }
    }

    void Melt(float part) => Twin.Scale = new(1 + 0.3f * part, 1 - 0.4f * part);

    protected override float Served => 1.25f;

    /// <summary>It bows to all sides, and goes scoop by scoop. Now the child is so near that friends stand on both sides of what is left.</summary>
    protected override Task Finish()
    {
        var near = View.Closer;
        Look(near);
        game.ComeNearer(near);
        foreach (var (friend, x) in new[] { (game.Pipkin, -590), (game.Guest, 600) }) friend.MoveTo(x, friend.HeightAt(near, near.Friend));
        fright = 120;
        counter.FadeTo(0, 0.3f);
        Alongside(InARow([.. Enumerable.Reverse(scoops), cone], 0.05f, part =>
        {
            Play(Effects.Pop, 0.6f);
            return part.HopOff();
        }));
        return base.Finish();
    }

    protected override void Advance(float seconds)
    {
        fright *= MathF.Exp(-1.5f * seconds);
        var lean = (1.5f * scoops.Count + fright) * MathF.Sin(2.5f * Scene.Clock.Now);
        for (var i = 0; i < scoops.Count; i++)
        {
            var (scoop, part) = (scoops[i], MathF.Pow((i + 1f) / scoops.Count, 1.5f));
            (scoop.Position, scoop.Turn) = (new(Side + part * lean, Rim + Step * i + 45), -0.1f * part * lean);
        }
        if (Pieces.Count > 0) Riser.Ground = Riser.Ground with { X = Side + lean };
        base.Advance(seconds);
    }
}
