namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Rice in a bowl at the beach, and a penguin who has never seen chopsticks.</summary>
public sealed class PokeBowlGame(App app) : Game(app, Backgrounds.JuiceBar, Faces.Penguin, Vessels.Tray, 1050)
{
    public override string EventName => "Poke Bowl";
    /// <summary>What the chopsticks look like.</summary>
    internal Picture Stick { get; set; } = Pictures.Stick;
    protected override Panel[] LayTables() => [new Rice(this), new Laying(this)];

    /// <summary>The penguin took it for a hat. Oh, that is needed?</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.JumpOut(Guest.ToScene(0, 210), height: 90);
        Play(Effects.DropSoft);
    }

    /// <summary>He misses it.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Pop);
        Guest.Glance(new(480, 700));
    }

    /// <summary>Two oars: he is twice as fast.</summary>
    protected override Task Finale() => new Rower(Guest, Stick, 26, Guest.Left, Guest.Right).Come();
}
