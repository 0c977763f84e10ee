/*
 * Stretches two bands from where the rider lay to a friend's mouth, then draws them in with the
 * rider. Slurp makes one, waits out its time and removes it; meanwhile Advance works out both
 * phases from age: the front ends reach the mouth in the first 0.2 seconds, the rest is swallowed
 * in the other 0.9.
 */
namespace Pipkin.Games.PizzaPasta.Spaghetti;

/// <summary>Two of them, in a high arc from the plate into a mouth, with something on their end.</summary>
sealed class LongSpaghetti : Thing
{
    const float Reaching = 0.2f, Seconds = 1.1f, High = 170, Apart = 70, Whip = 40;
    readonly Character friend;
    readonly Thing rider;
    readonly Vector2 plate;
    readonly Band[] pair;
    float age;

    LongSpaghetti(Character friend, Thing rider) : base(friend.Scene, order: Layers.Controls - 2)
    {
        (this.friend, this.rider, plate, LetsPressesThrough) = (friend, rider, rider.Place, true);
        pair = [new(this, Palette.Butter, 30), new(this, Palette.Butter, 30)];
        rider.PutOn(this);
        rider.Order = 1;
        rider.ScaleTo(0.5f * rider.Scale, Seconds, ease: Ease.In);       // it must fit in
    }

    public static async Task Slurp(Character friend, Thing rider)
    {
        var spaghetti = new LongSpaghetti(friend, rider);
        friend.OpenMouth(Seconds);
        friend.Play(Effects.Slurp);
        await After(Seconds);
        spaghetti.Remove();
    }

    protected override void Advance(float seconds)
    {
        age += seconds;
        var mouth = Vector2.Lerp(plate, friend.Mouth, MathF.Min(1, age / Reaching));
        // Stays 0 until the mouth is reached; at 0.65 seconds it is 0.45 / 0.9 = 0.5.
        var gone = Math.Clamp((age - Reaching) / (Seconds - Reaching), 0, 1);
        foreach (var (i, one) in pair.Index())
        {
            var bend = (plate + mouth) / 2 + new Vector2(Whip * MathF.Sin(22 * age + 2 * i), High + Apart * i);
            // The mean of the straight way and the way round by the bend, which comes near the
            // curve's length.
            var length = (Vector2.Distance(plate, mouth) + Vector2.Distance(plate, bend) + Vector2.Distance(bend, mouth)) / 2;
            one.Lie(plate, bend, mouth, begin: gone * length);
            // Both rounds of the loop set this, so the rider keeps to the second, higher arc.
            rider.Position = Vector2.Lerp(Vector2.Lerp(plate, bend, gone), Vector2.Lerp(bend, mouth, gone), gone);
        }
    }
}
