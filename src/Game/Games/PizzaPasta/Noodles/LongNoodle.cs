namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Thin noodles with one end in a mouth. The others whip about until they are in it, too.</summary>
sealed class LongNoodle : Thing
{
    public const float Seconds = 1.1f;
    const int Strands = 3;
    const float Reaching = 0.25f, Small = 0.45f, Deep = 190, Apart = 70, Whip = 60;
    readonly Thing from;
    readonly Character friend;
    readonly float? rim;
    readonly Band[] strands;
    float age;

    LongNoodle(Character friend, Thing from, float? rim) : base(friend.Scene, order: Layers.Controls - 2)
    {
        (this.friend, this.from, this.rim, Scale, LetsPressesThrough) = (friend, from, rim, new(Small), true);      // their outline is as thin as they are
        strands = [.. Enumerable.Range(0, Strands).Select(_ => new Band(this, Palette.Cream, 27))];
    }

    /// <summary>They jump from there into somebody's mouth.</summary>
    /// <param name="rim">How high that of their bowl is in the scene, if they are in one: they rise over it.</param>
    public static async Task Slurp(Character friend, Thing from, float? rim = null)
    {
        var noodle = new LongNoodle(friend, from, rim);
        friend.OpenMouth(Seconds);
        friend.Play(Effects.Slurp);
        await After(Seconds);
        noodle.Remove();
    }

    protected override void Advance(float seconds)
    {
        age += seconds;
        var mouth = friend.Mouth;
        var start = from.Place with { Y = MathF.Max(from.Place.Y, rim ?? from.Place.Y) };
        var tip = Vector2.Lerp(start, mouth, MathF.Min(1, age / Reaching));
        var slurped = MathF.Max(0, (age - Reaching) / (Seconds - Reaching));
        for (var i = 0; i < Strands; i++)
        {
            var whip = new Vector2(Whip * MathF.Sin(age * (19 + 3 * i) + 2 * i), Apart * (i - 1) + (rim is null ? -Deep : Deep));
            var (end, bend, last) = (ToLocal(start), ToLocal((start + tip) / 2 + whip), ToLocal(tip));
            strands[i].Lie(end, bend, last, begin: slurped * (Vector2.Distance(end, bend) + Vector2.Distance(bend, last)));
        }
    }
}
