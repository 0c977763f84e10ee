namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>
/// A cake as high as the tent, and friends on top of it, tiny, where bride and groom stand on others. The finger waltzes them round, and they eat what they dance on: with
/// each storey less they come down, and are nearer and larger.
/// </summary>
sealed class Summit : Leading
{
    const int Each = 2;                              // bites a storey
    const float Ground = -375, Broad = 900;          // of a couple as large as life
    static readonly int[] waltz = [0, 4, 4, 2, 4, 4, 3, 5, 5, 1, 3, 3];
    static readonly float[] widths = [780, 610, 475, 370];       // from the lowest up
    readonly WeddingCakeGame game;
    readonly Stack<Storey> storeys = [];
    readonly Image plate;
    readonly Thing couple;
    readonly Thing[] partners;
    readonly Picture cake;
    int bites, notes;
    float angle, step;                               // of their waltz, in radians, and so much of it since the last bite

    public Summit(WeddingCakeGame game, Picture cake, Picture[] tiers)
    {
        (this.game, this.cake) = (game, cake);
        Tower = new(game, order: 1) { IsFixed = true };
        plate = new(Tower, Vessels.PlateWhite, 0, Ground - 95, 1060, order: -1) { Scale = new(1, 0.3f) };
        var ground = Ground;
        foreach (var (number, width) in widths.Index())
        {
            storeys.Push(new(Tower, tiers[number % tiers.Length], ground, width, order: number));
            ground = storeys.Peek().Top;
        }
        couple = new(Tower, 0, ground, order: 9) { Scale = new(SizeOn(widths[^1])) };
        partners = [new(couple), new(couple)];
        Turn();
    }

    public Thing Tower { get; }
    public override bool IsOver => bites >= Each * widths.Length;
    public override Vector2 Nearest(Vector2 place) => storeys.TryPeek(out var top) ? top.Place : place;
    protected override Vector2[] Way => [.. ((float[])[-350, 350, -350]).Select(x => new Vector2(x, storeys.Peek().Place.Y))];

    /// <summary>One, two, three, one, two, three.</summary>
    protected override bool Lead(Vector2 finger)
    {
        const float hand = 240, beat = MathF.PI / 3, bite = MathF.PI / 2;
        var before = (int)MathF.Floor(angle / beat);
        var way = Moved.X / hand;
        (angle, step) = (angle + way, step + MathF.Abs(way));
        Turn();
        if ((int)MathF.Floor(angle / beat) != before) game.PlayNote(Effects.Chime, waltz[notes++ % waltz.Length]);
        if (step < bite) return false;
        step = 0;
        return true;
    }

    /// <summary>Side by side, so that both are seen.</summary>
    protected override void Rest()
    {
        const float calming = 0.12f;
        var goal = MathF.PI * MathF.Round(angle / MathF.PI);
        if (angle == goal) return;
        angle = IsOver || MathF.Abs(goal - angle) < 0.01f ? goal : float.Lerp(angle, goal, calming);
        Turn();
    }

    void Turn()
    {
        const float apart = 250, linger = 0.42f;
        var (sin, cos) = MathF.SinCos(angle - linger * MathF.Sin(2 * angle));
        foreach (var (number, partner) in partners.Index())
        {
            var side = 2 * number - 1;
            (partner.Position, partner.Scale, partner.Order) = (new(side * apart * cos, -70 * side * sin), new(1 + 0.14f * side * sin), side * sin < -0.1f ? -1 : 1);
        }
    }

    static float SizeOn(float width) => width / Broad;

    /// <summary>Up there is room for everybody, and for the candles between them.</summary>
    public async Task Climb(Character friend, int number)
    {
        await friend.GetOn(partners[number], new(0, 196), 1, order: 0);
        Alongside(new Image(friend, Pictures.Frill, 0, -188, 400, order: 6) { LetsPressesThrough = true }.PopUp());
    }

    public void Bring(Candle candles)
    {
        candles.PutOn(couple, -66, 0);
        (candles.Scale, candles.Order) = (new(1.25f), 0);
    }

    public override async Task Give(Character friend, Vector2? near)
    {
        if (IsOver) return;
        var storey = storeys.Peek();
        var isGone = ++bites % Each == 0;
        var piece = storey.Bite(MathF.Sign(friend.Place.X));
        if (isGone)
        {
            storeys.Pop();
            Alongside(ComeDown(storey));
        }
        else Alongside(Startle(piece.Place));
        await friend.Taste(piece);
    }

    /// <summary>Somebody lives in each storey, and didn't expect visitors.</summary>
    async Task Startle(Vector2 home)
    {
        var side = MathF.Sign(home.X);
        var dove = new Image(game, Pictures.Dove, home.X, home.Y, 210, order: 8) { Scale = Vector2.Zero, LetsPressesThrough = true };
        game.Play(Effects.Squawk, speed: 1.6f);
        await dove.ScaleTo(new Vector2(side, 1), 0.2f, ease: Ease.Back);
        await dove.JumpTo(new(1150 * side, 420), 200, 1.1f).AndGone();
    }

    async Task ComeDown(Storey eaten)
    {
        const float seconds = 0.4f, last = 1.2f;
        eaten.Collapse();
        game.Strew(couple);
        var (height, size) = storeys.TryPeek(out var next) ? (next.Top, SizeOn(next.Width)) : (Ground - 45, last);
        couple.ScaleTo(size, seconds);
        couple.MoveTo(0, height, seconds, ease: Ease.Bounce);        // who eats fast falls further at once
        await After(seconds);
        couple.Play(Effects.DropSoft);
        next?.Squash(0.05f);
    }

    /// <summary>Smack! Their coach is waiting, with a cake like theirs for the journey.</summary>
    public async Task<Vessel> DriveOff(Candle candles, Vector2 summit)
    {
        const float near = 1.15f, small = 0.52f;
        Character[] friends = [game.Pipkin, game.Guest];
        foreach (var friend in friends)
        {
            var side = MathF.Sign(friend.Place.X);
            friend.SlideTo(-side * 100, 0.4f);
            friend.TurnTo(-9 * side, 0.4f);
        }
        candles.Order = -1;
        await After(0.4f);
        game.Play(Effects.Kiss);
        game.Celebration.Burst(new(0, 0), 40);
        foreach (var friend in friends) friend.Cheer(2);
        var coach = new Vessel(Tower, WeddingCakeGame.Coach, -1600, -290, 520, order: 20) { Scale = new(near) };
        var sweet = new Image(coach.Inside, cake, 0, 62, WeddingCakeGame.Whole) { LetsPressesThrough = true, Scale = new(0.44f) };
        plate.FadeTo(0);
        await coach.SlideTo(x: 0, 0.6f);
        candles.PutOn(sweet);
        candles.JumpTo(summit - new Vector2(60, 8), 200, 0.5f);
        candles.ScaleTo(1, 0.5f);
        await Task.WhenAll(friends.Select(friend =>
        {
            var sitting = friend.GetOn(coach.Inside, new(168 * MathF.Sign(friend.Place.X), 132), small, order: 30);
            friend.TurnTo(0, 0.4f);
            return sitting;
        }));
        return coach;
    }

    /// <summary>One of its tiers.</summary>
    sealed class Storey : Thing
    {
        readonly Bites cake;

        public Storey(Thing tower, Picture tier, float ground, float width, int order) : base(tower, 0, ground + 0.145f * width, order)
        {
            Width = width;
            cake = new(this, 0, 0, 0.17f * width) { Crumb = Palette.Crust };
            _ = new Image(cake, tier, width: WeddingCakeGame.Around * width);
        }

        public float Width { get; }
        public float Top => Position.Y + 0.13f * Width;

        public Thing Bite(int side) => cake.BiteOff(ToScene(0.36f * side * Width, 0), isHeld: true);

        public void Collapse()
        {
            this.ScaleTo(new Vector2(1.05f, 0), 0.25f, ease: Ease.In);
            Alongside(Clear());

            async Task Clear()
            {
                await After(0.3f);
                IsVisible = false;
            }
        }
    }
}
