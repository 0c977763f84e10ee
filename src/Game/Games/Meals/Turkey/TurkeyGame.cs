namespace Pipkin.Games.Meals.Turkey;

/// <summary>A turkey is stuffed and oiled, roasted, and served with all that goes with it.</summary>
public sealed class TurkeyGame(App app) : Game(app, Backgrounds.KitchenPeach)
{
    public override string Title => "Turkey";
    protected override Panel[] Panels => [new Stuffing(this), new TurkeyBaking(this), new TurkeyTopping(this)];
}
