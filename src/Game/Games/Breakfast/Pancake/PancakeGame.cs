namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill.</summary>
public sealed class PancakeGame : Game
{
    public PancakeGame(App app) : base(app, Backgrounds.KitchenSunny, Faces.Piglet) => Pancakes = new(Dish);

    /// <summary>Fried in one panel, decorated in the next, and eaten as they are then.</summary>
    public PancakeStack Pancakes { get; }
    protected internal override bool IsSecondHelping => true;
    public override string EventName => "PanCake";
    protected override Panel[] LayTables() =>
    [
        new Tossing(this), new Frying(this) { IsFollowedByBreak = false }, new Decorating(this),
        new Eating(this) { IsFollowedByBreak = false }, new Payment(this, Faces.Rabbit, Sweets.Strawberry),
    ];

    /// <summary>Pipkin has been practising, and everything is still up in the air. It turns over once, and lands on its feet.</summary>
    protected override async Task Bring(Thing thing)
    {
        Pipkin.Glance(new(thing.Place.X, 900), 0.4f);
        Alongside(thing.TurnTo(thing.Turn + 360, 0.35f));
        await thing.DropIn();
    }
}
