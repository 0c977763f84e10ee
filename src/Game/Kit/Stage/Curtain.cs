namespace Pipkin.Kit;

/// <summary>Falls together between two panels of a game.</summary>
public sealed class Curtain : Thing
{
    const float Half = 500, Away = 1500, Seconds = 0.5f;
    readonly Image left, right, top;

    public Curtain(Thing screen, Palette colour) : base(screen, order: Layers.Curtain)
    {
        left = new(this, Dyed(Interface.CurtainLeft), -Half + 20, width: 1000);
        right = new(this, Dyed(Interface.CurtainRight), Half - 20, width: 1000);
        top = new(this, Dyed(Interface.CurtainTop), 0, 420, 1920);
        IsOnTop = true;                              // also of what still pours

        Picture Dyed(Drawing cloth) => cloth.Recoloured(Palette.Red, colour);
    }

    public async Task Close()
    {
        await Until(() => !IsVisible || !LetsPressesThrough);      // who is quick may be done before it is up
        (IsVisible, LetsPressesThrough) = (true, false);
        left.SlideTo(-Half + 20, Seconds);
        top.MoveTo(0, 420, Seconds);
        await right.SlideTo(Half - 20, Seconds);
    }

    public async Task Open()
    {
        if (!IsVisible) return;
        LetsPressesThrough = true;                   // who is quick begins while it still opens
        left.SlideTo(-Away, Seconds);
        top.MoveTo(0, 700, Seconds);
        right.SlideTo(Away, Seconds);
        await After(Seconds);
        IsVisible = !LetsPressesThrough;             // who is very quick has closed it again
    }
}
