namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>In a stadium, a bun on two little legs catches whatever the child lays on it.</summary>
public sealed class BurgerStackGame(App app) : Game(app, Pictures.Stadium, Faces.Customer)
{
    public override string EventName => "Burger";
    protected override Sound Music => Sounds.Music.Fair;
    protected override IEnumerable<Thing> Food => [((Burger)Treat!).Tower];
    protected override Panel[] LayTables() => [new Stacking(this)];

    /// <summary>The bun has nothing left to carry? It gets a new hat, and its whole team runs in once more, and dances with it.</summary>
    protected internal override async Task LastBite()
    {
        const float size = 270;
        Play(Effects.Whistle);
        Alongside(((Burger)Treat!).GetHat());
        await InARow(Stacking.Team.Take(6).Index(), 0.12f, async one =>
        {
            var (row, side) = (one.Index / 2, one.Index % 2 * 2 - 1);
            var runner = new Image(this, Pictures.Sneakers, 1300 * side, -290, size, order: 20 - row);
            _ = new Image(runner, one.Item.Ready, width: one.Item.Ready.WidthIn(0.8f * size));
            await runner.SlideTo(side * (300 + 150 * row), 0.7f);
            Play(Effects.Squeak, speed: 1 + 0.1f * one.Index);
            Alongside(Dance(runner));
        });
    }

    static async Task Dance(Thing runner)
    {
        while (true) await runner.Hop(50, 0.5f);
    }
}
