namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Nobody bites into spaghetti. They are sucked in, and what lies on them rides along.</summary>
sealed class Slurping(Nibbling heap) : Tasting
{
    public override bool IsOver => heap.IsOver;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (heap.Take(near ?? friend.Place) is not { } mouthful) return;
        mouthful.IsVisible = mouthful is not (Morsel or Bites);
        await LongSpaghetti.Slurp(friend, mouthful);
        mouthful.Remove();
        await friend.Munch();
        friend.Thank();
    }
}
