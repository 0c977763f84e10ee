namespace Pipkin.Games.Meals.Turkey;

/// <summary>A turkey is stuffed and oiled, roasted, and served with all that goes with it.</summary>
public sealed class TurkeyGame : Game
{
    public TurkeyGame(App app) : base(app, Backgrounds.KitchenPeach, Faces.Fox, Vessels.PlatterTeal, 880)
    {
        Chicken = new(Dish, Mains.ChickenWhole, 0, 170, 600, order: 5) { Opening = new(150, 140) };
        Bone = new(Chicken, Mains.Bone, 230, 155, 93, order: -1) { Turn = 38, LetsPressesThrough = true };
    }

    public Food Chicken { get; }
    /// <summary>In its upper leg. Nobody bites into that.</summary>
    internal Image Bone { get; }
    protected override Palette Crumb => Palette.White;
    protected internal override Picture[] Ornaments => [Mains.Bone];
    public override string EventName => "Turkey";
    protected override Panel[] LayTables() => [new Stuffing(this), new TurkeyBaking(this), new TurkeyTopping(this)];
}
