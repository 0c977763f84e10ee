namespace Pipkin.Kit;

/// <summary>For who has had enough of a long step: once its present is open, the rest happens by itself.</summary>
public sealed class Shortcut : Image
{
    readonly Present present;
    Standing? meanwhile;
    bool isOpen;

    public Shortcut(Panel panel) : base(panel, Interface.ButtonSkip, 865, 445, 130, Layers.Controls) => present = new(this, 0, -8, 96);

    /// <summary>From now on it may be opened, whatever happens.</summary>
    public void Begin() => meanwhile = Allow(Pressed().TakesBack(), Open);

    /// <summary>What the child does next, or nothing if it has had enough.</summary>
    public async Task<Thing?> Or(Invitation<Thing> act)
    {
        if (isOpen) return null;
        meanwhile?.Dispose();
        var taken = await Any(act, Pressed().TakesBack());
        if (taken != this)
        {
            Begin();
            return taken;
        }
        await Open();
        return null;
    }

    async Task Open()
    {
        isOpen = true;
        meanwhile?.Dispose();
        await present.Open();
        Close();
    }

    public void Close() => ScaleTo(0, 0.25f, ease: Ease.In);
}
