namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A night festival: five vegetables, five fireworks, and a frog who says "Aaah".</summary>
public sealed class NoodlesGame(App app) : Game(app, Backgrounds.TempleHill, Faces.Frog, Vessels.PlateCoral, 780)
{
    public override string Title => "Noodles";
    protected override Panel[] Panels => [new Kneading(this), new Cutting(this), new Boiling(this), new Launching(this), new Tossing(this)];
}
