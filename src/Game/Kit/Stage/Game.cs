namespace Pipkin.Kit;

/// <summary>One game of the collection: its panels follow one another, and its controls lead out of it at any time.</summary>
public abstract class Game : Screen
{
    readonly Curtain curtain;
    readonly Controls controls;
    Panel[] panels = [];

    /// <param name="plate">What the dish is made or served on.</param>
    protected Game(App app, Picture backdrop, Faces? guest = null, Picture? plate = null, float width = 760) : base(backdrop)
    {
        App = app;
        Guest = new(this, guest ?? Faces.Rabbit, 480, 150, 330) { IsVisible = false };
        Pipkin = new(this, Faces.Pipkin, 60, 150, 330);
        Dish = new(this, plate ?? Vessels.PlateWhite, 0, -250, width) { IsVisible = false };
        controls = new(this, app);
        Celebration = new(this);
        curtain = new(this);
    }

    public App App { get; }
    /// <summary>He watches from behind the counter, wherever a panel leaves him room.</summary>
    public Character Pipkin { get; }
    /// <summary>Comes when the game calls, and to the party at the end.</summary>
    public Character Guest { get; }
    /// <summary>What the child makes: handed on from panel to panel with all that lies on it.</summary>
    public Item Dish { get; }
    public Celebration Celebration { get; }

    /// <summary>As the log of events names the game. Some have no name there.</summary>
    public virtual string? Title => null;
    protected virtual string EndEvent => $"N {Title} Mode End";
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

    /// <summary>What the dish is good for at last, before the party begins. A guest who is on it then stays there.</summary>
    protected virtual Task Finale() => Task.CompletedTask;

    internal async Task Run(Panel panel, Func<Task> steps)
    {
        controls.Open();
        if (panel == panels[0] && Title is not null) App.LogEvent($"N {Title} Mode Start");
        panel.IsVisible = true;
        Alongside(curtain.Open());
        await steps();
        if (panel == panels[^1]) { await End(panel); return; }
        await CloseOffers();
        await curtain.Close();
        if (panel.IsFollowedByBreak) App.ShowInterstitial();
        panel.IsVisible = false;
    }

    /// <summary>The party, what the game leaves in the stored values, and the way back to the selection.</summary>
    async Task End(Panel panel)
    {
        if (Title is not null) App.LogEvent(EndEvent);
        App.Backstage.Locks.Finish(App.Playing!);
        Alongside(CloseOffers());
        var hasDish = Dish.IsShown && Dish.Children.Count > 1;
        Dish.PutOn(this);
        panel.IsVisible = false;
        await Finale();
        await Celebration.Party(hasDish ? Dish : null, Pipkin, Guest);
        App.Load("Selection");
    }
}
