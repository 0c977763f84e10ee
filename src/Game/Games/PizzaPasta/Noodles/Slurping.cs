namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Noodles go into a mouth one by one, however long they are, and the heap sinks while they do, until the plate is empty.</summary>
sealed class Slurping(Thing heap) : Tasting
{
    const int Noodles = 7;
    readonly Vector2 size = heap.Scale, place = heap.Position;
    int left = Noodles;

    public override async Task Give(Character friend, Vector2? near)
    {
        if (left == 0) return;
        var less = MathF.Sqrt(--left / (float)Noodles);
        var isLast = left == 0;
        Alongside(heap.ScaleTo(less * size, LongNoodle.Seconds));
        Alongside(heap.MoveTo(place - new Vector2(0, 0.6f * (1 - less) * size.Y * heap.Extent.Y), LongNoodle.Seconds));
        await LongNoodle.Slurp(friend, heap);
        if (isLast) heap.IsVisible = false;
        await friend.Munch();
        friend.Thank();
    }
}
