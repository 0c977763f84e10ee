namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Nothing weighs anything: these things float about their places.</summary>
sealed class Weightless(Thing room, params Thing[] things) : Thing(room)
{
    const float Calm = 2;
    readonly (Thing Thing, Vector2 Place)[] floating = [.. things.Select(static thing => (thing, thing.Position))];

    /// <summary>How far they float: 1 is through half the room.</summary>
    public float Sway { get; init; } = 1;

    /// <summary>Where each of them belongs, if that moves.</summary>
    public Func<int, Vector2>? PlaceOf { get; init; }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < floating.Length; i++)
        {
            var (thing, place) = floating[i];
            if (thing.Parent != Parent || !thing.IsVisible || thing.IsOnTop || thing.IsJumping) continue;
            var phase = Scene.Clock.Now + 1.7f * i;
            var goal = (PlaceOf?.Invoke(i) ?? place) + Sway * new Vector2(26 * MathF.Sin(0.9f * phase), 30 * MathF.Sin(1.4f * phase));
            thing.Position = Vector2.Lerp(thing.Position, goal, Ease.Follow(Calm * seconds));
            thing.Turn = 13 * MathF.Sin(phase);
        }
    }
}
