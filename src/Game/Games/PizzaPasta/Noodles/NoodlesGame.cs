namespace Pipkin.Games.PizzaPasta.Noodles;

/// <summary>A night festival: lanterns and vegetables burst, a clay dragon is the stove, and a frog says "Aaah".</summary>
public sealed class NoodlesGame : Game
{
    public NoodlesGame(App app) : base(app, Backgrounds.TempleHill, Faces.Frog, Vessels.PlateCoral, 780)
    {
        _ = new Image(Guest, Pictures.StrawHat, 0, 172, 300, order: 1) { Turn = 5, LetsPressesThrough = true };
        _ = new Image(Guest, Pictures.Forehead, 0, 94, 150, order: -1) { LetsPressesThrough = true };      // in the shade of its brim
    }

    /// <summary>It sleeps until somebody touches its pearl.</summary>
    protected internal override Hearth Hearth { get; } = new(Pictures.DragonAsleep, Pictures.DragonAwake) { Knob = Pictures.Pearl };

    public override string EventName => "Noodles";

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

    /// <summary>Nobody bites into noodles.</summary>
    protected override Tasting? Taste(Thing treat) => base.Taste(treat) is Nibbling heap ? new Slurping(heap, Dish) : null;
}
