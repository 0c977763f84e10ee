namespace Pipkin.Games.Puzzles.Merges;

/// <summary>
/// The ring is a pizza now, and flies among the clouds. Who is round can be whirled, as bakers do with their dough: a finger that goes round on him spins him
/// faster and faster, until he takes off. A stranger comes down elsewhere.
/// </summary>
sealed class Whirl : MergePuzzle
{
    const float Seconds = 1;                         // one whirl is quicker than three taps
    const float Slowest = 500, Fastest = 1500;       // degrees a second
    const float Wide = 780, High = 195, Middle = -178;       // of the great pizza under them all
    static readonly (float X, float Y)[] places = [(-470, -105), (710, -290), (470, -105), (-710, -290)];
    /// <summary>What lies on it after each win, once there is cheese.</summary>
    static readonly Picture[] toppings =
        [Mains.SalamiSlice, Vegetables.MushroomSlice, Vegetables.CapsicumGreenSlice, Vegetables.OliveBlackRing, Vegetables.TomatoSlice, Vegetables.BasilLeaf, Mains.ShrimpCooked];
    readonly Image winner;                           // of the first set, who looks on
    readonly Band[] threads;                         // of cheese, from the pizza to who leaps off it
    MergePiece? spun;
    float speed;

    public Whirl(MergeGame game, int number, bool isFirst) : base(game, number, isFirst)
    {
        _ = new Image(this, Pictures.PizzaRing, 0, -166, 1920, order: -100) { IsFixed = true };
        var look = game.Sets[0].Dish;
        winner = new(this, look, 0, 250, look.WidthIn(330), order: -110);
        winner.WhenTouched = () =>
        {
            Play(Effects.Boing, speed: 0.8f);
            winner.Hop(90);
        };
        threads = [.. Enumerable.Range(0, 5).Select(_ => new Band(this, Palette.Butter, 62, order: 30) { Taper = (1.5f, 0.8f), LetsPressesThrough = true })];
    }

    protected override float Pace => 12;

    /// <summary>Over the clouds.</summary>
    public static readonly View Sky = new(110, new(1, 1.4f), 0.85f);
    protected internal override View View => Sky;

    protected override void Arrange()
    {
        base.Arrange();
        if (Merges > 0) Alongside(Merges == 1 ? Flood() : Top(Merges - 2));
        if (Merges > 0 && Merges % 3 == 0) Alongside(Tip());
        else if (Merges > 1) Riser.Hop(60 + 35 * Merges, 0.7f + 0.05f * Merges);
    }

    /// <summary>The higher he leaps, the longer it gets, and each time there is one thread more.</summary>
    void Stretch()
    {
        var (foot, high, count) = (Riser.Ground, ToLocal(Riser.Place).Y - Riser.Spot.Y, MathF.Min(Merges, threads.Length));
        for (var i = 0; i < threads.Length; i++)
        {
            threads[i].IsVisible = high > 20 && i < count;
            if (!threads[i].IsVisible) continue;
            var x = 0.8f * Riser.Width * ((i + 0.5f) / count - 0.5f);
            var (from, to) = (foot + new Vector2(1.3f * x, 15), foot + new Vector2(0.6f * x, high + 0.4f * Riser.Height));
            threads[i].Lie(from, (from + to) / 2 - new Vector2(0.3f * x, 0), to);
        }
    }

    /// <summary>He leaps down to who has won now.</summary>
    protected override Task Finish()
    {
        Play(Effects.Whee);
        winner.MoveTo(0, 900, 0.3f, ease: Ease.In);
        return base.Finish();
    }

    /// <summary>On both sides of who waits for his twin, nobody before or behind him.</summary>
    protected override void Seat(MergePiece piece)
    {
        var (x, y) = SeatOf(piece, places);
        piece.Stand(new(x, y), 1.25f - (y > -200 ? 0.25f * piece.Part : 0));       // no hat before a friend's chin
    }

    /// <summary>Cheese runs over the great pizza, from the middle to the rim.</summary>
    async Task Flood()
    {
        var cheese = new Image(this, Pictures.CheeseFlood, 0, Middle, 1680, order: -90) { IsFixed = true, Scale = new(0.2f, 0.25f) };
        Play(Effects.ButterPlop, speed: 0.7f);
        await cheese.ScaleTo(new Vector2(1, 1.25f), 0.8f);
    }

    /// <summary>It tips, and all slide to the lower side. Later it tips much further.</summary>
    async Task Tip()
    {
        const float seconds = 0.9f;
        var isLate = Merges > 3;
        Play(Effects.Whee, speed: isLate ? 0.8f : 1.2f);
        if (isLate) TurnTo(360, 1.6f, ease: Ease.InOut);
        else
        {
            foreach (var piece in Pieces) piece.Dodge(-260, seconds);
            await TurnTo(12, seconds / 2);
            await TurnTo(0, seconds / 2, ease: Ease.Back);
        }
    }

    /// <summary>These rain down round its rim.</summary>
    Task Top(int kind)
    {
        const int each = 8;
        var look = toppings[kind];
        Alongside(Snap(look));
        return InARow(Enumerable.Range(0, each), 0.05f, async i =>
        {
            var (y, x) = MathF.SinCos(MathF.Tau * (i + kind * 3 % toppings.Length / (float)toppings.Length) / each);
            var place = new Vector2(0, Middle) + (0.98f - 0.13f * (i % 2)) * new Vector2(Wide * x, High * y);
            var one = new Image(this, look, place.X, 700, look.WidthIn(120), order: -80) { IsFixed = true, Scale = new(1, 0.5f) };
            await one.MoveTo(place, 0.35f, ease: Ease.In);
            one.Squash(0.3f);
        });
    }

    /// <summary>One of them lands on the crocodile's long nose. Up with it, and clack!</summary>
    async Task Snap(Picture look)
    {
        var crocodile = Game.Guest;
        var one = new Image(crocodile, look, 0, 700, look.WidthIn(200), order: 3) { LetsPressesThrough = true };
        await one.MoveTo(0, 0, 0.4f, ease: Ease.In);
        crocodile.Squash(0.08f);
        await After(0.3f);
        await crocodile.Swallow(one, 260, 0.45f);
        Play(Effects.Castanet);
    }

    protected override (Vector2 Ground, float Size) Front => (new(0, -350), 1.4f + 0.7f * Riser.Part);

    protected override async Task Bring()
    {
        while (true)
        {
            var whirled = OneOf(Others, Twin).HeldFor(Seconds, doing: Whistle, round: new(80, 80)).OrPressed(OneOf(Others));
            var piece = await Any(whirled, OneOf([Riser]).DroppedOn(Twin).TakesBack()).Saying(Voices.FindTheTwin).Quietly(Merges > 0);
            if (piece == Twin || piece == Riser) break;
            await Crown(piece);
        }
        Play(Effects.WhooshOut);
        Twin.TurnTo(Twin.Turn - 720, Swift(0.28f));
        await Twin.JumpTo(Riser.Spot + new Vector2(0, 40), 220, Swift(0.28f));
        Twin.Turn = 0;
    }

    /// <summary>Who whirls without a twin comes down on Pipkin, who wears him for a moment.</summary>
    async Task Crown(MergePiece stranger)
    {
        const float high = 150;                      // of his head, above his mouth
        var pipkin = Game.Pipkin;
        Play(Effects.Whee, speed: 1.4f);
        await stranger.JumpTo(stranger.Parent!.ToLocal(pipkin.Mouth + new Vector2(0, high)), 200, 0.25f, turn: stranger.Turn - 360);
        Play(Effects.Boing, speed: 1.2f);
        pipkin.Squash(0.2f);
        Game.Guest.Cheer();
        stranger.IsOnTop = false;
        await stranger.JumpTo(stranger.Spot, 120, 0.3f, turn: 0);
    }

    void Whistle(bool isHeld)
    {
        if (isHeld) Play(Effects.WhooshIn, speed: 1.5f);
    }

    protected override void Advance(float seconds)
    {
        base.Advance(seconds);
        if (Pieces.Count > 0) Stretch();
        var before = spun;
        spun = Game.Loop.Pointer is { IsDown: true, Held: MergePiece held } && Others.Contains(held) ? held : null;
        if (before != spun)
        {
            speed = Slowest;
            before?.TurnTo(360 * MathF.Floor(before.Turn / 360), 0.35f);       // once round, also for a tap
        }
        speed = MathF.Min(Fastest, speed + Fastest / Seconds * seconds);
        spun?.Turn -= speed * seconds;
    }
}
