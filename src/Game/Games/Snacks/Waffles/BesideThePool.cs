namespace Pipkin.Games.Snacks.Waffles;

/// <summary>The frog sits on the right of the waffle: who may choose bites on the left, where it is seen.</summary>
sealed class BesideThePool(Tasting tasting, Food waffle) : Tasting
{
    public override Task Give(Character friend, Vector2? near) => tasting.Give(friend, near ?? waffle.ToScene(-400, 0));
}
