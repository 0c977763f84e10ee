namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Looks on from somebody's head. Nobody would think how heavy it is.</summary>
sealed class Ladybird(Thing on, float x, float y) : Image(on, Pictures.Ladybird, x, y, 84, order: 9)
{
    /// <summary>Flies to another seat.</summary>
    public async Task LandOn(Thing thing, float x, float y)
    {
        Scene.Speaker.Play(Effects.Hum, speed: 2);
        PutOn(thing);
        IsOnTop = true;
        Alongside(this.Wobble(20, 0.9f));
        await JumpTo(new(x, y), 130, 0.9f);
        IsOnTop = false;
    }
}
