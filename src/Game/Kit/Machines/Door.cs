namespace Pipkin.Kit;

/// <summary>Opens and closes a machine, a till or a bin. The whole of it can be pressed for that.</summary>
public sealed class Door
{
    readonly Thing whole;
    readonly Image closed, open;

    /// <param name="order">Of the closed door: before what is inside.</param>
    public Door(Thing whole, Picture closed, Picture open, float width, int order, int orderOpen)
    {
        this.whole = whole;
        this.closed = new(whole, closed, width: width, order: order);
        this.open = new(whole, open, width: width, order: orderOpen) { IsVisible = false };
    }

    public Sound Sound { get; init; } = Effects.OvenDoor;
    public bool IsOpen { get; private set; }

    /// <summary>The child opens it.</summary>
    public async Task Opened()
    {
        await whole.Pressed().Saying(Voices.OpenIt);
        await Move(isOpen: true);
    }

    /// <summary>The child closes it.</summary>
    public async Task Closed()
    {
        await whole.Pressed().Saying(Voices.CloseTheDoor);
        await Move(isOpen: false);
    }

    public async Task Move(bool isOpen)
    {
        IsOpen = isOpen;
        whole.Scene.Speaker.Play(Sound);
        (closed.IsVisible, open.IsVisible) = (!isOpen, isOpen);
        await whole.Squash(0.04f);
    }
}
