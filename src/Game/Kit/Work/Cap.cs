namespace Pipkin.Kit;

/// <summary>Closes a bottle until the child presses it: the cap pops off and flies away.</summary>
public sealed class Cap(Image bottle, Picture picture) : Image(bottle, picture, 0, 0.44f * bottle.Height, 0.36f * bottle.Width, order: 2)
{
    public async Task PoppedOff()
    {
        await bottle.Pressed().Saying(Voices.OpenIt);
        Scene.Speaker.Play(Effects.ToasterPop);
        Alongside(bottle.Squash(0.1f));
        PutOn(bottle.Parent!);
        IsOnTop = true;
        Alongside(TurnTo(500, 0.8f, ease: Ease.Linear));
        await JumpTo(Position + new Vector2(bottle.Place.X < 0 ? -160 : 160, -60), 330, 0.7f);
        Scene.Speaker.Play(Effects.Boing);
        await ScaleTo(0, 0.2f);
        Remove();
    }
}
