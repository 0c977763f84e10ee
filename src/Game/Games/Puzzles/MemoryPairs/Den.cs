namespace Pipkin.Games.Puzzles.MemoryPairs;

/// <summary>Midnight, under the blanket: whoever was found is wide awake, a torch shines, and there is something to eat.</summary>
sealed class Den : Thing
{
    const float Wide = 820, Middle = -20, Room = 300;         // between two friends, and one has much wool
    const float Hem = -95, Low = -330, High = 290, Half = 540;         // where the blanket ends, at last, and when only hats look out; and how far below that its middle is
    static readonly (Picture Food, float X)[] snacks = [(Sweets.WatermelonSlice, -640), (Sweets.GrapesPurple, -310), (Mains.PizzaSlice, 290), (Sweets.JellyDomeRed, 600)];
    const float Little = 190;                        // a bear
    static readonly Picture small = new Collage("little-bear", Sweets.CandyBearRed);       // nobody eats him
    readonly Image light, shadow;
    readonly Image cast;                             // by what passes before the torch
    Thing? lit;
    readonly Image blanket, bear;
    readonly List<Sleeper> sleepers = [];
    float hem = Hem;

    public Den(Game game) : base(game, order: 3)
    {
        (IsFixed, IsVisible) = (true, false);
        light = new(game, Pictures.Torchlight, width: 1920, order: Layers.Backdrop + 2) { IsVisible = false, LetsPressesThrough = true };
        shadow = new(game, Pictures.GreatShadow, 0, 235, 800, Layers.Backdrop + 3) { IsVisible = false, LetsPressesThrough = true };
        cast = new(game, Sweets.Waffle, order: Layers.Backdrop + 3) { IsVisible = false, LetsPressesThrough = true, Opacity = 0.75f, Tint = new(0x5A, 0x42, 0xA0) };
        blanket = new(this, Pictures.Bedsheet, 0, Hem - Half, 1920, order: 1) { IsFixed = true };
        foreach (var x in (float[])[-450, 445]) _ = new Image(blanket, Vessels.PlateLongTeal, x, Half - 335, 720, order: 1) { IsFixed = true };
        _ = new Image(blanket, Pictures.Torch, 0, Half - 195, 500, order: 1) { IsFixed = true };
        bear = new(this, small, 0, -385, Little, order: 60) { IsVisible = false };
    }

    /// <summary>Whatever the child touches there, it means the snack.</summary>
    public override Vector2 Extent => new(960, 540);
    protected override bool Shows(Vector2 local, float margin) => true;
    /// <summary>A great crowd lies in two rows.</summary>
    int InFront => sleepers.Count > 6 ? (sleepers.Count + 1) / 2 : sleepers.Count;
    public Item[] Food { get; private set; } = [];

    public void Add(Picture food, Palette cap) => sleepers.Add(new(this, food, cap));

    public void Open()
    {
        Seat();
        Food = Array.ConvertAll(snacks, one =>
        {
            var item = new Item(this, one.Food, one.X, 0, one.Food.WidthIn(Room), order: 230);
            item.StandOn(-450);
            return item;
        });
        IsVisible = light.IsVisible = true;
        Play(Effects.Switch);
    }

    void Seat()
    {
        var room = MathF.Min(300, Wide / InFront);
        foreach (var (i, sleeper) in sleepers.Index())
        {
            var (row, column) = Math.DivRem(i, InFront);
            sleeper.Lie(Middle + (column - (InFront - 1 - 0.5f * row) / 2f) * room, row, room);
        }
    }

    protected override void Advance(float seconds)
    {
        foreach (var sleeper in sleepers) sleeper.Rise(hem + 6 * MathF.Sin(2 * Scene.Clock.Now));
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
        var treat = lit is { IsShown: true } && !shadow.IsVisible ? lit.AllVisible().OfType<Image>().FirstOrDefault(static part => part is not Shadow) : null;
        cast.IsVisible = treat is not null;
        if (treat is null) return;
        (cast.Picture, cast.Width) = (treat.Picture, treat.Picture.WidthIn(560));
        cast.Position = new(0.6f * lit!.Place.X, 250 + 0.2f * lit.Place.Y);
    }

    /// <summary>Who knocks there? Quick, under the blanket! But who throws such a shadow?</summary>
    public async Task Startle(Character[] friends)
    {
        Play(Effects.KnockOnce);
        foreach (var thing in blanket.Children.ToArray()) Alongside(thing.HopOff());
        foreach (var friend in friends) friend.OpenMouth(1.2f);
        await PullUp();
        (shadow.IsVisible, shadow.Scale) = (true, new(0.4f));
        shadow.ScaleTo(1.25f, 0.4f, ease: Ease.Back);
        Play(Effects.Shudder);
        await After(0.7f);
        const float nearer = 1.28f;
        foreach (var friend in friends)
        {
            friend.Resize(nearer * friend.Scale);
            friend.Position += new Vector2(0, Low - Hem);
        }
        (hem, light.Scale, light.Position, shadow.Position) = (Low, new(1.45f), new(0, Low - Hem), new(0, 70));
        bear.IsVisible = true;
        await LetGo(friends);
        Alongside(Dance());
    }

    async Task PullUp()
    {
        Play(Effects.WhooshIn);
        blanket.MoveTo(0, High - Half, 0.25f);
        await After(0.25f);
    }

    async Task LetGo(Character[] friends)
    {
        Play(Effects.WhooshOut);
        blanket.MoveTo(0, hem - Half, 0.25f, ease: Ease.In);
        await After(0.2f);
        Play(Effects.Giggle, speed: 1.3f);
        foreach (var friend in friends) friend.Cheer(2);
    }

    /// <summary>They hide once more, and whose shadow was that? Each time after that all have changed places.</summary>
    public async Task Reveal(Character[] friends, Thing great)
    {
        great.IsVisible = false;
        await PullUp();
        if (!shadow.IsVisible) (friends[0].Position, friends[^1].Position) = (friends[^1].Position, friends[0].Position);
        (shadow.IsVisible, great.IsVisible) = (false, true);
        await After(0.25f);
        Play(Effects.Boing, speed: 0.6f);
        Alongside(LetGo(friends));
    }

    /// <summary>As he does, so does his shadow.</summary>
    async Task Dance()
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
