namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>In a stadium, a bun on two little legs catches whatever the child lays on it.</summary>
public sealed class BurgerStackGame(App app) : Game(app, Pictures.Stadium, Faces.Customer)
{
    public override string EventName => "Burger";
    protected override Sound Music => Sounds.Music.Fair;
    protected override IEnumerable<Thing> Food => [((Burger)Treat!).Tower];
    protected override Panel[] LayTables() => [new Stacking(this)];

    /// <summary>Light at last, the bun runs a lap of honour.</summary>
    protected internal override async Task LastBite()
    {
        const float away = 1300;
        var (bun, x) = (Treat!, Treat!.Position.X);
        Play(Effects.Whee);
        await bun.SlideTo(away, 0.6f, ease: Ease.In);
        bun.Position = bun.Position with { X = -away };
        foreach (var friend in Friends) friend.Cheer();
        await bun.SlideTo(x, 0.9f);
        Play(Effects.Boing);
        await bun.Hop(150);
    }
}
