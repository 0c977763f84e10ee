namespace Pipkin.Games.Puzzles.FruitSkewer;

/// <summary>A skewer with a water slide: fruit whizzes down into a tall glass.</summary>
public sealed class FruitSkewerGame(App app) : Game(app, Backgrounds.SwimmingPool, Faces.Cat, Vessels.PlateBlue, width: 460)
{
    /// <summary>What the fruit lands in. It stands on the dish.</summary>
    internal Glass Glass { get; private set; } = null!;

    /// <summary>Round the cat's head, and round whatever they liked better.</summary>
    internal List<Dizziness> Stars { get; } = [];

    public override string EventName => "CockTail";
    protected internal override Picture[] Ornaments => [Pictures.Skewer, Pictures.UmbrellaStick];
    protected override Panel[] LayTables()
    {
        Treat = Glass = new(Dish, 0, 210);
        return [new Sliding(this), new Decorating(this)];
    }

    /// <summary>Down a slide that isn't there, round and round.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        const float wide = 90, turns = 2;
        var mouth = friend.ToLocal(friend.Mouth);
        var way = mouthful.Position + new Vector2(0, 150) - mouth;
        return mouthful.ApproachTo(mouth, part => (1 - part) * way + wide * MathF.Sin(part * turns * MathF.Tau) * Vector2.UnitX, 0.7f).Yields();
    }

    /// <summary>The stars plop into the empty glass, pling, pling, and go on circling in there.</summary>
    protected internal override Task LastBite() => InARow([.. Stars.Index()], 0.35f, async ring =>
    {
        Play(Effects.Splash, 0.5f, speed: 1.4f);
        ring.Item.HopOver(Glass, new(0, 100 * ring.Index - 110), 1, wide: 58);
        await After(0.5f);
        Play(Effects.GlassRing, speed: 1 + 0.2f * ring.Index);
        await Glass.Squash(0.05f);
    });

    /// <summary>All of them circle above the skewer, one ring over the other.</summary>
    protected override Task Finale()
    {
        Guest.Stares = null;
        foreach (var (i, ring) in Stars.Index()) ring.HopOver(this, new(0, 390 - 95 * i), 0.8f);
        return Task.CompletedTask;
    }
}
