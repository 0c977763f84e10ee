namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>
/// One penne as long as the picture is wide, cut open like a slide, and sauce runs down it: two friends sit in that and fish out whatever the child touches. Who has eaten
/// shoots out below, and comes in again above.
/// </summary>
sealed class GiantPenne : Thing
{
    const float Large = 265, Size = 1.05f, Inside = 0.4f;         // Inside: so small is who is still in the tube
    static readonly Vector2 mouth = new(-620, 140), lip = new(640, -60), deep = new(760, -760);
    static readonly Vector2[] places =
    [
        new(-470, 150), new(-30, 50), new(480, -130),
        new(-810, -345), new(-530, -355), new(-250, -340), new(30, -352), new(310, -342), new(590, -365),
        new(-670, -452), new(-390, -458), new(-110, -450), new(170, -460), new(450, -455),
    ];
    readonly PastaGame game;
    readonly Image[] tube;
    readonly Image pool;
    readonly Particles drops;
    readonly List<Image> pasta;
    readonly Dictionary<Character, Vector2> seats;
    readonly HashSet<Character> riding = [];
    int rides;

    public GiantPenne(PastaGame game) : base(game, order: 3)
    {
        (this.game, IsFixed) = (game, true);
        tube = [new(this, Pictures.PenneSlideBack, width: 1920, order: -2), new(this, Pictures.PenneSlideFront, width: 1920, order: 15)];
        pool = new(this, Pictures.SaucePool, 0, -505, 1960, order: 16) { IsFixed = true };
        drops = new(this, Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Red)) with { Width = (80, 40), Speed = (700, 1200), Life = (0.6f, 1) }, order: 17);
        pasta = [.. places.Select((place, i) => new Image(this, game.Shape.Forkful, place.X, place.Y, Large, order: i < 3 ? i : 17 + i) { Turn = 12 * (i % 3 - 1) })];
        seats = new() { [game.Pipkin] = new(-290, 232), [game.Guest] = new(225, 98) };
    }

    /// <summary>Down it comes, and both come out of it.</summary>
    public async Task SlideIn()
    {
        Position = new(-1900, 450);
        foreach (var (friend, _) in seats) friend.Sit(this, mouth, Inside, order: friend == game.Pipkin ? 4 : 5);
        Play(Effects.WhooshIn);
        await MoveTo(0, 0, 0.5f, ease: Ease.Out);
        await InARow(new[] { game.Guest, game.Pipkin }, 0.25f, ComeOut);
    }

    async Task ComeOut(Character friend)
    {
        (friend.Position, friend.Scale) = (mouth, new(Inside));
        Play(Effects.Pop, speed: 0.7f);
        friend.ScaleTo(Size, 0.45f, ease: Ease.Back);
        await friend.MoveTo(seats[friend], 0.45f);
    }

    /// <summary>Whee, splash, and there he is again.</summary>
    async Task Ride(Character friend)
    {
        if (!riding.Add(friend)) return;
        Play(Effects.Whee, speed: 0.9f + 0.04f * rides++);
        friend.TurnTo(-13, 0.2f);
        await friend.MoveTo(lip, 0.4f, ease: Ease.In);
        await friend.MoveTo(deep, 0.25f, ease: Ease.Linear);
        Splash(lip.X, 10 + 3 * rides);
        friend.Turn = 0;
        await ComeOut(friend);
        riding.Remove(friend);
    }

    void Splash(float x, int high)
    {
        Play(Effects.Splash);
        drops.Burst(high, new(x, -330));
        pool.Squash(0.08f);
    }

    /// <summary>Nothing left? The slide is pasta, too. The cat swallows it whole, and is a hill then.</summary>
    public async Task<Belly> BeSwallowed()
    {
        var (cat, pipkin) = (game.Guest, game.Pipkin);
        await Until(() => riding.Count == 0);
        riding.UnionWith(seats.Keys);                // who still chews stays where he is
        cat.OpenMouth(0.8f);
        Play(Effects.Slurp);
        foreach (var part in tube)
        {
            part.ScaleTo(0.03f, 0.3f, ease: Ease.In);
            part.TurnTo(-360, 0.3f, ease: Ease.In);
            part.MoveToPlace(cat.Mouth, 0.3f, ease: Ease.In);
        }
        pipkin.ScaleTo(1.3f, 0.4f);
        pipkin.MoveTo(-480, -45, 0.3f, ease: Ease.In);
        cat.MoveTo(300, -60, 0.3f, ease: Ease.In);   // nobody hangs in the air
        await After(0.3f);
        foreach (var part in tube) part.IsVisible = false;
        Play(Effects.Gulp, speed: 0.6f);
        cat.ScaleTo(new Vector2(1.9f, 1.25f), 0.4f, ease: Ease.Back);
        await After(0.3f);
        Splash(300, 40);
        Play(Effects.Burp, speed: 0.7f);
        pipkin.Cheer(3);
        Alongside(new Onlooker(this, Pictures.Snail, -420, -335, 190, Effects.Whistle) { Order = 16 }.PopUp());
        pool.MoveTo(pool.Position.X, pool.Position.Y - 70, 0.4f);
        return new(this, game);
    }

    /// <summary>They fish with arms as long as they have to be. A finger that runs along the slide pushes whoever is nearest down it.</summary>
    public sealed class Fishing(GiantPenne penne) : Leading
    {
        const float Push = 230;
        Vector2 finger;
        int eaten;

        protected override float Pause => 0.7f;
        protected override Vector2[] Way => [new(-450, 260), new(0, 130), new(500, -60)];
        protected override Character Next(Game party) => penne.seats.Keys.MinBy(friend => Vector2.Distance(friend.Place, finger))!;

        protected override bool Lead(Vector2 finger)
        {
            this.finger = finger;
            return !IsTooSoon && HasGone(Push);
        }

        public override bool IsOver => penne.pasta.Count == 0;
        public override bool ComesInPieces => true;
        public override Vector2 Nearest(Vector2 place) => Next(place)?.Place ?? place;

        public override async Task Give(Character friend, Vector2? near)
        {
            if (Next(near ?? friend.Place) is not { } piece) return;
            penne.pasta.Remove(piece);
            var isPushed = IsLed;
            var arm = friend.ToLocal(piece.Place).X < 0 ? friend.Left : friend.Right;
            await arm.Poke(piece.Place, 0.25f);
            friend.Play(Effects.ButterPlop);
            Alongside(arm.DrawBack());
            await friend.Taste(piece);
            if (++eaten % 2 == 1 || isPushed) await penne.Ride(friend);
        }

        Image? Next(Vector2 place) => penne.pasta.MinBy(piece => Vector2.Distance(piece.Place, place));
    }
}
