namespace Pipkin.Games.Meals.VegetableSoup;

/// <summary>A pot of soup on a rainy afternoon, with a frog outside.</summary>
public sealed class VegetableSoupGame : Game
{
    public VegetableSoupGame(App app) : base(app, Backgrounds.Kitchen, Faces.Frog, Vessels.PlateTeal, 700) => Window = new(this, 190, 265);

    internal RainyWindow Window { get; }
    public override string EventName => "Soup";
    protected override Panel[] LayTables() => [new Cooking(this)];

    /// <summary>In from the rain it hops, wet through.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 3, height: 80, each: _ => Play(Effects.Bubble));
        Celebration.Burst(thing.Place, 1);
    }

    /// <summary>It squeaks like a clean window.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak);

    /// <summary>Soup is ready: even a frog comes in for that.</summary>
    protected override Task Finale() => Window.LetIn(new(390, 170));
}
