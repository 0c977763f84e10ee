namespace Pipkin.Kit;

/// <summary>For who has had enough of a long step: once its present is open, the rest happens by itself.</summary>
public sealed class Shortcut : Image
{
    readonly Present present;

    public Shortcut(Panel panel) : base(panel, Interface.ButtonSkip, 865, 445, 130, Layers.Controls) => present = new(this, 0, -8, 96);

    public async Task Open()
    {
        await present.Open();
        Close();
    }

    public void Close() => Alongside(ScaleTo(0, 0.25f, ease: Ease.In));
}
