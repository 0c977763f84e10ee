namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>They go by behind the windows of the dining car. A sheep on a skateboard keeps up with the train, and whoever touches it is shown what it can do.</summary>
sealed class Fields : Thing
{
    const float Wide = 1920, Pace = 210, Road = 212;
    readonly Image[] lands;
    readonly Image racer;
    int tricks;

    /// <param name="wall">Of the car. It has holes where its windows are.</param>
    public Fields(Thing wall) : base(wall, order: -1)
    {
        lands = [.. Enumerable.Range(0, 2).Select(i => new Image(this, Pictures.Fields, i * Wide, 0, Wide) { IsFixed = true })];
        racer = new(this, Pictures.Racer, 0, Road, 190, order: 1) { WhenTouched = () => Alongside(Show()) };
    }

    async Task Show()
    {
        Play(Effects.Whee, speed: 1.4f);
        var turns = ++tricks % 3;                    // or simply high
        await racer.JumpTo(new(0, Road), 180 - 50 * turns, 0.7f, turn: racer.Turn - 360 * turns);
        Play(Effects.Squeak, speed: 0.6f);
        racer.Squash(0.2f);
    }

    protected override void Advance(float seconds)
    {
        var now = Scene.Clock.Now;
        foreach (var (i, land) in lands.Index()) land.Position = new(i * Wide - Pace * now % Wide, 0);
        Position = new(560 * MathF.Sin(0.35f * now), 0);          // it overtakes, and falls back again
        foreach (var land in lands) land.Position -= Position;
    }
}
