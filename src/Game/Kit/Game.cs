namespace Pipkin.Kit;

/// <summary>One game of the collection: its panels follow one another, and its controls lead out of it at any time.</summary>
public abstract class Game : Screen
{
    readonly Curtain curtain;
    readonly Controls controls;
    Panel[] panels = [];

    protected Game(App app, Picture backdrop) : base(backdrop)
    {
        App = app;
        Pipkin = new(this, Faces.Pipkin, 60, 150, 330);
        controls = new(this, app);
        Celebration = new(this);
        curtain = new(this);
    }

    public App App { get; }
    /// <summary>He watches from behind the counter, wherever a panel leaves him room.</summary>
    public Character Pipkin { get; }
    public Celebration Celebration { get; }
    /// <summary>As the log of events names the game.</summary>
    public abstract string Title { get; }
    protected virtual Sound Music => Sounds.Music.Kitchen;
    protected abstract Panel[] Panels { get; }

    protected sealed override IEnumerable<Func<Task>> Stages => panels.Select(panel => (Func<Task>)panel.Play);

    /// <summary>The game with all its tables laid.</summary>
    internal Game Laid()
    {
        panels = Panels;
        foreach (var panel in panels) panel.IsVisible = false;
        return this;
    }

    protected override void Opened()
    {
        App.PlayMusic(Music);
        App.Backstage.Locks.CheckLastPlayTime();
    }

    protected override void Closed() => App.Backstage.Locks.KeepLastPlayTime();

    protected override void Answered(Offer offer)
    {
        base.Answered(offer);
        controls.Count(offer);
    }

    internal async Task Run(Panel panel, Func<Task> steps)
    {
        controls.Open();
        if (panel == panels[0]) App.LogEvent($"N {Title} Mode Start");
        panel.IsVisible = true;
        Alongside(curtain.Open());
        await steps();
        if (panel == panels[^1]) { await End(); return; }
        await curtain.Close();
        App.ShowInterstitial();
        panel.IsVisible = false;
    }

    /// <summary>The last cheer, what the game leaves in the stored values, and the way back to the selection.</summary>
    async Task End()
    {
        App.LogEvent($"N {Title} Mode End");
        App.Backstage.Locks.Finish(App.Playing!);
        Celebration.Party();
        await After(3);
        App.Load("Selection");
    }
}
