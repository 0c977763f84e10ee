namespace Pipkin.Games.Puzzles.TileMatch;

/// <summary>Pictures float on a pond, and a frog collects them with his tongue, one kind after the other.</summary>
public sealed class TileMatchGame(App app) : Game(app, Backgrounds.Pond, Faces.Frog, Vessels.PlateWhite, width: 315)
{
    public override string EventName => "Tile Match";
    protected override string EndEvent => "N Tile Match  Mode End";
    protected override Sound Music => Sounds.Music.Puzzle;
    protected override Picture PartyPlace => Backgrounds.PicnicMeadow;
    protected override Panel[] LayTables() => [new Pond(this)];

    /// <summary>The plate stands on a table between them, and is large at once: what is bitten off is measured by that.</summary>
    protected override Task Finale()
    {
        (Pipkin.Position, Guest.Position) = (new(PlaceAtParty(0), 150), new(PlaceAtParty(1), 150));
        (Dish.HasShadow, Dish.Position, Dish.Scale) = (true, new(0, -300), new(3.5f));
        return Task.CompletedTask;
    }
}
