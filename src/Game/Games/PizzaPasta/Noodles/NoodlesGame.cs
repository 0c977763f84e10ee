namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A night festival: five vegetables, five fireworks, and a frog who says "Aaah".</summary>
public sealed class NoodlesGame(App app) : Game(app, Backgrounds.TempleHill, Faces.Frog, Vessels.PlateCoral, 780)
{
    public override string Title => "Noodles";
    protected override Panel[] LayTables() => [new Kneading(this), new Cutting(this), new Boiling(this), new Launching(this), new Tossing(this)];

    /// <summary>Out of the night sails a paper kite with it, lets go, and is off again. The frog says "Aaah", just in case.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.WhooshIn);
        Guest.OpenMouth(0.7f);
        var line = new Rope(this, Palette.Cream, 4) { Top = 420 };
        _ = new Image(line, Pictures.Kite, 0, 60, 210) { LetsPressesThrough = true };
        await thing.SwingIn(line);
        Play(Effects.DropSoft);
    }

    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);
}
