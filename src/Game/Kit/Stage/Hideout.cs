namespace Pipkin.Kit;

/// <summary>The room behind the counter: who goes down there is gone without a trace.</summary>
public sealed class Hideout(Game game) : Crop(game, 0, (540 + Counter) / 2, 1920, 540 - Counter, Layers.Friends)
{
    const float Counter = Tabletop.Back, Deep = 520, Middle = 204;       // of a friend, above the counter
    int dives;

    /// <summary>Somebody is here.</summary>
    /// <param name="sunk">How much lower than usual.</param>
    public void Take(Character friend, float x, float sunk)
    {
        (Size, Position) = (new(1920, 540 - game.View.Back), new(0, (540 + game.View.Back) / 2));
        friend.IsVisible = true;
        friend.PutOn(this, x, Height(sunk));
    }

    /// <summary>Somebody sinks out of sight, if not slowly, then in a hurry.</summary>
    public async Task Swallow(Character friend, float seconds = 1.2f)
    {
        Take(friend, friend.Position.X, 0);
        await friend.MoveTo(friend.Position.X, Height(Deep), seconds, ease: Ease.InOut);
    }

    /// <summary>Who was gone comes up behind the counter again, at this place of the scene.</summary>
    /// <param name="size">If somebody had another one meanwhile.</param>
    public async Task GiveBack(Character friend, Vector2 place, float seconds = 0.3f, Vector2? size = null)
    {
        Take(friend, place.X, Deep);
        friend.Scale = size ?? friend.Scale;
        await friend.MoveTo(place.X, ToLocal(place).Y, seconds, ease: Ease.Back);
        friend.PutOn(Parent!, place.X, place.Y);
    }

    /// <summary>Somebody dives so deep, and is back at the counter after so many seconds, unless there was one more reason to dive.</summary>
    public async Task Hide(Character friend, float deep, float seconds)
    {
        const float rising = 0.35f;
        var (dive, x) = (++dives, friend.Position.X);
        if (friend.Parent != this) Take(friend, x, 0);
        friend.MoveTo(x, Height(deep), 0.17f);
        await After(seconds);
        if (dive != dives) return;
        friend.MoveTo(x, Height(0), rising, ease: Ease.Back);
        await After(rising);
        if (dive == dives && friend.Parent == this) friend.PutOn(Parent!, x, Above(0));
    }

    /// <summary>How high somebody stands who has sunk so far.</summary>
    public float Height(float sunk) => ToLocal(new(0, Above(sunk))).Y;

    float Above(float sunk) => game.View.Back + game.View.Friend * (Middle - sunk);
}
