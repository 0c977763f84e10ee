namespace Pipkin.Kit;

/// <summary>The button at the lower right that leads on. It can be pressed while it still grows.</summary>
sealed class WayOn : Image
{
    public WayOn(Thing parent, Picture picture) : base(parent, picture, 830, -420, 190, Layers.Controls)
    {
        _ = Herald.Behind(this, 1);
        Scale = Vector2.Zero;
        ScaleTo(1, 0.4f, ease: Ease.Back);
    }

    /// <summary>The child presses it, and it goes.</summary>
    /// <param name="isShownAtOnce">The hand doesn't wait with it.</param>
    public async Task Taken(bool isShownAtOnce = false)
    {
        await Pressed().Saying(Voices.LetsGoOn).ShownFirst(static () => true).ShownAtOnce(isShownAtOnce);        // whatever else may still be done
        Play(Effects.Select);
        Alongside(ScaleTo(0, 0.15f).AndGone());
    }
}
