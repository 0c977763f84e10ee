namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>Thin noodles with one end in a mouth. The others whip about until they are in it, too.</summary>
sealed class LongNoodle : Thing
{
    public const float Seconds = 1.1f;
    const int Strands = 3;
    const float Reaching = 0.25f, Small = 0.45f, Deep = 190, Apart = 70, Whip = 60;
    readonly Thing from;
    readonly Character friend;
    readonly Band[] strands;
    float age;

    LongNoodle(Character friend, Thing from) : base(friend.Scene, order: Layers.Controls - 2)
    {
        (this.friend, this.from, Scale, LetsPressesThrough) = (friend, from, new(Small), true);      // their outline is as thin as they are
        strands = [.. Enumerable.Range(0, Strands).Select(_ => new Band(this, Palette.Cream, 27))];
    }

    /// <summary>They jump from there into somebody's mouth.</summary>
    public static async Task Slurp(Character friend, Thing from)
    {
        var noodle = new LongNoodle(friend, from);
        friend.OpenMouth(Seconds);
        friend.Play(Effects.Slurp);
        await After(Seconds);
        noodle.Remove();
    }

    protected override void Advance(float seconds)
    {
        age += seconds;
        var mouth = friend.Mouth;
        var tip = Vector2.Lerp(from.Place, mouth, MathF.Min(1, age / Reaching));
        var slurped = MathF.Max(0, (age - Reaching) / (Seconds - Reaching));
        for (var i = 0; i < Strands; i++)
        {
            var whip = new Vector2(Whip * MathF.Sin(age * (19 + 3 * i) + 2 * i), Apart * (i - 1) - Deep);
            var (end, bend, last) = (ToLocal(from.Place), ToLocal((from.Place + tip) / 2 + whip), ToLocal(tip));
            strands[i].Lie(end, bend, last, begin: slurped * (Vector2.Distance(end, bend) + Vector2.Distance(bend, last)));
        }
    }
}
