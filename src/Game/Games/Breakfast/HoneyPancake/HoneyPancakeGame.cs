namespace Pipkin.Games.Breakfast.HoneyPancake;

/// <summary>Bees bring the toppings, and honey holds on to all of them.</summary>
public sealed class HoneyPancakeGame(App app) : Game(app, Backgrounds.PicnicMeadow, Faces.Panda, Vessels.PlateBlue, 720)
{
    public override string EventName => "Honey Pancake";
    protected override Panel[] LayTables() => [new Feasting(this)];

    protected override Task Finale() => new StickyPaw(this).Taste();
}
