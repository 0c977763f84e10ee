namespace Pipkin.Kit;

/// <summary>The room behind the counter: who goes down there is gone without a trace.</summary>
public sealed class Hideout(Game game) : Crop(game, 0, (540 + Counter) / 2, 1920, 540 - Counter, Layers.Friends)
{
    const float Counter = Tabletop.Back, Deep = 520;

    /// <summary>Somebody is here.</summary>
    /// <param name="sunk">How much lower than usual.</param>
    public void Take(Character friend, float x, float sunk)
    {
        friend.IsVisible = true;
        friend.PutOn(this, x, Height(sunk));
    }

    /// <summary>Somebody sinks out of sight, if not slowly, then in a hurry.</summary>
    public async Task Swallow(Character friend, float seconds = 1.2f)
    {
        Take(friend, friend.Position.X, 0);
        await friend.MoveTo(friend.Position.X, Height(Deep), seconds, ease: Ease.InOut);
    }

    /// <summary>How high somebody stands who has sunk so far.</summary>
    public float Height(float sunk) => ToLocal(new(0, 150 - sunk)).Y;
}
