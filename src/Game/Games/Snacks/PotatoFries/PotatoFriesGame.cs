namespace Pipkin.Games.Snacks.PotatoFries;

/// <summary>Fries at the fair, and streamers of potato peel all over it.</summary>
public sealed class PotatoFriesGame : Game
{
    public PotatoFriesGame(App app) : base(app, Backgrounds.BurgerStand, Faces.Customer, Vessels.PlateYellow, 620) => Streamers = new(this);

    internal Streamers Streamers { get; }
    public override string EventName => "Fries";
    protected override Panel[] LayTables() => [new Washing(this), new Peeling(this), new Cutting(this), new Frying(this), new Serving(this)];

    /// <summary>A curl of potato peel swings down from the awning with it, and lets go.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.SwingIn(new Rope(this, Palette.Crust, 16));
        Play(Effects.DropSoft);
    }

    /// <summary>The curl bobs for more.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Boing);
}
