namespace Pipkin.Kit;

/// <summary>One kind of thing to choose from: it opens its tray.</summary>
public sealed class Tab : Image
{
    readonly Image tick, glow;

    internal Tab(Tabs tabs, Picture icon, IReadOnlyList<Picture> choices, float y) : base(tabs, Interface.SlotRound, 0, y, 118)
    {
        glow = new(this, Interface.GlowRing, width: 190, order: -1) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(this, icon, 0, 0, 74 * MathF.Min(1, icon.Size.X / icon.Size.Y)) { LetsPressesThrough = true };
        tick = new(this, Interface.Tick, 36, -34, 52, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        Tray = new(tabs.Parent!, choices);
    }

    public Tray Tray { get; }

    /// <summary>Shows whether something of it is in use.</summary>
    public bool IsUsed
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            tick.ScaleTo(value ? 1 : 0, 0.3f, ease: Ease.Back);
        }
    }

    internal void Light(bool isOpen)
    {
        ScaleTo(isOpen ? 1.12f : 0.92f, 0.2f);
        glow.FadeTo(isOpen ? 1 : 0, 0.2f);
    }
}

/// <summary>A column of tabs. One of them has its tray open.</summary>
public sealed class Tabs(Thing panel) : Thing(panel, x: Away, order: Layers.Controls - 1)
{
    const float Away = 1100, Top = 390, Step = 128;
    readonly List<Tab> tabs = [];
    Tab? open;

    // A child who hesitates is led to what it hasn't used yet.
    IEnumerable<Tab> Closed => tabs.Where(tab => tab != open).OrderBy(static tab => tab.IsUsed);

    /// <param name="locked">How many of the last choices wait behind a present.</param>
    public Tab Add(Picture icon, IReadOnlyList<Picture> choices, int locked = 0)
    {
        var tab = new Tab(this, icon, choices, Top - tabs.Count * Step);
        foreach (var choice in tab.Tray.Choices.TakeLast(locked)) choice.Lock();
        tabs.Add(tab);
        return tab;
    }

    /// <summary>From now on the child opens one or the other.</summary>
    public async Task Show()
    {
        await SlideTo(x: 870);
        Open(tabs[0]);
        Allow(OneOf(Closed).Pressed().Saying(Voices.ChooseOne), Open);
    }

    public Motion Hide()
    {
        open?.Tray.Close();
        return SlideTo(x: Away);
    }

    void Open(Tab opened)
    {
        open?.Tray.Close();
        open = opened;
        open.Tray.Open();
        foreach (var tab in tabs) tab.Light(tab == opened);
    }
}
