namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Pasta with wings: the machine sets yellow butterflies free.</summary>
public sealed class FarfalleGame : Game
{
    public FarfalleGame(App app) : base(app, Backgrounds.KitchenLilac, Faces.Cat, Vessels.PlatePink, 800)
    {
        Pasta = new(Dish, Mains.PastaBowHeap, 0, 88, 570, order: 30) { IsVisible = false, HasShadow = false };
        Tie = new(this);
        _ = new Image(Pasta, Mains.PastaBowHeap, 32, 28, 510, order: -1);     // no plate shines through
    }

    /// <summary>Boiled, on its plate.</summary>
    internal Item Pasta { get; }
    internal BowTie Tie { get; }
    public override string EventName => "Pasta";
    protected override Panel[] LayTables() => [new Teasing(this), new Fluttering(this), new Boiling(this), new Saucing(this)];

    /// <summary>Pipkin dangles it on a thread before the cat. She can't help it: one leap, and it is down.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.SwingIn(new Rope(this, Palette.Berry, 5));
        Guest.Hop(60);
        Play(Effects.DropSoft);
    }

    /// <summary>The thread whisks away.</summary>
    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    protected override Task Finale()
    {
        Alongside(Tie.MoveToPipkin());
        return Task.CompletedTask;
    }
}
