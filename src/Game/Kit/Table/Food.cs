namespace Pipkin.Kit;

/// <summary>An item that changes while it is worked on: raw and cooked, whole and cut.</summary>
public sealed class Food(Thing parent, Picture picture, float x, float y, float width, int order = 1) : Item(parent, picture, x, y, width, order)
{
    Image? next;

    /// <summary>Cross-fades into its next look, a picture in register with this one.</summary>
    public async Task Become(Picture look, float seconds = 0.3f)
    {
        next?.Remove();
        next = new(this, look, width: Width) { Opacity = 0 };
        var fading = next;
        await fading.FadeTo(1, seconds, ease: Ease.Linear);
        Picture = look;
        fading.Remove();
    }
}
