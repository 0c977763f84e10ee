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

    /// <summary>All of them circle above the skewer, one ring over the other.</summary>
    protected override Task Finale()
    {
        Guest.Stares = null;
        foreach (var (i, ring) in Stars.Index()) ring.HopOver(this, new(0, 390 - 95 * i), 0.8f);
        return Task.CompletedTask;
    }
}
