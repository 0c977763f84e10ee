namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Pasta with wings: the machine sets yellow butterflies free.</summary>
public sealed class FarfalleGame(App app) : Game(app, Backgrounds.KitchenLilac, Faces.Cat, Vessels.PlatePink, 800)
{
    public override string Title => "Pasta";
    protected override Panel[] Panels => [new Kneading(this), new Fluttering(this), new Boiling(this), new Saucing(this)];
}
