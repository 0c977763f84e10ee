namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>
/// Up on the temple's roof vegetables are rockets, and the dragon's hiccups light them; for a finger that runs past them, all at once. Touched once more up there, each
/// bursts, and its slices are a wheel of fire that goes round and round in the night.
/// </summary>
sealed class Launching(NoodlesGame game) : Panel<NoodlesGame>(game, Pictures.Rooftop)
{
    const int Pieces = 15, Inner = 5;                // of a wheel
    static readonly Vector2[] goals = [new(-560, 285), new(-290, 90), new(0, 275), new(290, 90), new(560, 285)];
    readonly List<Thing> wheels = [];

    /// <summary>There is hardly anything but sky.</summary>
    protected internal override View View { get; } = new(-330, new(1.47f), 1.25f);

    protected override async Task Steps()
    {
        var sky = new Sky(this);
        Rocket[] rockets = [.. Firework.All.Zip(goals, (firework, goal) => new Rocket(this, firework, 0.78f * goal.X, goal))];
        List<Task> bangs = [];
        Stand(pipkin: -760, guest: 760);
        for (var (left, lit) = (rockets.ToList(), 0); left.Count > 0;)
        {
            var rocket = await OneOf(left.Where(static rocket => !rocket.IsRising)).Played().Saying(left[0].Firework.Name).Quietly(lit > 0);
            if (!rocket.IsLit)
            {
                Game.Stored.Set("vegInd", Array.IndexOf(rockets, rocket));
                Alongside(Game.Guest.Lights(rocket));
                Alongside(rocket.Rise(++lit));
                continue;
            }
            left.Remove(rocket);
            bangs.Add(Burst(rocket, Array.IndexOf(rockets, rocket), sky));
        }
        await Task.WhenAll(bangs);
        Play(Effects.Gong);
        foreach (var friend in (ReadOnlySpan<Character>)[Game.Pipkin, Game.Guest]) Alongside(friend.Jump());
        await Next();
    }

    /// <summary>Each is larger than the one before. One slice never gets there: somebody's mouth is open.</summary>
    async Task Burst(Rocket rocket, int kind, Sky sky)
    {
        var (place, firework) = (rocket.Position, rocket.Firework);
        var wheel = new Thing(this, place.X, place.Y, order: 1) { Scale = new(1.5f + 0.07f * wheels.Count) };
        rocket.IsVisible = false;
        wheels.Add(wheel);
        Play(Effects.StarBurst, speed: 1.1f - 0.08f * wheels.Count);
        sky.Burst(kind, place, 30);
        Alongside((kind % 2 == 0 ? Game.Guest : Game.Pipkin).Catches(new(this, firework.Piece, place.X, place.Y, 84, order: 4), firework.Back));
        await InARow(Enumerable.Range(0, Pieces), 0.015f, async number =>
        {
            var (far, part) = number < Inner ? (70, (float)number / Inner) : (154, (float)(number - Inner) / (Pieces - Inner));
            var (up, aside) = MathF.SinCos(MathF.Tau * part);
            var slice = new Image(wheel, firework.Piece, width: firework.Piece.WidthIn(108)) { Turn = 360 * part, LetsPressesThrough = true };
            await slice.MoveTo(far * aside, far * up, 0.3f, ease: Ease.Back);
        });
    }

    protected override void Advance(float seconds)
    {
        for (var i = 0; i < wheels.Count; i++) wheels[i].Turn += (i % 2 == 0 ? 40 : -40) * seconds;
    }
}
