namespace Pipkin.Kit;

/// <summary>One game of the collection: its panels follow one another, and its controls lead out of it at any time.</summary>
public abstract class Game : Screen
{
    readonly Curtain curtain;
    readonly Controls controls;
    readonly Haste haste;
    readonly HashSet<Thing> untouched = [];          // since they came to the table
    Panel[] panels = [];
    Image? partyPlace;
    Party? party;
    bool isFinished;

    /// <param name="plate">What the dish is made or served on.</param>
    protected Game(App app, Picture backdrop, Faces? guest = null, Picture? plate = null, float width = 760) : base(backdrop)
    {
        (App, Kitchen) = (app, Room.Of(backdrop));
        Guest = new(this, guest ?? Faces.Rabbit, 480, 150, 330, Layers.Friends) { IsVisible = false };
        Pipkin = new(this, Faces.Pipkin, 60, 150, 330, Layers.Friends);
        Dish = new(this, plate ?? Vessels.PlateWhite, 0, -250, width) { IsVisible = false };
        controls = new(this, app);
        haste = new(this);
        Celebration = new(this);
        curtain = new(this);
    }

    public App App { get; }
    /// <summary>Numbers that outlive the launch, under keys of the game's own.</summary>
    public Shelf<int> Stored => App.Backstage.Stored.Ints;
    /// <summary>He watches from behind the counter, wherever a panel leaves him room.</summary>
    public Character Pipkin { get; }
    /// <summary>Comes when the game calls, and to the party at the end.</summary>
    public Character Guest { get; }
    /// <summary>What the child makes: handed on from panel to panel with all that lies on it.</summary>
    public Item Dish { get; }
    /// <summary>What stands in the middle of the party, if not the dish.</summary>
    public Thing? Treat { get; set; }
    public Celebration Celebration { get; }
    internal Room Kitchen { get; }
    /// <summary>What is cooked on here, if the game has no stove of its own.</summary>
    protected internal virtual Hearth Hearth => Kitchen.Hearth ?? Hearth.Gas;
    /// <summary>What is cut with here: a saw, a skate, a wire out of the game's own story.</summary>
    protected internal virtual Craft Blade => Craft.Cutting;
    /// <summary>How what was cut gets from the board into its bowl.</summary>
    protected internal virtual Task Clear(Food slices, Vessel bowl) => bowl.Catches(slices);
    /// <summary>All that may hang over heads.</summary>
    internal List<Tray> Trays { get; } = [];

    /// <summary>As the log of events names the game. Some have no name there.</summary>
    public virtual string? EventName => null;
    /// <summary>With which of its panels the log says that it starts.</summary>
    protected virtual int Beginning => 0;
    protected virtual string EndEvent => $"N {EventName} Mode End";
    /// <summary>Whether breaks for the services may come between its panels.</summary>
    protected virtual bool HasBreaks => true;
    protected virtual Sound Music => Kitchen.Tune;
    /// <summary>Where the party is, if the game has no counter to stand behind.</summary>
    protected virtual Picture? PartyPlace => null;
    /// <summary>Where the child may choose the next game.</summary>
    protected virtual string WayOut => Selection.SceneName;
    /// <summary>Who comes to the party.</summary>
    protected virtual Character[] Friends => [Pipkin, Guest];
    /// <summary>Where each of them stands there.</summary>
    protected internal virtual float PlaceAtParty(int friend) => (2 * friend / (Friends.Length - 1f) - 1) * 620;
    /// <summary>All of them, one after the other, before the first begins.</summary>
    protected abstract Panel[] LayTables();

    protected sealed override IEnumerable<Func<Task>> Stages => panels.Select(panel => (Func<Task>)panel.Begin);

    /// <summary>The game with all its tables laid.</summary>
    internal Game Laid()
    {
        panels = LayTables();
        foreach (var panel in panels) panel.IsVisible = false;
        if (PartyPlace is { } place) partyPlace = new(this, place, width: 1920, order: Layers.Backdrop) { IsVisible = false, IsFixed = true };
        return this;
    }

    protected override void Opened()
    {
        App.PlayMusic(Music);
        App.Backstage.Locks.CheckLastPlayTime(App.Playing);
    }

    protected override void Closed()
    {
        App.PlayMusic(null);
        App.Backstage.Locks.KeepLastPlayTime();
    }

    /// <summary>Back to the other games, as from the party: nobody is left at a table where nothing happens any more.</summary>
    protected override bool Flee()
    {
        App.Load(WayOut);
        return true;
    }

    /// <summary>Something else tempts the child away in the middle of the game.</summary>
    internal void LeaveFor(string scene) => controls.LeaveFor(scene);

    protected override void Answered(Offer offer)
    {
        base.Answered(offer);
        controls.Count(offer);
        if (!offer.IsForward && IsWatched) haste.Push();
        if (offer is { IsForward: true, Gesture: not Gesture.Press }) Pipkin.Smile();
    }

    /// <summary>Whoever only watches may touch whatever it likes, and then all goes faster for a while. At the party it plays with the friends.</summary>
    protected override void Touched(Thing? thing, Vector2 place)
    {
        if (party is not null) party.Touch(thing, place);
        else base.Touched(thing, place);
        if (IsWatched) haste.Push();
        for (; thing is not null; thing = thing.Parent) thing.WhenTouched?.Invoke();
    }

    protected override void Refused(Thing item)
    {
        if (party is null) base.Refused(item);
        else party.Touch(item, item.Place);
    }

    bool IsWatched => Hint is null && party is null;

    /// <summary>How a thing comes to its place on the table: there are eight ways, and somebody may bring it.</summary>
    protected virtual Task Bring(Thing thing) => thing.SlideIn();
    /// <summary>The child takes up for the first time what was brought.</summary>
    protected virtual void Taken(Thing thing) { }

    internal Task Brings(Thing thing)
    {
        untouched.Add(thing);
        return Bring(thing);
    }

    protected override void TakenUp(Thing item)
    {
        base.TakenUp(item);
        if (untouched.Remove(item)) Taken(item);
    }

    /// <summary>The band is silent while somebody else plays.</summary>
    internal async Task ListenTo(Func<Task> show)
    {
        App.PlayMusic(null);
        await show();
        App.PlayMusic(Music);
    }

    /// <summary>From the first table, if the child really wants to give up its dish for that.</summary>
    public void PlayAgain() => App.Loop.Open(ExitPopup.BeforeAnother(() => App.Open(App.Playing!.Scene)));

    /// <summary>What the treat is like inside, if all of it is alike: a bite shows that.</summary>
    protected virtual Palette? Crumb => null;
    /// <summary>What of its own pictures nobody eats: what food is taken out of stays where it is, and what sticks in the food sinks with it.</summary>
    protected internal virtual Picture[] Wrapping => [];
    protected internal virtual Picture[] Ornaments => [];
    /// <summary>What friends may eat of it at the party, if not all that is on it.</summary>
    protected virtual IEnumerable<Thing>? Food => null;
    /// <summary>What the dish hides under, if it was eaten at a table already: one more comes to the party.</summary>
    protected virtual Picture? Lid => null;
    /// <summary>Whether that stands on the food, which lies flat and is seen all round it.</summary>
    protected internal virtual bool IsLidOnFood => false;
    /// <summary>Whether all of it was eaten at a table, and what comes to the party is one more.</summary>
    protected virtual bool IsSecondHelping => Lid is not null;
    /// <summary>What stands under it, if not the dish.</summary>
    protected virtual Thing Covered => Dish;
    /// <summary>Off with it! Within a second it is out of sight.</summary>
    protected internal virtual async Task Uncover(Image cover)
    {
        cover.TurnTo(25, 0.5f);
        await cover.MoveTo(cover.Position + new Vector2(300, 1200), 0.6f, ease: Ease.In);
    }
    /// <summary>How many pieces go into a mouth at once, where there are many small ones.</summary>
    protected internal virtual int AtOnce => 1;
    /// <summary>How they taste it.</summary>
    protected virtual Tasting? Taste(Thing treat) => Food is { } food ? new Nibbling(treat, food, Crumb) : Tasting.Of(treat, Crumb);

    /// <summary>What happens at the party when somebody bites into it for the first time.</summary>
    protected internal virtual Task FirstBite() => Task.CompletedTask;

    /// <summary>The very last joke, when nothing is left: what an empty dish is good for.</summary>
    protected internal virtual Task LastBite() => InARow(Friends, 0.3f, static friend => friend.Bow());

    /// <summary>What the dish is good for at last, before the party begins. A guest who is on it then stays there.</summary>
    protected virtual Task Finale() => Task.CompletedTask;

    internal async Task Run(Panel panel, Func<Task> steps)
    {
        controls.Open();
        if (panel == panels[Beginning] && EventName is not null) App.LogEvent($"N {EventName} Mode Start");
        panel.IsVisible = true;
        haste.Push();                                // what belongs to the table is there when the curtain is up
        var played = steps();                        // they lay the table, too
        App.Prepare(panel);
        Alongside(curtain.Open());
        await played;
        if (panel == panels[^1]) { await End(panel); return; }
        haste.Push();
        await CloseOffers();
        if (panel.EndsBehindCurtain)
        {
            await curtain.Close();
            if (HasBreaks && panel.IsFollowedByBreak) App.ShowInterstitial();
        }
        panel.IsVisible = false;
        Land(Treat ?? Dish);
        panel.Clear();
        foreach (var friend in Friends) friend.PutOn(this);
    }

    /// <summary>What the child took last was still in the air: its way ends by itself, and it is part of the dish like all others.</summary>
    static void Land(Thing thing)
    {
        if (thing is Bit) (thing.IsOnTop, thing.LetsPressesThrough) = (false, false);
        foreach (var part in thing.Children) Land(part);
    }

    /// <summary>Who has eaten has finished the game, and may leave without paying.</summary>
    internal void Finish()
    {
        if (isFinished) return;
        isFinished = true;
        if (EventName is not null) App.LogEvent(EndEvent);
        App.Backstage.Locks.Finish(App.Playing!);
    }

    /// <summary>The party, and the way back to the selection.</summary>
    async Task End(Panel panel)
    {
        Finish();
        controls.FadeTo(0);
        await LetAllArrive();
        await CloseOffers();                         // what was laid on the dish meanwhile is eaten, too, and no longer moved
        var treat = Treat ?? (Dish.Children.Any(static thing => thing.IsVisible) ? Dish : null);
        if (treat == Dish && !Dish.IsShown) (Dish.IsVisible, Dish.Scale, Dish.Turn) = (true, Vector2.One, 0);      // what was eaten is served again, for all
        treat?.PutOn(this);
        treat?.IsLoose = false;                      // who pulls at it means what is on it
        foreach (var friend in Friends) friend.ComeBack(this);
        panel.IsVisible = false;
        panel.Clear();
        var cover = treat is not null && Lid is { } lid ? new Cover(this, Covered, lid) : null;
        if (treat is not null && IsSecondHelping) await ServeAgain(treat, cover);
        await Finale();
        cover?.Show();                               // for a moment, to be measured
        partyPlace?.IsVisible = true;
        party = new(this, treat, cover, treat is null ? null : Taste(treat), Friends);
        await party.Run();
        App.Load(WayOut);
    }

    /// <summary>Who has eaten all wants more, and down it comes.</summary>
    async Task ServeAgain(Thing treat, Cover? cover)
    {
        treat.IsVisible = false;
        cover?.IsVisible = false;
        Alongside(Guest.Says(App.Playing!.Tile, Voices.MorePlease));
        Alongside(InARow(Friends, 0.15f, static friend => friend.Hop(40)));
        await After(0.4f);
        cover?.IsVisible = true;
        await treat.DropIn();
    }

    /// <summary>What still flies or pours gets there first, in a hurry.</summary>
    async Task LetAllArrive()
    {
        const float hurry = 3, longest = 3;
        var (closing, latest) = (CloseOffers(), Clock.Now + longest);
        Clock.Rate = hurry;
        await Until(() => closing.IsCompleted && !IsFlying(Treat ?? Dish) || Clock.Now >= latest);
        Clock.Rate = 1;

        static bool IsFlying(Thing thing) => thing.Children.Any(static part => part.IsOnTop && part.IsShown || IsFlying(part));
    }
}
