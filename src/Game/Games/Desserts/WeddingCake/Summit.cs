namespace Pipkin.Games.Desserts.WeddingCake;

/// <summary>
/// A cake as high as the tent, and friends on top of it, tiny, where bride and groom stand on others. They eat what they stand on: with each storey less they come
/// down, and are nearer and larger.
/// </summary>
sealed class Summit : Tasting
{
    const int Each = 2;                              // bites a storey
    const float Ground = -540, Broad = 900;          // of a couple as large as life
    static readonly float[] widths = [980, 770, 600, 470];       // from the lowest up
    readonly WeddingCakeGame game;
    readonly Stack<Storey> storeys = [];
    readonly Thing couple;
    readonly Picture cake;
    int bites;

    public Summit(WeddingCakeGame game, Picture cake, Picture[] tiers)
    {
        (this.game, this.cake) = (game, cake);
        Tower = new(game, order: 1) { IsFixed = true };
        var ground = Ground;
        foreach (var (number, width) in widths.Index())
        {
            storeys.Push(new(Tower, tiers[number % tiers.Length], ground, width, order: number));
            ground = storeys.Peek().Top;
        }
        couple = new(Tower, 0, ground, order: 9) { Scale = new(SizeOn(widths[^1])) };
    }

    public Thing Tower { get; }
    public override bool IsOver => bites >= Each * widths.Length;
    public override Vector2 Nearest(Vector2 place) => storeys.TryPeek(out var top) ? top.Place : place;

    static float SizeOn(float width) => width / Broad;

    /// <summary>Up there is room for everybody, and for the candles between them.</summary>
    public async Task Climb(Character friend, int number)
    {
        await friend.GetOn(couple, new(500 * number - 250, 196), 1, order: 1);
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
        var piece = storey.Bite(MathF.Sign(friend.Position.X));
        if (isGone)
        {
            storeys.Pop();
            Alongside(ComeDown(storey));
        }
        await friend.Taste(piece);
    }

    async Task ComeDown(Storey eaten)
    {
        const float seconds = 0.4f, last = 1.2f;
        eaten.Collapse();
        game.Strew(couple);
        var (height, size) = storeys.TryPeek(out var next) ? (next.Top, SizeOn(next.Width)) : (Ground + 130, last);
        couple.ScaleTo(size, seconds);
        await couple.MoveTo(0, height, seconds, ease: Ease.Bounce);
        couple.Play(Effects.DropSoft);
        next?.Squash(0.05f);
    }

    /// <summary>Smack! Their coach is waiting, with a cake like theirs for the journey.</summary>
    public async Task<Vessel> DriveOff(Candle candles, Vector2 summit)
    {
        const float near = 1.7f, small = 0.56f;
        Character[] friends = [game.Pipkin, game.Guest];
        foreach (var friend in friends)
        {
            var side = MathF.Sign(friend.Position.X);
            friend.SlideTo(side * 150, 0.4f);
            friend.TurnTo(-9 * side, 0.4f);
        }
        candles.Order = -1;
        await After(0.4f);
        game.Play(Effects.Kiss);
        game.Celebration.Burst(new(0, 0), 40);
        foreach (var friend in friends) friend.Cheer(2);
        var coach = new Vessel(Tower, WeddingCakeGame.Coach, -1600, -165, 520, order: 20) { Scale = new(near) };
        var sweet = new Image(coach.Inside, cake, 0, 62, WeddingCakeGame.Whole) { LetsPressesThrough = true, Scale = new(0.68f) };
        await coach.SlideTo(x: 0, 0.6f);
        candles.PutOn(sweet);
        candles.JumpTo(summit - new Vector2(60, 8), 200, 0.5f);
        candles.ScaleTo(1, 0.5f);
        await Task.WhenAll(friends.Select(friend =>
        {
            var sitting = friend.GetOn(coach.Inside, new(165 * MathF.Sign(friend.Position.X), 122), small, order: 30);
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
