namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>A bun on two little legs carries whatever the child lays on it.</summary>
public sealed class BurgerStackGame(App app) : Game(app, Backgrounds.BurgerStand, Faces.Customer)
{
    public override string EventName => "Burger";
    protected override IEnumerable<Thing> Food => ((Burger)Treat!).Layers;
    protected override Panel[] LayTables() => [new Stacking(this)];
}
