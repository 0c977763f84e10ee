namespace Pipkin.Games.Breakfast.Omelette;

/// <summary>Two eggs with milk, salt and herbs, beaten, fried and tossed.</summary>
public sealed class OmeletteGame(App app) : Game(app, Backgrounds.Kitchen, Faces.Rabbit, Vessels.PlateWhite, 640)
{
    public override string Title => "Omlete";
    protected override Panel[] Panels => [new OmeletteMixing(this), new OmeletteBaking(this)];
}
