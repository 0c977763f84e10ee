namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>Nothing weighs anything: things float about their places. The child steers something through the room, and that catches whatever it touches.</summary>
sealed class Weightless : Thing
{
    const float Near = 330, Pull = 7, Calm = 2;
    readonly Thing catcher;
    readonly (Thing Thing, Vector2 Place)[] floating;
    bool draws;                                      // and what is near comes by itself

    public Weightless(Thing catcher, params Thing[] things) : base(catcher.Parent!) =>
        (this.catcher, floating) = (catcher, [.. things.Select(static thing => (thing, thing.Position))]);

    /// <summary>How far they float: 1 is through half the room.</summary>
    public float Sway { get; init; } = 1;

    /// <summary>One touch of it is enough, and several are caught in one sweep. What the child touches itself comes, too.</summary>
    /// <param name="caught">Told which.</param>
    public async Task Catches<T>(IReadOnlyCollection<T> things, Func<T, Sound> words, Func<T, Task> caught) where T : Thing
    {
        draws = true;
        await Each(things, left => Any([.. left.Select(thing => catcher.DroppedOn(OneOf([thing])).Saying(words(thing))), OneOf(left).Pressed().Saying(words(left[0]))])
            .Quietly(left.Count < things.Count), caught);
        draws = false;
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < floating.Length; i++)
        {
            var (thing, place) = floating[i];
            if (thing.Parent != Parent || !thing.IsVisible || thing.IsOnTop || thing.IsJumping) continue;
            var (phase, way) = (Scene.Clock.Now + 1.7f * i, catcher.Place - thing.Place);
            var isDrawn = draws && catcher.IsOnTop && way.Length() < Near;
            var goal = isDrawn ? thing.Position + way : place + Sway * new Vector2(26 * MathF.Sin(0.9f * phase), 30 * MathF.Sin(1.4f * phase));
            thing.Position = Vector2.Lerp(thing.Position, goal, 1 - MathF.Exp(-(isDrawn ? Pull : Calm) * seconds));
            thing.Turn = 13 * MathF.Sin(phase);
        }
    }
}
