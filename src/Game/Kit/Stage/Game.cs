namespace Pipkin.Kit;

/// <summary>One game of the collection: its panels follow one another, and its controls lead out of it at any time.</summary>
public abstract partial class Game : Screen
{
    readonly Curtain curtain;
    readonly Controls controls;
    readonly Haste haste;
    readonly HashSet<Thing> untouched = [];          // since they came to the table
    readonly Particles startled;
    Panel[] panels = [];
    bool isFinished, isOpen;                         // isOpen: no curtain has fallen since the last table

    /// <param name="plate">What the dish is made or served on.</param>
    protected Game(App app, Picture backdrop, Faces? guest = null, Picture? plate = null, float width = 760) : base(backdrop)
    {
        (App, Kitchen) = (app, Room.Of(backdrop));
        Guest = new(this, guest ?? Faces.Rabbit, 480, 150, 330, Layers.Friends) { IsVisible = false };
        Pipkin = new(this, Outfit is { } outfit ? Faces.PipkinIn(outfit) : Faces.Pipkin, 60, 150, 330, Layers.Friends);
        Dish = new(this, plate ?? Vessels.PlateWhite, 0, -250, width) { IsVisible = false };
        controls = new(this, app);
        haste = new(this);
        Celebration = new(this, Joy);
        startled = new(this, Sprays.Startled(Joy ?? Garden.Butterfly), order: Layers.Friends - 1);
        curtain = (Kitchen.Curtain ?? Curtains.Cloth(Palette.Teal))(this);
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
    public Celebration Celebration { get; }
    internal Room Kitchen { get; }
    /// <summary>From where the child sees the table just now.</summary>
    public View View { get; private set; } = View.Usual;
    /// <summary>Whether all that is made lies flat on the dish, as a pizza does: from above it is seen nearly round.</summary>
    protected internal virtual bool ServesFlat => false;
    internal Vector2 Perspective => new(1, ServesFlat ? View.Steep : 1);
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
    /// <summary>What flies up when something is done. Stars do, if nothing else does.</summary>
    protected virtual Picture? Joy => Kitchen.Joy;
    /// <summary>What Pipkin has put on for it. He is a cook, if nothing else.</summary>
    protected virtual Outfit? Outfit => null;
    /// <summary>Who looks out from behind the button that leads on.</summary>
    protected internal virtual Picture? Herald => null;
    /// <summary>Where the child may choose the next game.</summary>
    protected virtual string WayOut => Selection.SceneName;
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
        if (invite is not null) RunInStage(invite);
        if (thing is null or { IsFixed: true } && place.Y > View.Back) startled.Burst(2, place);
        if (IsWatched) haste.Push();
        for (; thing is not null; thing = thing.Parent)
            if (thing.WhenTouched is { } answer) RunInStage(answer);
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

    /// <summary>How what the child has tapped on a shelf gets to its place on the dish, as quickly as it taps: nobody waits for it.</summary>
    /// <param name="piece">It belongs to the dish already.</param>
    /// <param name="seconds">That a plain arc would take.</param>
    protected internal virtual Task Deliver(Bit piece, Vector2 place, float seconds) => piece.JumpTo(place, 200 * seconds, seconds);

    /// <summary>How a layer comes down on a stack: the child may already take the next one.</summary>
    /// <param name="size">That it has there.</param>
    protected internal virtual async Task Pile(Image layer, Vector2 place, float size)
    {
        layer.ScaleTo(size, 0.25f);
        layer.TurnTo(0, 0.25f);
        await layer.MoveTo(place + new Vector2(0, 90), 0.25f);
        await layer.MoveTo(place, 0.12f, ease: Ease.In);
    }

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

    internal async Task Run(Panel panel, Func<Task> steps)
    {
        controls.Open();
        if (panel == panels[Beginning] && EventName is not null) App.LogEvent($"N {EventName} Mode Start");
        Look(panel.View, isOpen ? 0.5f : 0);
        isOpen = !panel.EndsBehindCurtain;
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

    /// <summary>From now on the child sees everything from there.</summary>
    internal void Look(View view, float seconds = 0)
    {
        if (view == View) return;
        var (size, edge) = (view.Friend / View.Friend, View.Back);
        View = view;
        controls.MakeRoom(view);
        if (Wall is not null) view.Show(Wall, seconds);
        foreach (var friend in Friends.Append(Pipkin).Append(Guest).Distinct().Where(friend => friend.Parent == this))
        {
            var (place, scale) = (new Vector2(view.Beside(friend.Position.X), view.Back + size * (friend.Position.Y - edge)), size * friend.Scale);
            friend.ScaleTo(scale, seconds);
            if (seconds == 0) friend.Scale = scale;  // its table is laid for that size
            if (friend.IsVisible && seconds > 0) friend.MoveTo(place, seconds);
            else friend.Position = place;            // its table may send it somewhere else at once
        }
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
}
