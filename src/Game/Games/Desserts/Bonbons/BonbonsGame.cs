namespace Pipkin.Games.Desserts.Bonbons;

/// <summary>Bonbons are made of chocolate so glossy that a vain cat can see herself in it.</summary>
public sealed class BonbonsGame : Game
{
    /// <summary>With mirrors, for the cat.</summary>
    internal static Ware Jewels { get; } = Ware.Bowl(Palette.Butter, Pictures.JewelBowlFront);
    const string Key = "selectedbonbon";
    static readonly (float X, float Y)[] hollows = [(-130, 52), (130, 52), (-248, -52), (0, -52), (248, -52)];
    // The cat's favourite is a giant.
    static readonly (float X, float Y, float Size)[] cushions = [(-160, 165, 1), (160, 165, 1), (-295, 40, 1.05f), (0, 50, 1.55f), (295, 40, 1.05f)];
    static readonly (float X, float Y)[] heap = [(-160, 75), (160, 75), (-285, -10), (0, -25), (285, -10)];
    static readonly float[] frames = [-320, 320, -495, 495];         // on the mirror

    readonly List<Image> spares = [];
    int framed;                                      // hearts that hang there
    bool isRunning, isFull;                          // the cat, after a bonbon, and when it has had them all

    public BonbonsGame(App app) : base(app, Pictures.JewelBox, Faces.Cat, Pictures.JewelCase, 900)
    {
        Chocolate = Chocolate.Kinds[Stored.Choice(Key, Chocolate.Kinds.Length)];
        _ = new Onlooker(Wall!, Pictures.Dancer, 272, 35, 100, Effects.Chime);
        Tray = new(this, Pictures.MouldTray, 0, 0, 820) { IsLoose = true, IsVisible = false };
        Moulds = [.. hollows.Select((place, i) => new Mould(Tray, place.X, place.Y, i < 2 ? 196 : 224))];
        Bonbons = [.. cushions.Select((place, i) => new Bonbon(Dish, place.X, place.Y, order: i < 2 ? 1 : 10) { Scale = new(place.Size) })];
    }

    /// <summary>What the child has chosen, now or the last time.</summary>
    public Chocolate Chocolate { get; private set; }
    public Item Tray { get; }
    public Mould[] Moulds { get; }
    public Bonbon[] Bonbons { get; }
    public override string EventName => "BonBon";
    protected internal override Hearth Hearth { get; } = new(Pictures.PowderBox, Pictures.PowderBoxLit);
    protected override Panel[] LayTables() => [new Melting(this), new Pouring(this), new Freezing(this), new Topping(this)];

    public void Choose(int kind)
    {
        Stored.Set(Key, kind);
        Chocolate = Chocolate.Kinds[kind];
    }

    /// <summary>The cat looks at herself in whatever shines, and only then sets it down.</summary>
    protected override Task Bring(Thing thing)
    {
        if (thing is Machine) return base.Bring(thing);
        Guest.Glance(thing.Place);
        Play(Effects.Sparkle);
        return Guest.ArmTowards(thing.Place).Bring(thing);
    }

    /// <summary>Wouldn't that suit the cat? She wears each for a moment, before she lets it go.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await piece.JumpTo(piece.Parent!.ToLocal(Guest.ToScene(0, 0.75f * Guest.Extent.Y)), 60, 0.25f);
        Play(Effects.Sparkle);
        Guest.Squash(0.1f);
        await piece.JumpTo(place, 90, 0.3f);
    }

    /// <summary>So well is it polished.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>Plip: somebody has chocolate on the cheek from now on.</summary>
    public async Task Dab(Character somebody)
    {
        var smear = new Image(somebody, Chocolate.Of(Pictures.ChocolateSmear), 0.36f * somebody.Extent.X, -0.46f * somebody.Extent.X, 0.28f * somebody.Extent.X, order: 1)
            { Scale = Vector2.Zero, LetsPressesThrough = true };
        Play(Effects.Bubble, speed: 1.4f);
        await smear.ScaleTo(1, 0.5f, ease: Ease.Back);
    }

    /// <summary>Splat, it sticks to the mirror! The cat is after it like after a spot of light, and a heart of chocolate stays there, in a golden frame.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        const float ribbon = 60;
        if (isFull) { await base.HandOver(mouthful, friend); return; }
        mouthful.PutOn(this);
        mouthful.Order = Layers.Friends;             // she runs past before it
        var place = new Vector2(frames[framed++ % frames.Length], 300);
        await mouthful.JumpTo(place, 260, 0.4f, turn: 360);
        Play(Effects.ButterPlop);
        var frame = new Image(this, Pictures.LookingGlass, place.X, place.Y + ribbon, 185, Layers.Friends - 1) { LetsPressesThrough = true };
        _ = new Image(frame, Sweets.CandyHeartRed.Recoloured(Palette.Berry, Chocolate.Colour), 0, -ribbon, 94) { LetsPressesThrough = true };
        Alongside(frame.PopUp());
        while (isRunning) await Until(() => !isRunning);
        isRunning = true;
        Play(Effects.WhooshIn);
        friend.TurnTo(place.X < friend.Position.X ? 14 : -14, 0.1f);
        await friend.SlideTo(x: place.X);
        friend.TurnTo(0, 0.1f);
        isRunning = false;
    }

    protected internal override Spot PlaceAtParty(int friend) => friend == 0 ? -720 : 0;
    protected override Tasting Taste(Thing treat)
    {
        OneMore = Bonbons[0].Portrait(380);
        return new Feast(new Nibbling(Dish, Bonbons, crumb: null), Guest) { Eaten = place => Alongside(Refill(place)) };
    }

    /// <summary>Below the velvet there are more, and the box is never empty.</summary>
    async Task Refill(Vector2 place)
    {
        var (x, y, size) = cushions.MinBy(cushion => Vector2.Distance(Dish.ToScene(cushion.X, cushion.Y), place));
        var kind = Chocolate.Kinds[(spares.Count + 1) % Chocolate.Kinds.Length];
        spares.Add(new(Dish, Bonbons[0].PortraitIn(kind, 380), x, y, 380 * size, order: y > 100 ? 1 : 10) { IsVisible = false });
        var spare = spares[^1];
        await After(0.35f);
        Play(Effects.Pop);
        await spare.PopUp();
    }

    /// <summary>She has modelled for it, and all of it is hers. With each of them she is rounder.</summary>
    sealed class Feast(Nibbling bonbons, Character cat) : Tasting
    {
        const int Enough = 4;                        // the last one stays, and calls the others
        int given;

        /// <summary>Told where in the scene it was.</summary>
        public required Action<Vector2> Eaten { get; init; }
        public override bool IsOver => given >= Enough;
        public override Vector2 Nearest(Vector2 place) => bonbons.Nearest(place);

        public override async Task Give(Character friend, Vector2? near)
        {
            if (IsOver) return;
            given++;
            if (friend != cat) friend.Cheer();
            Eaten(bonbons.Nearest(near ?? cat.Place));
            await bonbons.Give(cat, near);
            cat.Play(Effects.Boing);
            cat.ScaleTo(cat.FullScale * new Vector2(1.1f, 1), 0.4f, ease: Ease.Back);
        }
    }

    /// <summary>Below the velvet lie five more, of all kinds of chocolate. And what does she look like by now? Slim as ever, says her mirror.</summary>
    protected internal override async Task LastBite()
    {
        isFull = true;
        foreach (var rest in Dish.Children.OfType<Bites>().Concat<Thing>(spares)) rest.FadeTo(0, 0.3f);
        Picture[] mixed = [.. Chocolate.Kinds.Select(kind => Bonbons[0].PortraitIn(kind, 380))];
        await InARow(heap.Index(), 0.08f, bonbon =>
        {
            var (i, (x, y)) = bonbon;
            Play(Effects.Pop);
            Alongside(new Image(Dish, mixed[i % mixed.Length], x, y, 400, order: y > 0 ? 10 : 12) { LetsPressesThrough = true }.PopUp());
        });
        await Guest.SlideTo(x: 0).Yields();
        var mirror = new Image(Dish, Pictures.DressingMirror, 600, 95, 290, order: 11) { LetsPressesThrough = true };
        _ = new Image(new Mask(mirror, Pictures.Glass, 0, 9, 184, order: 1), Faces.Cat.Happy, 0, -20, 164) { LetsPressesThrough = true };
        Alongside(mirror.PopUp());
        Guest.Glance(mirror.Place, 3);
        Play(Effects.Sparkle);
        Guest.Cheer(3);
        foreach (var side in new[] { -1, 1 }) Celebration.Burst(Guest.Place + new Vector2(side * 640, 150));      // beside her face
    }

    /// <summary>A kiss for the cook, and there is chocolate on his cheek, too.</summary>
    protected override async Task Finale()
    {
        var side = MathF.Sign(Guest.Position.X - Pipkin.Position.X);
        await Guest.SlideTo(x: Pipkin.Position.X + side * 210, 0.3f);
        await Guest.TurnTo(side * 14, 0.15f);
        Guest.TurnTo(0, 0.3f, delay: 0.3f);
        Alongside(Dab(Pipkin));
        Pipkin.Cheer();
        Guest.Cheer();
    }
}
