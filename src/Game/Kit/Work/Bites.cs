namespace Pipkin.Kit;

/// <summary>Food that is eaten by taps: each one bites a piece out of it, just where the finger is.</summary>
public sealed class Bites
{
    const int Mouthfuls = 16, Teeth = 7, Across = 3;
    const float Golden = 2.4f;                       // points that turn by this angle lie evenly in a circle
    readonly Thing food, dish;
    readonly Smear holes;
    readonly Particles crumbs;
    readonly float size;
    readonly List<Vector2> left;

    /// <param name="wide">How wide the food is.</param>
    public Bites(Thing food, float wide)
    {
        (this.food, dish, size) = (food, food.Parent!, 0.24f * wide);
        holes = new(dish, food.Position.X, food.Position.Y, thickness: 0.42f * size, food.Order) { Scale = food.Scale, ShowsOutside = true };
        food.PutOn(holes);
        crumbs = new(food.Scene, Sprays.Crumbs, order: Layers.Controls);
        left = [.. Enumerable.Range(0, Mouthfuls).Select(i => 0.47f * wide * MathF.Sqrt((i + 0.5f) / Mouthfuls) * new Vector2(MathF.Cos(i * Golden), MathF.Sin(i * Golden)))];
    }

    /// <summary>Bites here, or beside it if nothing is left there.</summary>
    public void Take(Vector2 place)
    {
        if (left.Count == 0) return;
        var finger = holes.ToLocal(place);
        var mouthful = left.MinBy(part => Vector2.Distance(part, finger));
        left.Remove(mouthful);
        var bite = Vector2.Distance(mouthful, finger) < size ? finger : mouthful;
        for (var tooth = 0; tooth <= Teeth; tooth++)
        {
            var angle = tooth * Across * 2 * MathF.PI / Teeth;       // from tooth to tooth through the middle, so that nothing is left there
            holes.Touch(holes.ToScene(bite + 0.42f * size * new Vector2(MathF.Cos(angle), MathF.Sin(angle))));
        }
        crumbs.Burst(10, holes.ToScene(bite));
        food.Scene.Speaker.Play(left.Count % 2 == 0 ? Effects.BiteCrunchy : Effects.BiteSoft);
        if (left.Count > 0) return;
        food.Scene.Speaker.Play(Effects.Burp);
        holes.FadeTo(0, 0.3f);
    }

    /// <summary>As if nobody had touched it.</summary>
    public void MakeWhole()
    {
        food.PutOn(dish);
        holes.Remove();
    }
}
