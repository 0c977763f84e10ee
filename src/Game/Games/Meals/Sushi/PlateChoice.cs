namespace Pipkin.Games.Meals.Sushi;

/// <summary>The plate changes its colour under the sushi.</summary>
sealed class PlateChoice(SushiGame game) : LookChoice(game, SushiGame.Plates)
{
    protected override Image Wearer => Dish;
    protected override bool HasCamera => true;

    protected override async Task Steps()
    {
        Serve(0, -330, scale: 1.15f);
        await base.Steps();
    }

    protected override void Wear(TrayChoice choice) => (Game.App.Backstage.Values.PlateId, Dish.Picture) = (choice.Index, choice.Picture);
}
