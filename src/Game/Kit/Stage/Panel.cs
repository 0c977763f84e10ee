namespace Pipkin.Kit;

/// <summary>One table of a game. Its steps lay things where they will be seen; what others need too, its constructor lays before the first table.</summary>
public abstract class Panel : Thing
{
    readonly List<Thing> passing = [];
    readonly Image? room;

    /// <param name="backdrop">Where it is, if not in the game's own kitchen.</param>
    protected Panel(Game game, Picture? backdrop = null) : base(game)
    {
        (Game, IsFixed) = (game, true);
        if (backdrop is not null) Backdrop = backdrop;
    }

    /// <summary>The same, where the kind of table doesn't ask for it.</summary>
    public Picture Backdrop { init => room = new(Game, value, width: 1920, order: Layers.Backdrop) { IsVisible = false, IsFixed = true }; }      // behind the friends

    protected Game Game { get; }
    /// <summary>What the child makes here, if it has come this far.</summary>
    protected Item Dish => Game.Dish;

    /// <summary>Whether a break for the services may follow it.</summary>
    public bool IsFollowedByBreak { get; set; } = true;

    /// <summary>From where the child sees it.</summary>
    protected internal virtual View View => View.Usual;

    /// <summary>Whether the curtain falls after it. Where it doesn't, the table goes by itself, and no break may follow.</summary>
    protected internal virtual bool EndsBehindCurtain => true;

    public Task Begin()
    {
        if (room is not null)
        {
            room.IsVisible = true;
            View.Show(room);
        }
        return Game.Run(this, Steps);
    }

    /// <summary>What the child does here, from top to bottom.</summary>
    protected abstract Task Steps();

    /// <summary>Behind the closed curtain: what was eaten may be whole again, for the party.</summary>
    protected internal virtual void TidyUp() { }

    /// <summary>Wherever it ends up, on somebody's nose, say, it goes with this table.</summary>
    protected T Passing<T>(T thing) where T : Thing
    {
        passing.Add(thing);
        return thing;
    }

    internal void Clear()
    {
        room?.IsVisible = false;
        foreach (var thing in passing) thing.Remove();
        TidyUp();
    }

    /// <summary>These aren't there yet: they come with `Enter`, `DropIn` or `PopUp`.</summary>
    protected static void ComeLater(params Thing[] things)
    {
        foreach (var thing in things) thing.IsVisible = false;
    }

    /// <summary>All of them come, one behind the other.</summary>
    protected static async Task Enter(params Thing[] things)
    {
        foreach (var thing in things[..^1])
        {
            Alongside(thing.Enter());
            await After(0.12f);
        }
        await things[^1].Enter();
    }

    /// <summary>All of them go together.</summary>
    protected static void Leave(params Thing[] things)
    {
        foreach (var thing in things) thing.Leave();
    }

    /// <summary>The dish stands here from now on, as it was left, and never over the table's front edge.</summary>
    protected void Serve(float x, float y, float scale = 1)
    {
        Dish.PutOn(this, x, Tabletop.Keep(Dish, y, scale));
        (Dish.IsVisible, Dish.Scale, Dish.Turn) = (true, scale * Game.Perspective, 0);
    }

    /// <summary>The dish comes to the table, if it isn't there yet.</summary>
    protected async Task Fetch(float x, float y, float scale = 1)
    {
        await Dish.Done();                           // it may be about to leave
        if (Dish.Parent == this && Dish.IsVisible) return;
        Serve(x, y, scale);
        Dish.IsVisible = false;
        await Dish.Enter();
    }

    /// <summary>Where the friends stand behind this table. They go there while all else comes, and who isn't there yet enters there.</summary>
    protected void Stand(float? pipkin = null, float? guest = null)
    {
        Go(Game.Pipkin, pipkin);
        Go(Game.Guest, guest);

        void Go(Character friend, float? x)
        {
            if (x is null) return;
            var place = Game.View.Beside(x.Value);
            if (friend.IsVisible) friend.SlideTo(place);
            else friend.Position = friend.Position with { X = place };
        }
    }

    /// <summary>In the middle of work the child comes nearer, or steps back. Room and friends follow at once; what stands on the table is moved by whoever calls this.</summary>
    protected void Look(View view)
    {
        Game.Look(view, 0.5f);
        if (room is not null) view.Show(room, 0.5f);
    }

    /// <summary>From now on a small button begins the whole game anew.</summary>
    protected void OfferAnother()
    {
        var again = new Image(this, Interface.ButtonReplay, -860, -450, 105, Layers.Controls) { IsVisible = false };
        Alongside(again.PopUp());
        Allow(again.Pressed().Leaves(), Game.PlayAgain);
    }

    /// <summary>A part of the step is done: stars where it happened, and Pipkin is glad.</summary>
    protected void Cheer(Thing at)
    {
        Game.Pipkin.Cheer();
        Game.Celebration.Burst(at.Place);
        at.Squash();
    }

    /// <summary>Where looking for it is the game, the hand shows no answer for so many seconds more, from whatever the child is asked next.</summary>
    protected async Task LetThink(float seconds)
    {
        await After(0.1f);                           // by then it has been asked
        Game.Loop.Hints?.Wait(seconds);
    }

    /// <summary>The child may go on trying, and presses the tick when it is content.</summary>
    /// <param name="isShownAtOnce">Where nobody would guess that there is more to come.</param>
    protected Task Tick(bool isShownAtOnce = false) => new WayOn(this, Interface.ButtonYes).Taken(isShownAtOnce);

    /// <summary>The step is done, and this is what the child has made in it.</summary>
    protected Task Next(Thing made, bool withCamera = false)
    {
        Cheer(made);
        return Next(withCamera);
    }

    /// <summary>The child wants to go on: this is over soon.</summary>
    protected async Task Hasten(Task rest)
    {
        Game.Clock.Rate = 3;
        await rest;
        Game.Clock.Rate = 1;
    }

    /// <summary>The step is done: stars, a cheer, and the button that leads on.</summary>
    /// <param name="withCamera">The dish is finished, and the child may take pictures of it.</param>
    protected async Task Next(bool withCamera = false)
    {
        Game.Celebration.Cheer();
        Game.Pipkin.Cheer(3);
        var camera = withCamera ? new CameraButton(this, 655, -420) : null;
        camera?.Open();
        await new WayOn(this, Interface.ButtonNext).Taken();
        camera?.ScaleTo(0, 0.2f);                    // what comes now on this table isn't for the album
    }
}

/// <summary>A table that needs more of its game than all games have.</summary>
public abstract class Panel<T>(T game, Picture? backdrop = null) : Panel(game, backdrop) where T : Game
{
    protected new T Game { get; } = game;
}
