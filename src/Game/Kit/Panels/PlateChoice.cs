namespace Pipkin.Kit;

/// <summary>The child chooses the plate, which changes under the dish.</summary>
public sealed class PlateChoice : LookChoice
{
    /// <param name="key">Under which the plate is remembered: the last one is there from the first table on.</param>
    /// <param name="tray">On what they are offered, if not on a board.</param>
    public PlateChoice(Game game, Picture[] plates, string key, TrayLook? tray = null) : base(game, plates, key, tray) =>
        Dish.Picture = plates[game.Stored.Choice(key, plates.Length)];

    protected override Image Wearer => Dish;
    protected override bool HasCamera => true;

    protected override async Task Steps()
    {
        Serve(0, -305, scale: 1.15f);
        Stand(pipkin: -480, guest: 480);
        await base.Steps();
    }

    protected override void Wear(TrayChoice choice) => Dish.Picture = choice.Picture;
}
