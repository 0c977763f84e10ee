namespace Pipkin.Kit;

/// <summary>Somebody small who lives in this game and looks out from behind the button that leads on: in every game it is somebody else.</summary>
sealed class Herald : Image
{
    const float Tall = 170, Hidden = 0, Out = 118;

    Herald(Thing button, Picture picture, float peeps) : base(button, picture, 0, HeightAt(peeps), picture.WidthIn(Tall), -1) => (Scale, LetsPressesThrough) = (new(peeps), true);

    /// <param name="peeps">How much of it is seen, from 0 to 1.</param>
    public static Herald? Behind(Thing button, float peeps = 0) => ((Game)button.Scene).Herald is { } picture ? new(button, picture, peeps) : null;

    /// <summary>It is curious, and comes out so far.</summary>
    public void Peep(float part)
    {
        ScaleTo(part, 0.4f, ease: Ease.Back);
        MoveTo(0, HeightAt(part), 0.4f, ease: Ease.Back);
    }

    static float HeightAt(float part) => float.Lerp(Hidden, Out, part);
}
