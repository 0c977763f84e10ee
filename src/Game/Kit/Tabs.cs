namespace Pipkin.Kit;

/// <summary>One kind of thing to choose from: the tab that opens it, and its tray.</summary>
public sealed class Shelf
{
    readonly Image tick, glow;

    internal Shelf(Shelves shelves, Picture icon, IReadOnlyList<Picture> choices, int locked, float y)
    {
        Tab = new Image(shelves, Interface.SlotRound, 0, y, 118);
        glow = new(Tab, Interface.GlowRing, width: 190, order: -1) { Opacity = 0, LetsPressesThrough = true };
        _ = new Image(Tab, icon, 0, 0, 74 * MathF.Min(1, icon.Size.X / icon.Size.Y)) { LetsPressesThrough = true };
        tick = new(Tab, Interface.Tick, 36, -34, 52, order: 1) { Scale = Vector2.Zero, LetsPressesThrough = true };
        Tray = new(shelves.Parent!, choices);
        foreach (var choice in Tray.Choices.Skip(choices.Count - locked)) choice.Lock();
    }

    public Thing Tab { get; }
    public Tray Tray { get; }

    internal void Light(bool isOpen)
    {
        Tab.ScaleTo(isOpen ? 1.12f : 0.92f, 0.2f);
        glow.FadeTo(isOpen ? 1 : 0, 0.2f);
    }

    /// <summary>Shows at its tab whether something of it is in use.</summary>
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
}

/// <summary>A column of tabs, each with a tray of things; one tray is open at a time.</summary>
public sealed class Shelves(Thing panel) : Thing(panel, x: 1100, order: Layers.Controls - 1)
{
    const float Top = 390, Step = 128;
    readonly List<Shelf> shelves = [];

    /// <param name="locked">How many of the last choices wait behind a present.</param>
    public Shelf Add(Picture icon, IReadOnlyList<Picture> choices, int locked = 0)
    {
        shelves.Add(new(this, icon, choices, locked, Top - shelves.Count * Step));
        return shelves[^1];
    }

    public async Task Show()
    {
        await SlideTo(x: 870);
        await Open(shelves[0]);
    }

    public async Task Open(Shelf opened)
    {
        foreach (var shelf in shelves)
        {
            shelf.Light(shelf == opened);
            if (shelf != opened) Alongside(shelf.Tray.Close());
        }
        await opened.Tray.Open();
    }

    public Task Hide()
    {
        foreach (var shelf in shelves) shelf.Tray.Close();
        return SlideTo(x: 1100);
    }
}
