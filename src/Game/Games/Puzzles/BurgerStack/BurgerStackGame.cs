namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>In a stadium, a bun on two little legs catches whatever the child lays on it.</summary>
public sealed class BurgerStackGame(App app) : Game(app, Pictures.Stadium, Faces.Customer)
{
    public override string EventName => "Burger";
    protected override Sound Music => Sounds.Music.Fair;
    protected override IEnumerable<Thing> Food => [((Burger)Treat!).Tower];
    protected override Panel[] LayTables() => [new Stacking(this)];

    /// <summary>The bun has nothing left to carry? Oh yes, it has: those who have eaten all that. With them on its head it runs a lap of honour.</summary>
    protected internal override async Task LastBite()
    {
        const float away = 1300;
        var burger = (Burger)Treat!;
        await burger.CarryAll(Friends);
        Play(Effects.Whee);
        await burger.SlideTo(away, 0.6f, ease: Ease.In);
        burger.Position = burger.Position with { X = -away };
        await burger.SlideTo(0, 0.8f);
        Play(Effects.Boing);
    }
}
