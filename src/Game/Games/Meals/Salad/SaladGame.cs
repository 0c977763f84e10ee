namespace Pipkin.Games.Meals.Salad;

/// <summary>A dressing, seven vegetables, and a fox who can juggle with five.</summary>
public sealed class SaladGame(App app) : Game(app, Backgrounds.KitchenSunny, Faces.Fox)
{
    public override string EventName => "Salad";
    protected override Tasting Taste(Thing treat) => new SinkingHeap(base.Taste(treat)!, (Vessel)treat);
    protected override Panel[] LayTables() => [new Dressing(this), new Tossing(this)];

    /// <summary>It has been flying round between the fox's paws. He lets it go, and it stands.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.JumpOut(Guest.ToScene(0, 290), height: 50);
        Play(Effects.DropSoft);
    }
}
