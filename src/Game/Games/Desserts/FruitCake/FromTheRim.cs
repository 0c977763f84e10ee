namespace Pipkin.Games.Desserts.FruitCake;

/// <summary>Each friend eats from its own side inwards: the small top stays whole for long, and no thin tower is left.</summary>
sealed class FromTheRim(Thing cake, Tasting tasting) : Tasting
{
    const float LowerLayer = 300;

    public override Task Give(Character friend, Vector2? near) =>
        tasting.Give(friend, new(friend.Place.X, cake.ToScene(0, LowerLayer).Y));
}
