namespace Pipkin.Kit;

/// <summary>The child chooses the plate, which changes under the dish.</summary>
/// <param name="keep">Told the number of the plate.</param>
public sealed class PlateChoice(Game game, Picture[] plates, Action<int> keep) : LookChoice(game, plates)
{
    protected override Image Wearer => Dish;
    protected override bool HasCamera => true;

    protected override async Task Steps()
    {
        Serve(0, -305, scale: 1.15f);
        StandAside();
        await base.Steps();
    }

    protected override void Wear(TrayChoice choice)
    {
        keep(choice.Index);
        Dish.Picture = choice.Picture;
    }
}
