namespace Pipkin.Games.PizzaPasta;

/// <summary>Noodles with one end in a mouth. The others whip about until they are in it, too, and what lay on them rides along.</summary>
sealed class LongNoodle : Thing
{
    public const float Seconds = 1.1f;
    const int Strands = 3;
    const float Reaching = 0.25f, High = 190, Apart = 70, Whip = 50;
    readonly Thing from;
    readonly Character friend;
    readonly float? rim;
    readonly Thing? rider;
    readonly Vector2 begin;
    readonly Band[] strands;
    float age;

    LongNoodle(Character friend, Thing from, Palette colour, float thick, float? rim, Thing? rider) : base(friend.Scene, order: Layers.Controls - 2)
    {
        (this.friend, this.from, this.rim, this.rider, begin) = (friend, from, rim, rider, from.Place);
        (Scale, LetsPressesThrough) = (new(thick), true);        // their outline is as thin as they are
        strands = [.. Enumerable.Range(0, Strands).Select(_ => new Band(this, colour, 28))];
        if (rider is null) return;
        rider.PutOn(this);
        rider.Order = 1;
        rider.ScaleTo(0.5f * rider.Scale, Seconds, ease: Ease.In);       // it must fit in
    }

    /// <summary>They jump from there into somebody's mouth.</summary>
    /// <param name="colour">Cream, if no other.</param>
    /// <param name="thick">1 is that of spaghetti.</param>
    /// <param name="rim">How high that of their dish is in the scene, if they are on one: they rise over it.</param>
    public static async Task Slurp(Character friend, Thing from, Palette? colour = null, float thick = 0.45f, float? rim = null, Thing? rider = null)
    {
        var noodle = new LongNoodle(friend, from, colour ?? Palette.Cream, thick, rim, rider);
        friend.OpenMouth(Seconds);
        friend.Play(Effects.Slurp);
        await After(Seconds);
        noodle.Remove();
    }

    protected override void Advance(float seconds)
    {
        age += seconds;
        var place = rider is null ? from.Place : begin;
        var (start, mouth) = (place with { Y = MathF.Max(place.Y, rim ?? place.Y) }, friend.Mouth);
        var tip = Vector2.Lerp(start, mouth, MathF.Min(1, age / Reaching));
        var slurped = MathF.Max(0, (age - Reaching) / (Seconds - Reaching));
        for (var i = 0; i < Strands; i++)
        {
            var whip = new Vector2(Whip * MathF.Sin(age * (19 + 3 * i) + 2 * i), Apart * (i - 1) + (rim is null ? -High : High));
            var (end, bend, last) = (ToLocal(start), ToLocal((start + tip) / 2 + whip), ToLocal(tip));
            strands[i].Lie(end, bend, last, begin: slurped * (Vector2.Distance(end, bend) + Vector2.Distance(bend, last)));
            rider?.Position = Vector2.Lerp(Vector2.Lerp(end, bend, slurped), Vector2.Lerp(bend, last, slurped), slurped);
        }
    }
}
