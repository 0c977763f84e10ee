namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>They go by behind the windows of the dining car. A sheep on a skateboard keeps up with the train.</summary>
sealed class Fields : Thing
{
    const float Wide = 1920, Pace = 210, Road = 212;
    readonly Image[] lands;

    /// <param name="wall">Of the car. It has holes where its windows are.</param>
    public Fields(Thing wall) : base(wall, order: -1)
    {
        lands = [.. Enumerable.Range(0, 2).Select(_ => new Image(this, Pictures.Fields, width: Wide, order: -1) { IsFixed = true })];
        _ = new Onlooker(this, Pictures.Racer, 0, Road, 190, Effects.Whee);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        Position = new(560 * MathF.Sin(0.35f * now), 0);          // the sheep overtakes, and falls back again
        for (var i = 0; i < lands.Length; i++) lands[i].Position = new(i * Wide - Pace * now % Wide - Position.X, 0);
    }
}
