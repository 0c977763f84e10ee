namespace Pipkin.Games.Snacks.HotDog;

/// <summary>Has an end of it in his mouth, and comes nearer with each bite.</summary>
sealed class Suitor(Game game, Character friend, Spot begin) : Mount(game, friend, begin.Size, Layers.Friends)
{
    Spot spot = begin;

    /// <summary>The nearer they are to each other, the larger.</summary>
    public async Task Approach(Spot spot)
    {
        this.spot = spot;
        ScaleTo(spot.Size, 0.25f);
        await After(0.25f);
    }

    protected override (Vector2, float) Go(float seconds) => (new(spot.X, Rider.HeightAt(((Game)Scene).View, spot.Size)), 0);
}
