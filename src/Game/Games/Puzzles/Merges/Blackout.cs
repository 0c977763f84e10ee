namespace Pipkin.Games.Puzzles.Merges;

/// <summary>The light goes out, and nothing is seen but who grins in the dark.</summary>
sealed class Blackout : Veil
{
    const float Grin = 0.75f, High = 0.05f;          // parts of a wrestler
    readonly (Thing Owner, Image Face)[] all;

    public Blackout(Game game, IEnumerable<Thing> owners) : base(game, new(0xFF1D1440), Layers.Controls - 1)
    {
        (LetsPressesThrough, Opacity) = (true, 0.6f);
        all = [.. owners.Select(owner => (owner, new Image(this, Pictures.Face, width: owner is Image wrestler ? Grin * wrestler.Width : 270) { LetsPressesThrough = true }))];
        Follow();
    }

    void Follow()
    {
        foreach (var (owner, face) in all)
            (face.Position, face.IsVisible) = (owner is Character friend ? friend.Mouth + new Vector2(0, 70) : owner.ToScene(0, High * ((Image)owner).Width), owner.IsShown);
    }

    protected override void Advance(float seconds) => Follow();
}
