namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>What comes off the heap goes into a mouth as long noodles.</summary>
sealed class Slurping(Nibbling heap, Item bowl) : Tasting
{
    public override bool IsOver => heap.IsOver;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (heap.Take(near ?? friend.Place) is not { } mouthful) return;
        mouthful.IsVisible = false;
        await LongNoodle.Slurp(friend, mouthful, rim: bowl.ToScene(0, Ware.BowlRed.Surface.Y * bowl.Width).Y);
        mouthful.Remove();
        await friend.Munch();
        friend.Thank();
    }
}
