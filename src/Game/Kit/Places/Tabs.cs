namespace Pipkin.Kit;

/// <summary>One kind of thing to choose from: it opens its tray.</summary>
public sealed class Tab : Image
{
    readonly Image tick, glow;
    readonly Picture icon;
    Present? present;
    int shelf;

    internal Tab(Tabs tabs, Picture icon, IEnumerable<IReadOnlyList<Picture>> shelves, Func<TrayChoice, Task> serve, TabsLook look, TrayLook? own, Vector2 place) : base(tabs, look.Picture, place.X, place.Y, look.Width)
    {
        glow = new(this, Interface.GlowRing, width: 190, order: -1) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(this, icon, 0, 0, icon.WidthIn(look.Icon)) { LetsPressesThrough = true };
        tick = new(this, Interface.Tick, 36, -34, 52, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true, IsVisible = look.Ticks };
        if (look.Stand) _ = new Shadow(this, this);
        (this.icon, Serve) = (icon, serve);
        Trays = [.. shelves.Select(choices => new Tray(tabs.Parent!, choices, own ?? look.Tray(choices.Count)) { Goal = tabs.Goal, Holder = tabs.Holder })];
    }

    public override string Name => $"tab {icon.Name}";
    /// <summary>What it shows now.</summary>
    public Tray Tray => Trays[shelf];
    /// <summary>All that it has, if one shelf isn't enough.</summary>
    public IReadOnlyList<Tray> Trays { get; }
    internal Func<TrayChoice, Task> Serve { get; }

    /// <summary>Shows whether something of it is in use.</summary>
    public bool IsUsed
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            if (!value) foreach (var tray in Trays) tray.Forget();
            tick.ScaleTo(value ? 1 : 0, 0.3f, ease: Ease.Back);
        }
    }

    internal void ShowNextShelf()
    {
        Tray.Close();
        shelf = (shelf + 1) % Trays.Count;
        Tray.Open();
    }

    /// <summary>The whole shelf is a present.</summary>
    public void Lock() => present = new(this, 0, 0, 100);
    internal bool IsLocked => present is not null;

    internal void Unwrap()
    {
        if (present is not null) Alongside(present.Open());
        present = null;
    }

    /// <summary>Shows cloths as they look from above: seen from the side they are but a line.</summary>
    public void Unfold()
    {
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
    const float Beckoning = 5, Content = 2.5f, Glance = 1;
    readonly List<Tab> tabs = [];
    readonly List<Standing> offers = [], shelves = [];       // to open one, and to choose from it
    readonly WishingStar star;
    readonly Image arrow;                            // to the next shelf
    readonly TabsLook look;
    Tab? open;
    float idle, served;                              // served: when that was, the last time
    int serving;
    bool leadsOn;

    /// <param name="size">Units that each choice may fill: small ones leave more to be seen beneath their tray.</param>
    public Tabs(Thing panel, float size = 150) : this(panel, TabsLook.Column(panel, size)) { }

    public Tabs(Thing panel, TabsLook look) : base(panel, look.Away.X, look.Away.Y, Layers.Controls - 1)
    {
        this.look = look;
        star = new(panel);
        arrow = new(panel, look.Arrow, width: 90, order: Layers.Controls) { Scale = Vector2.Zero };
    }

    /// <summary>Where all this is carried, if not to the dish of the game.</summary>
    public Thing? Goal { get; init; }
    /// <summary>Who holds that: what is let go there is meant for it, too.</summary>
    public Thing? Holder { get; init; }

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
        Alongside(MoveTo(look.Place));
        Open(tabs[0]);
        leadsOn = true;
        // The hint hand shows the first of these: something on the open tray, and the next tab when that has been used.
        offers.Add(Allow(OneOf(Closed.Where(_ => open!.IsUsed)).Pressed().Saying(Voices.ChooseOne).ShownFirst(() => Unused is not null), Open));
        foreach (var tab in tabs) StayInReach(tab);
        offers.Add(Allow(OneOf(Closed.Where(_ => !open!.IsUsed)).Pressed().Saying(Voices.ChooseOne), Open));
        offers.Add(Allow(star.Pressed().TakesBack(), GoOn));
        offers.Add(Allow(arrow.Pressed().TakesBack(), ShowNextShelf));
        await star.Fills(enough, count);
    }

    /// <summary>One kind after the other: each comes when the one before is used, and opens at a touch, or when the child has had enough of that.</summary>
    public async Task DecorateInTurn()
    {
        foreach (var tab in tabs) tab.IsVisible = false;
        Alongside(MoveTo(look.Place));
        offers.Add(Allow(OneOf(Closed.Where(static tab => !tab.IsUsed)).Pressed().Saying(Voices.ChooseOne), Open));
        offers.Add(Allow(OneOf(Closed.Where(static tab => tab.IsUsed)).Pressed().TakesBack(), Open));
        foreach (var tab in tabs)
        {
            (tab.IsVisible, tab.Scale, idle) = (true, Vector2.Zero, 0);
            tab.Light(isOpen: false);
            StayInReach(tab);
            await Until(() => open is null || open == tab || tab.IsUsed || idle >= Content);
            if (open != tab && !tab.IsUsed) Open(tab);
            await Until(() => tab.IsUsed);
        }
    }

    /// <summary>The child has seen what it chose last, and wants nothing else.</summary>
    public async Task Settled()
    {
        await Until(() => serving == 0);
        foreach (var shelf in shelves) shelf.Dispose();
        shelves.AddRange([.. from tab in tabs from tray in tab.Trays select tray.StaysOpenToChange(choice => Serve(tab, choice))]);
        await Until(() => serving == 0 && !Scene.Loop.Pointer.IsDown && Scene.Clock.Now >= served + Glance);
    }

    /// <summary>The child is done with all of them.</summary>
    public Motion Hide()
    {
        leadsOn = false;
        foreach (var offer in offers.Concat(shelves)) offer.Dispose();
        open?.Tray.Close();
        arrow.ScaleTo(0, 0.2f);
        return MoveTo(look.Away);
    }

    /// <summary>The child has its own way to get this from what is open: the latest once more if it doesn't say which, or else the first.</summary>
    public Task Serve(TrayChoice? choice = null) => Serve(open!, open!.Tray.Take(choice));

    void StayInReach(Tab tab) => shelves.AddRange(tab.Trays.Select(tray => tray.StaysInReach(choice => Serve(tab, choice), () => tab == open && !tab.IsUsed)));

    async Task Serve(Tab tab, TrayChoice choice)
    {
        (tab.IsUsed, serving) = (true, serving + 1);
        await tab.Serve(choice);
        (idle, serving, served) = (0, serving - 1, Scene.Clock.Now);
    }

    void Open(Tab opened)
    {
        open?.Tray.Close();
        (open, idle) = (opened, 0);
        if (look.Noise is { } noise) Scene.Speaker.Play(noise);
        open.Unwrap();
        open.Tray.Open();
        arrow.Position = open.Tray.Corner;
        arrow.ScaleTo(open.Trays.Count > 1 ? 1 : 0, 0.3f, ease: Ease.Back);
        foreach (var tab in tabs) tab.Light(tab == opened);
    }

    void ShowNextShelf()
    {
        idle = 0;
        open!.ShowNextShelf();
    }

    /// <summary>Who has had enough of a shelf finds the next one open.</summary>
    protected override void Advance(float seconds)
    {
        if (open is null || !IsShown) return;
        idle = Scene.Loop.Pointer.IsDown || serving > 0 ? 0 : idle + seconds;
        if (leadsOn && idle >= Content && open.IsUsed && Unused is { } next) Open(next);
        else if (idle >= Beckoning) Beckon();
    }

    /// <summary>Whoever touches the star wants to go on.</summary>
    void GoOn()
    {
        if (Unused is { } next) Open(next);
    }

    Tab? Unused => Closed.FirstOrDefault(static tab => tab is { IsUsed: false, IsLocked: false });

    // What nobody has used yet hops: turning it wouldn't show, it is round.
    void Beckon()
    {
        idle = 0;
        Unused?.Hop();
    }
}
