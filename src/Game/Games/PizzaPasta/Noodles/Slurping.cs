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

/// <summary>One end is in the mouth, the other whips about.</summary>
sealed class LongNoodle : Thing
{
    public const float Seconds = 1.1f;
    const float Reaching = 0.25f;
    readonly Thing from;
    readonly Character friend;
    readonly Band band;
    float age;

    LongNoodle(Character friend, Thing from) : base(friend.Scene, order: Layers.Controls - 2) =>
        (this.friend, this.from, LetsPressesThrough, band) = (friend, from, true, new(this, Palette.Cream, 34) { IsRibbon = true });

    /// <summary>It jumps from there into somebody's mouth.</summary>
    public static async Task Slurp(Character friend, Thing from)
    {
        var noodle = new LongNoodle(friend, from);
        friend.OpenMouth(Seconds);
        friend.Scene.Speaker.Play(Effects.Slurp);
        await After(Seconds);
        noodle.Remove();
    }

    protected override void Advance(float seconds)
    {
        age += seconds;
        var (end, mouth) = (ToLocal(from.Place), ToLocal(friend.Mouth));
        var tip = Vector2.Lerp(end, mouth, MathF.Min(1, age / Reaching));
        var bend = (end + tip) / 2 + new Vector2(70 * MathF.Sin(age * 22), 120);
        var slurped = MathF.Max(0, (age - Reaching) / (Seconds - Reaching));
        band.Lie(end, bend, tip, begin: slurped * (Vector2.Distance(end, bend) + Vector2.Distance(bend, tip)));
    }
}
