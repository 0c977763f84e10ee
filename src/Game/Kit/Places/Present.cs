namespace Pipkin.Kit;

/// <summary>Stands before something that can be used once it is open.</summary>
public sealed class Present : Image
{
    public Present(Thing parent, float x, float y, float width) : base(parent, Interface.PresentClosed, x, y, width, order: 2) => LetsPressesThrough = true;

    /// <summary>The child may open it, and then it is gone for this visit.</summary>
    public async Task<bool> Opens(App app, Picture promised)
    {
        if (!await app.Backstage.Ads.OpenPresent(promised)) return false;
        Scene.Speaker.Play(Effects.Unlock);
        await ScaleTo(0, 0.3f, ease: Ease.In);
        Remove();
        return true;
    }
}
