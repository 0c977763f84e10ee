namespace Pipkin.Games.Desserts.Churros;

/// <summary>Churros at the fair, and a piglet who hears castanets in everything that clacks.</summary>
public sealed class ChurrosGame : Game
{
    public ChurrosGame(App app) : base(app, Backgrounds.FairAtDusk, Faces.Piglet, Vessels.Tray.Recoloured(Palette.Cream, Palette.Teal), 900) => Dancer = new(this);

    /// <summary>How flat they lie on the tray, how wide they are there, how far from each other, and how high.</summary>
    internal const float Flat = 0.6f, Wide = 222, Apart = 203, High = 15;
    /// <summary>In which order they lie there: below them is only spilt sugar.</summary>
    internal const int Crust = 3;
    internal Dancer Dancer { get; }
    /// <summary>The shape that the child has chosen.</summary>
    internal ChurroShape Shape { get; set; } = ChurroShape.All[0];
    /// <summary>As they lie on the tray.</summary>
    internal Food[] Churros { get; set; } = [];

    public override string EventName => "Churros";
    protected override IEnumerable<Thing> Food => Dish.Children.Where(static part => part is not Shadow && part.Order >= Crust);
    protected override Panel[] LayTables() =>
        [new Choosing(this) { IsFollowedByBreak = false }, new Dough(this) { IsFollowedByBreak = false }, new Squeezing(this), new Frying(this), new Topping(this)];

    /// <summary>Heel, heel, heel: it stamps in like a dancer, and somebody's shoulders twitch.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(height: 70, each: _ => Dancer.Clack());
        Alongside(thing.Wobble(5, 0.5f));
    }

    protected override void Taken(Thing thing) => Dancer.Clack();

    protected override Task Finale() => Dancer.ThrowRoseTo(Pipkin);
}
