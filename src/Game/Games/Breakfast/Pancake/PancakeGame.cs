namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Three pancakes from the first egg to the last crumb, and the bill.</summary>
public sealed class PancakeGame : Game
{
    public PancakeGame(App app) : base(app, Backgrounds.KitchenSunny, Faces.Piglet) => (Pancakes, Beggar) = (new(Dish), new(this));

    /// <summary>Fried in one panel, decorated in the next, and eaten as they are then.</summary>
    public PancakeStack Pancakes { get; }
    protected override Picture Lid => Vessels.Cloche;
    internal Beggar Beggar { get; }
    Item? LastPlate { get; set; }
    public override string EventName => "PanCake";
    protected override Panel[] LayTables() =>
    [
        new Tossing(this), new Frying(this) { IsFollowedByBreak = false }, new Decorating(this),
        new Eating(this) { IsFollowedByBreak = false }, new Payment(this, Faces.Rabbit, Sweets.Strawberry) { IsStillHungry = true },
    ];

    /// <summary>Pipkin has been practising, and everything is still up in the air. It turns over once, and lands on its feet.</summary>
    protected override async Task Bring(Thing thing)
    {
        Pipkin.Glance(new(thing.Place.X, 900), 0.4f);
        thing.TurnTo(thing.Turn + 360, 0.35f);
        await thing.DropIn();
    }

    /// <summary>The piglet has put his plate down and doesn't look any more.</summary>
    protected override async Task Finale()
    {
        LastPlate = new Item(this, Vessels.PlateYellow, 790, -190, 210) { IsVisible = false };
        await LastPlate.PopUp();
    }

    /// <summary>A berry hops off the pancakes, turns over once, and lands right on his plate: plink.</summary>
    protected internal override async Task FirstBite()
    {
        var top = LastPlate!.ToLocal(Dish.ToScene(120, 170));
        var berry = new Image(LastPlate, Sweets.Strawberry, top.X, top.Y, 62, order: 1);
        await berry.JumpTo(new(0, 34), 260, 0.9f, turn: 360);
        Play(Effects.GlassRing);
        LastPlate.Squash();
        Guest.Glance(LastPlate.Place, 2);
        Guest.OpenMouth(1);
    }
}
