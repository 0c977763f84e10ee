namespace Pipkin.Kit;

/// <summary>The room behind the counter: who stands there can bend its knees, lean, or be gone without a trace.</summary>
public sealed class Hideout(Game game) : Crop(game, 0, (540 + Counter) / 2, 1920, 540 - Counter, Layers.Friends)
{
    const float Counter = Tabletop.Back, Knees = 22;

    /// <summary>Somebody stands here.</summary>
    /// <param name="sunk">How much lower than usual.</param>
    public void Take(Character friend, float x, float sunk = Knees)
    {
        friend.IsVisible = true;
        friend.PutOn(this, x, Height(sunk));
    }

    /// <summary>How high somebody stands who has sunk so far.</summary>
    public float Height(float sunk) => ToLocal(new(0, 150 - sunk)).Y;
}
