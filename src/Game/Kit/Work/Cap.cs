namespace Pipkin.Kit;

/// <summary>Closes a bottle until the child presses it: the cap pops off and flies away.</summary>
public sealed class Cap(Image bottle, Picture picture) : Image(bottle, picture, 0, 0.44f * bottle.Height, 0.36f * bottle.Width, order: 2)
{
    /// <summary>Who brings the bottle to where it is needed has opened it on the way: then this is true.</summary>
    /// <param name="presses">How often the child has to press: before the last time it only swells and comes out further.</param>
    public async Task<bool> PoppedOff(Thing into, int presses)
    {
        for (var press = 1; press <= presses; press++)
        {
            var touched = await Any(bottle.Pressed(), bottle.DroppedOn(OneOf([into])).TakesBack()).Saying(Voices.OpenIt).Quietly(press > 1);
            if (touched == into)
            {
                Alongside(Pop());
                return true;
            }
            if (press == presses) break;
            Play(Effects.Squeak, speed: 0.8f + 0.2f * press);
            bottle.Squash(0.12f);
            TurnTo(-14 * press, 0.3f, ease: Ease.Back);
            ScaleTo(1 + 0.4f * press, 0.3f, ease: Ease.Back);
            await MoveTo(Position + new Vector2(4, 0.3f * Width), 0.3f, ease: Ease.Back);
        }
        await Pop();
        return false;
    }

    /// <summary>Off it flies, by itself.</summary>
    public async Task Pop()
    {
        Play(Effects.ToasterPop);
        bottle.Squash(0.1f);
        PutOn(bottle.Parent!);
        IsOnTop = true;
        TurnTo(500, 0.8f, ease: Ease.Linear);
        await JumpTo(Position + new Vector2(bottle.Place.X < 0 ? -160 : 160, -60), 330, 0.7f);
        Play(Effects.Boing);
        await ScaleTo(0, 0.2f).AndGone();
    }
}
