namespace Pipkin.Games.Desserts.Donut;

/// <summary>Donuts without their holes: those have rolled away, and the cat after them.</summary>
public sealed class DonutGame : Game
{
    public DonutGame(App app) : base(app, Backgrounds.Promenade, Faces.Cat, Vessels.PlateBlue, 700)
    {
        Donut = new(Dish, 0, 230);
        Ball = new(this);
        Forehead = new(Guest);
    }

    internal Ring Donut { get; }
    internal BallGame Ball { get; }
    internal Forehead Forehead { get; }
    public override string Title => "Donut";

    /// <summary>Is it a ball? It tumbles over its corners: no.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Boing);
        await thing.RollIn();
        Play(Effects.DropSoft);
        Alongside(Guest.Hop(30));
    }

    /// <summary>It bounces, and she takes hope.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Boing);
        Guest.Smile();
    }

    /// <summary>Where she heads things, the cat stands large in the middle.</summary>
    internal void ComeNear(float x)
    {
        Guest.Resize(new(1.3f));
        Guest.Position = Guest.Position with { X = x };
    }

    internal void GoBack() => Guest.Resize(Vector2.One);

    protected override Panel[] LayTables() =>
        [new Kicking(this), new Cutting(this), new Frying(this), new Decorating(this) { IsFollowedByBreak = false }, new Eating(this)];
}
