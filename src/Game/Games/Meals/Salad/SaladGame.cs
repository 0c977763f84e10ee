namespace Pipkin.Games.Meals.Salad;

/// <summary>A dressing, seven vegetables, and a fox who can juggle with five.</summary>
public sealed class SaladGame(App app) : Game(app, Backgrounds.KitchenSunny, Faces.Fox)
{
    public override string Title => "Salad";
    protected override Panel[] Panels => [new Dressing(this), new Tossing(this)];
}
