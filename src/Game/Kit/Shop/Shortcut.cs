namespace Pipkin.Kit;

/// <summary>For who has had enough of a long step: after half of it this button comes, and the rest happens by itself.</summary>
public sealed class Shortcut : Image
{
    const int Late = 6;                              // touches
    Standing? meanwhile;
    int touches;
    bool isOpen;

    public Shortcut(Panel panel) : base(panel, Interface.ButtonSkip, 865, 445, 130, Layers.Controls) => IsVisible = false;

    /// <summary>What the child does next, or nothing if it has had enough.</summary>
    public async Task<Thing?> Or(Invitation<Thing> act)
    {
        if (isOpen) return null;
        meanwhile?.Dispose();
        var taken = await act.OrPressed(this);
        if (taken == this)
        {
            Open();
            return null;
        }
        if (++touches == Late) Appear();
        if (IsVisible) meanwhile = Allow(Pressed().TakesBack(), Open);
        return taken;
    }

    void Appear()
    {
        (IsVisible, Scale) = (true, Vector2.Zero);
        ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    void Open()
    {
        isOpen = true;
        Close();
    }

    public void Close()
    {
        meanwhile?.Dispose();
        ScaleTo(0, 0.25f, ease: Ease.In);
    }
}
