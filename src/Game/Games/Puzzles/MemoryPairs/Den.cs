namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>Midnight, under the blanket: whoever was found is wide awake, a torch shines, and there is something to eat.</summary>
sealed class Den : Thing
{
    const float Wide = 820, Middle = -20, Hem = -95, Room = 300;         // between two friends, and one has much wool
    static readonly (Picture Food, float X, float Y)[] snacks =
    [
        (Sweets.CakeTwoTierPink, -775, -440), (Sweets.Waffle, -500, -460), (Sweets.CookieHeartIcingPink, -230, -445), (Sweets.CookieStarIcingBlue, 235, -445),
        (Sweets.JellyDomeRed, 520, -460),
    ];
    static readonly (Picture Food, float X, float Y)[] encore =
    [
        (Sweets.WatermelonSlice, -775, -440), (Sweets.GrapesPurple, -500, -460), (Sweets.GingerbreadDecorated, -230, -445), (Sweets.Strawberry, 235, -445),
        (Sweets.CakeTwoTierPink, 520, -460),
    ];
    static readonly Picture small = new Collage("little-bear", Sweets.CandyBearRed);       // nobody eats him
    readonly Image light, shadow;
    readonly Image cast;                             // by what passes before the torch
    Thing? lit;
    readonly List<Sleeper> sleepers = [];
    Item[] food = [];

    public Den(Game game) : base(game, order: 3)
    {
        (IsFixed, IsVisible) = (true, false);
        light = new(game, Pictures.Torchlight, width: 1920, order: Layers.Backdrop + 2) { IsVisible = false, LetsPressesThrough = true };
        shadow = new(game, Pictures.GreatShadow, 0, 235, 800, Layers.Backdrop + 3) { IsVisible = false, LetsPressesThrough = true };
        cast = new(game, Sweets.Waffle, order: Layers.Backdrop + 3) { IsVisible = false, LetsPressesThrough = true, Opacity = 0.75f, Tint = new(0x5A, 0x42, 0xA0) };
        _ = new Image(this, Pictures.Bedsheet, 0, -295, 1920, order: 1) { IsFixed = true };
        foreach (var x in (float[])[-450, 445]) _ = new Image(this, Vessels.PlateLongTeal, x, -430, 720, order: 2) { IsFixed = true };
    }

    /// <summary>Whatever the child touches there, it means the snack.</summary>
    public override Vector2 Extent => new(960, 540);
    protected override bool Shows(Vector2 local, float margin) => true;
    /// <summary>A great crowd lies in two rows.</summary>
    int InFront => sleepers.Count > 6 ? (sleepers.Count + 1) / 2 : sleepers.Count;
    /// <summary>One stays until there is more.</summary>
    public IEnumerable<Thing> Food => food[1..];

    public void Add(Picture food, Palette cap) => sleepers.Add(new(this, food, cap));

    public void Open()
    {
        foreach (var (i, sleeper) in sleepers.Index())
        {
            var (row, column) = Math.DivRem(i, InFront);
            var room = MathF.Min(300, Wide / InFront);
            sleeper.Lie(Middle + (column - (InFront - 1 - 0.5f * row) / 2f) * room, row, room);
        }
        food = Lay(snacks);
        IsVisible = light.IsVisible = true;
        Play(Effects.Switch);
    }

    Item[] Lay((Picture, float, float)[] these) => Array.ConvertAll(these, one =>
    {
        var (picture, x, y) = one;
        var item = new Item(this, picture, x, 0, picture.WidthIn(Room), order: 2 - (int)y / 10);
        item.StandOn(y);
        return item;
    });

    protected override void Advance(float seconds)
    {
        foreach (var sleeper in sleepers) sleeper.Rise(Hem + 6 * MathF.Sin(2 * Scene.Clock.Now));
        if (light.IsVisible) Project();
    }

    /// <summary>This is on its way to a mouth.</summary>
    public void Light(Thing treat) => lit = treat;

    /// <summary>Its shadow on the blanket is larger than a friend, and goes where the finger leads it.</summary>
    void Project()
    {
        const float near = 60;
        if (Scene.Loop.Pointer.Leads is { } finger)
            lit = Scene.Children.LastOrDefault(thing => thing.IsOnTop && Vector2.Distance(thing.Place, finger) < near) ?? lit;
        cast.IsVisible = lit is { IsShown: true } && !shadow.IsVisible;
        if (!cast.IsVisible || lit!.AllVisible().OfType<Image>().FirstOrDefault(static part => part is not Shadow) is not { } treat) return;
        (cast.Picture, cast.Width) = (treat.Picture, treat.Picture.WidthIn(560));
        cast.Position = new(0.6f * lit.Place.X, 250 + 0.2f * lit.Place.Y);
    }

    /// <summary>What a noise! Light out, everybody sleeps. But who throws such a shadow?</summary>
    public async Task Startle(Character[] friends)
    {
        Play(Effects.KnockOnce);
        light.Opacity = 0.15f;
        foreach (var friend in friends) friend.Sleep();
        foreach (var sleeper in sleepers) sleeper.NodOff();
        await After(0.4f);
        Play(Effects.Snore);
        await After(0.9f);
        Play(Effects.Switch);
        (light.Opacity, shadow.IsVisible, shadow.Scale) = (1, true, new(0.4f));
        shadow.ScaleTo(1, 0.5f, ease: Ease.Back);
        Play(Effects.Shudder);
        foreach (var friend in friends)
        {
            friend.OpenMouth(1.2f);
            friend.Hop(90);
        }
        foreach (var sleeper in sleepers) sleeper.Wake();
        await After(1);
        var bear = new Image(this, small, 0, -205, 165, order: 60) { IsVisible = false };
        Play(Effects.Giggle, speed: 1.7f);
        await bear.PopUp();
        foreach (var friend in friends) friend.Cheer(3);
        Alongside(Dance(bear));
        food[0].IsVisible = false;
        var more = Lay(encore);
        foreach (var one in more) one.IsVisible = false;
        await InARow(more, 0.1f, static one => one.PopUp());
    }

    /// <summary>As he does, so does his shadow.</summary>
    async Task Dance(Image bear)
    {
        for (var side = 1; ; side = -side)
        {
            shadow.Wobble(5 * side, 1);
            shadow.Hop(30, 0.5f);
            bear.Wobble(9 * side, 1);
            await bear.Hop(25, 0.5f);
            await After(0.5f);
        }
    }
}
