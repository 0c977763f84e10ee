namespace Pipkin.Kit;

/// <summary>One kind of thing to choose from: it opens its tray.</summary>
public sealed class Tab : Image
{
    readonly Image tick, glow, icon;
    readonly float size;                             // of its icon
    Present? present;
    int shelf;

    internal Tab(Tabs tabs, Picture icon, IEnumerable<IReadOnlyList<Picture>> shelves, Func<TrayChoice, Task> serve, TabsLook look, TrayLook? own, Vector2 place)
        : base(tabs, look.Picture, place.X, place.Y, look.Width)
    {
        glow = new(this, Interface.GlowRing, width: 190, order: -1) { Opacity = 0, LetsPressesThrough = true };
        this.icon = new(this, icon, 0, 0, icon.WidthIn(look.Icon)) { LetsPressesThrough = true };
        tick = new(this, Interface.Tick, 36, -34, 52, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true, IsVisible = look.Ticks };
        if (look.Stand) _ = new Shadow(this, this);
        (Serve, size) = (serve, look.Icon);
        Trays = [.. shelves.Select(choices => new Tray(tabs.Parent!, choices, own ?? look.Tray(choices.Count)) { Goal = tabs.Goal })];
    }

    public override string Name => $"tab {icon.Name}";
    /// <summary>What it shows now.</summary>
    public Tray Tray => Trays[shelf];
    /// <summary>All that it has, if one shelf isn't enough.</summary>
    public IReadOnlyList<Tray> Trays { get; }
    internal Func<TrayChoice, Task> Serve { get; }
    /// <summary>What it has on it, if not what it came with: what the child has chosen there, say.</summary>
    public Picture Icon { set => (icon.Picture, icon.Width) = (value, value.WidthIn(size)); }
    /// <summary>Said when the child opens it.</summary>
    public Sound? Word { get; set; }

    /// <summary>Shows whether something of it is in use.</summary>
    public bool IsUsed
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            tick.ScaleTo(value ? 1 : 0, 0.3f, ease: Ease.Back);
            if (value) return;
            foreach (var tray in Trays) tray.Forget();
            ((Tabs)Parent!).Miss(this);
        }
    }

    /// <summary>How many shelves the child has seen, if it has opened this.</summary>
    internal int ShelvesSeen { get; private set; } = 1;

    internal void ShowNextShelf()
    {
        var last = Tray;
        shelf = (shelf + 1) % Trays.Count;
        ShelvesSeen = Math.Max(ShelvesSeen, shelf + 1);
        Tray.Open(after: last);
    }

    /// <summary>The whole shelf is a present.</summary>
    public void Lock() => present = new(this, 0, 0, 100);
    internal bool IsLocked => present is not null;

    /// <summary>Where one kind follows the other, its shelf waits for a touch on this. It opens by itself for who hesitates.</summary>
    public bool IsCalled { get; set; }

    internal void Unwrap()
    {
        if (present is not null) Alongside(present.Open());
        present = null;
    }

    /// <summary>Shows cloths as they look from above: seen from the side they are but a line.</summary>
    public void Unfold()
    {
        icon.Scale = new(1, 2.4f);
        foreach (var choice in Tray.Choices) choice.Unfold();
    }

    internal void Light(bool isOpen)
    {
        ScaleTo(isOpen ? 1.12f : 0.92f, 0.2f);
        glow.FadeTo(isOpen ? 1 : 0, 0.2f);
    }
}

/// <summary>The tabs of all kinds. One of them has its tray open, and a star shows how many kinds are still wanted.</summary>
public sealed class Tabs : Thing
{
    const float Beckoning = 5, Content = 2.5f, ComeBack = 3.3f, Hesitating = 1, Glance = 0.3f;
    readonly List<Tab> tabs = [];
    readonly List<Standing> offers = [];
    readonly WishingStar star;
    readonly Image arrow;                            // to the next shelf
    readonly TabsLook look;
    Tab? open;
    WayOn? done;                                     // the child's tick after a kind
    Vector2 finger;
    float idle;
    int serving;
    int taken;                                       // of what is open, since it was opened
    bool isInTurn, isBrowsed, isEnough;

    public Tabs(Thing panel, TabsLook look) : base(panel, look.Away.X, look.Away.Y, Layers.Controls - 1)
    {
        this.look = look;
        star = new(panel);
        arrow = new(panel, look.Arrow, width: 90, order: Layers.Controls) { Scale = Vector2.Zero };
    }

    /// <summary>Where all this is carried, if not to the dish of the game.</summary>
    public Thing? Goal { get; init; }

    /// <summary>What the child can choose from now.</summary>
    public Tab? Opened => open;

    // A child who hesitates is led to what it hasn't used yet.
    IEnumerable<Tab> Closed => tabs.Where(tab => tab != open && tab.IsVisible).OrderBy(static tab => tab.IsUsed);

    /// <param name="serve">Puts what was chosen on the dish.</param>
    /// <param name="locked">How many of the last choices wait behind a present.</param>
    /// <param name="own">On what they are laid out, if not like all others.</param>
    public Tab Add(Picture icon, IReadOnlyList<Picture> choices, Func<TrayChoice, Task> serve, int locked = 0, TrayLook? own = null)
    {
        var tab = Add(icon, [choices], serve, own);
        tab.Tray.Lock(locked);
        return tab;
    }

    /// <summary>What is chosen there lies on this layer, and replaces what was there.</summary>
    public Tab Add(Layer layer, params Picture[] choices) => Add(choices[0], choices, choice => choice.FlyTo(layer));

    /// <param name="shelves">An arrow leads from one to the next.</param>
    /// <param name="serve">Puts what was chosen on the dish.</param>
    public Tab Add(Picture icon, IEnumerable<IReadOnlyList<Picture>> shelves, Func<TrayChoice, Task> serve, TrayLook? own = null)
    {
        var tab = new Tab(this, icon, shelves, serve, look, own, look.Places[tabs.Count]);
        tabs.Add(tab);
        return tab;
    }

    /// <summary>The child opens one or the other and chooses, until so many kinds are on the dish. It may go on after that.</summary>
    public Task Decorate(int kinds = 1) => Decorate(kinds, () => tabs.Count(static tab => tab.IsUsed));

    /// <param name="enough">So many things are wanted, and not so many kinds.</param>
    /// <param name="count">How many there are.</param>
    public async Task Decorate(int enough, Func<int> count)
    {
        MoveTo(look.Place);
        Open(tabs[0]);
        // The hint hand shows the first of these: something on the open tray, and the next tab when that has been used.
        offers.Add(Allow(OneOf(Closed.Where(_ => open!.IsUsed)).Pressed().Saying(Voices.ChooseOne).ShownFirst(() => !isEnough && Unused is not null), Call));
        foreach (var tab in tabs) StayInReach(tab);
        offers.Add(Allow(OneOf(Closed.Where(_ => !open!.IsUsed)).Pressed().Saying(Voices.ChooseOne), Call));
        offers.Add(Allow(star.Pressed().TakesBack(), GoOn));
        offers.Add(Allow(arrow.Pressed().TakesBack(), ShowNextShelf));
        StayOnDish();
        await star.Fills(enough, count);
        isEnough = true;
    }

    /// <summary>
    /// The child opens one kind, and its arrow leads on until all its shelves have been open, or something of each kind is in use. It may open
    /// others, too, and go on after that.
    /// </summary>
    public async Task Browse()
    {
        isBrowsed = true;
        MoveTo(look.Place);
        Open(await OneOf(tabs, goodMove: tabs[0]).Pressed().Saying(Voices.ChooseOne));
        foreach (var tab in tabs) StayInReach(tab);
        var onward = new[] { arrow }.Where(_ => open!.IsUsed);       // the hint hand shows a thing first, and then the next shelf
        offers.Add(Allow(OneOf(onward).Pressed().Saying(Voices.TurnIt).ShownFirst(() => !isEnough), ShowNextShelf));
        offers.Add(Allow(arrow.Pressed().TakesBack(), ShowNextShelf));
        offers.Add(Allow(OneOf(Closed).Pressed().TakesBack(), Open));
        offers.Add(Allow(star.Pressed().TakesBack(), SendSpark));
        StayOnDish();
        var shelves = tabs[0].Trays.Count;
        await star.Fills(shelves, () => IsComplete ? shelves : tabs.Max(static tab => tab.ShelvesSeen));
        isEnough = true;
    }

    /// <summary>A tap on the dish brings one more of the latest, and a finger that runs along it draws with them.</summary>
    void StayOnDish()
    {
        const float apart = 110;
        var (dish, pointer) = (Goal ?? ((Game)Scene).Dish, Scene.Loop.Pointer);
        offers.Add(Allow(OneOf(new[] { dish }.Where(_ => open?.Tray.GivesMore == true)).Pressed().TakesBack(), async () =>
        {
            for (var last = pointer.Place; ; last = pointer.Place)
            {
                Alongside(Serve(open!, open!.Tray.Again(last)));
                await Until(() => !pointer.IsDown || open?.Tray.GivesMore == true && Vector2.Distance(last, pointer.Place) > apart && dish.Covers(pointer.Place));
                if (!pointer.IsDown) return;
            }
        }));
    }

    /// <summary>
    /// One kind after the other: each comes when the child has ticked off the one before, and nothing goes on without that. What is taken
    /// off is chosen anew first. Those before stay in reach.
    /// </summary>
    public async Task DecorateInTurn()
    {
        isInTurn = true;
        foreach (var tab in tabs) tab.IsVisible = false;
        MoveTo(look.Place);
        offers.Add(Allow(OneOf(Closed.Where(static tab => !tab.IsUsed)).Pressed().Saying(Voices.ChooseOne), Open));
        offers.Add(Allow(OneOf(Closed.Where(static tab => tab.IsUsed)).Pressed().TakesBack(), Open));
        offers.Add(Allow(arrow.Pressed().TakesBack(), ShowNextShelf));
        foreach (var tab in tabs)
        {
            (tab.IsVisible, tab.Scale, idle) = (true, Vector2.Zero, 0);
            tab.Light(isOpen: tab.IsCalled);         // one that waits for a touch glows for it
            StayInReach(tab);
            if (tab.IsCalled)
            {
                tab.Hop();
                await Until(() => open == tab || idle >= Hesitating);
            }
            if (open != tab) Open(tab);
            await Until(() => IsComplete);
            done = new(Parent!, Interface.ButtonYes);
            await done.Taken();
            done = null;
            Close();
        }
    }

    /// <summary>Whether something of each kind that has come is in use.</summary>
    bool IsComplete => tabs.TrueForAll(static tab => tab.IsUsed || !tab.IsVisible);

    /// <summary>Something was taken off: where one kind follows the other, it is offered again.</summary>
    internal void Miss(Tab tab)
    {
        if (isInTurn && tab.IsVisible && tab != open) Open(tab);
    }

    /// <summary>The child has chosen this in a way of the game's own.</summary>
    public void Take(TrayChoice choice) => Alongside(Serve(open!, open!.Tray.Take(choice)));

    /// <summary>The child is done with all of them.</summary>
    public Motion Hide()
    {
        foreach (var offer in offers) offer.Dispose();
        offers.Clear();
        Close();
        return MoveTo(look.Away);
    }

    void StayInReach(Tab tab) => offers.AddRange(tab.Trays.Select(tray => tray.StaysInReach(choice => Serve(tab, choice), () => !isEnough && tab == open && !tab.IsUsed)));

    async Task Serve(Tab tab, TrayChoice choice)
    {
        if (tab != open)                             // it was just about to close
        {
            Open(tab);
            taken++;
        }
        (tab.IsUsed, idle, serving, taken) = (true, 0, serving + 1, taken + 1);
        await tab.Serve(choice);
        serving--;
    }

    void Call(Tab tab)
    {
        Open(tab);
        if (tab.Word is { } word) ((Game)Scene).Say(word);
    }

    void Open(Tab opened)
    {
        opened.Tray.Open(after: open?.Tray);
        (open, idle, taken) = (opened, 0, 0);
        if (look.Noise is { } noise) Play(noise);
        open.Unwrap();
        arrow.Position = open.Tray.Corner;
        arrow.ScaleTo(open.Trays.Count > 1 ? 1 : 0, 0.3f, ease: Ease.Back);
        foreach (var tab in tabs) tab.Light(tab == opened);
    }

    void Close()
    {
        open?.Tray.Close();
        open?.Light(isOpen: false);
        open = null;
        arrow.ScaleTo(0, 0.2f);
    }

    void ShowNextShelf()
    {
        (idle, taken) = (0, 0);
        open?.ShowNextShelf();                       // it may be about to close
    }

    /// <summary>What the star still wants is over there: it turns that page itself.</summary>
    async Task SendSpark()
    {
        var spark = new Image(Parent!, Interface.StarYellow, star.Position.X, star.Position.Y, 110, Layers.Controls) { LetsPressesThrough = true };
        Play(Effects.Sparkle);
        await spark.JumpTo(arrow.Position, 160, 0.35f, turn: 360).AndGone();
        arrow.Punch(0.5f);
        ShowNextShelf();
    }

    /// <summary>
    /// Where there is room for one thing the next shelf comes as soon as that has landed. Who takes another one has time to try them all, and
    /// more time who has come back for it.
    /// </summary>
    float Patience(Tray tray) => taken switch { 0 => ComeBack, 1 when !tray.GivesMore => Glance, _ => Content };

    protected override void Advance(float seconds)
    {
        if (offers.Count == 0 || !IsShown) return;
        done?.IsVisible = IsComplete;
        var (pointer, last) = (Scene.Loop.Pointer, finger);
        finger = pointer.Place;
        var isChoosing = finger != last && open?.Tray.Covers(finger) == true;        // a mouse on its way to another one
        var isBusy = pointer.IsDown || isChoosing || serving > 0 && open?.Tray.HasLanded != true;
        idle = isBusy ? 0 : idle + seconds;
        if (open is { IsUsed: true } && idle >= Patience(open.Tray) && Unused is { } next) Open(next);
        else if (idle >= Beckoning) Beckon();
    }

    /// <summary>Whoever touches the star wants to go on.</summary>
    void GoOn()
    {
        if (Unused is { } next) Open(next);
    }

    Tab? Unused => isBrowsed ? null : Closed.FirstOrDefault(static tab => tab is { IsUsed: false, IsLocked: false });

    // What nobody has used yet hops: turning it wouldn't show, it is round.
    void Beckon()
    {
        idle = 0;
        Unused?.Hop();
    }
}
