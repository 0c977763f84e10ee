namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Rice in a bowl at the beach, and a penguin who has never seen chopsticks.</summary>
public sealed class PokeBowlGame(App app) : Game(app, Backgrounds.JuiceBar, Faces.Penguin, Vessels.Tray, 1050)
{
    public override string Title => "Poke Bowl";
    protected override Panel[] Panels => [new Rice(this), new Laying(this)];
}
