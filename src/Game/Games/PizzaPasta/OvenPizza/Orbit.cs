namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The moon is a cheese, and whatever was cut up goes round it, each kind on its own way. A touch whirls all of them about.</summary>
sealed class Orbit : Thing
{
    const int Slices = 7;
    const float Nearest = 215, Between = 78, Flat = 0.3f, Lean = 0.16f, Speed = 0.8f, Whirl = 6;
    readonly List<Image> slices = [];
    float turned, haste;

    public Orbit(Panel panel, float x, float y) : base(panel, x, y)
    {
        _ = new Image(this, Pictures.CheeseMoon, width: 280);
        WhenTouched = Hurry;
    }

    /// <summary>One after the other they leave this place, and fly round with the rest.</summary>
    public Task Take(Picture slice, Vector2 place) => InARow([.. Enumerable.Range(0, Slices)], 0.07f, i =>
    {
        slices.Add(new(this, slice, width: 122) { Position = ToLocal(place) });
        Game.PlayNote(Effects.Pop, i);
        return After(0.5f);
    });

    Game Game => (Game)Scene;

    void Hurry()
    {
        haste = Whirl;
        Play(Effects.Whee, speed: 1.4f);
    }

    protected override void Advance(float seconds)
    {
        turned += (Speed + haste) * seconds;
        haste *= MathF.Exp(-2 * seconds);
        for (var i = 0; i < slices.Count; i++)
        {
            var (slice, ring) = (slices[i], i / Slices);
            var (side, back) = MathF.SinCos((i % Slices + 0.5f * ring) * MathF.Tau / Slices + turned / (1 + 0.4f * ring));
            var radius = Nearest + Between * ring;
            slice.Position = Vector2.Lerp(slice.Position, radius * new Vector2(side, Flat * back + Lean * side), Ease.Follow(7 * seconds));
            (slice.Order, slice.Scale, slice.Turn) = (back > 0 ? -1 : 1, new(1 - 0.2f * back), 40 * side);
        }
    }
}
