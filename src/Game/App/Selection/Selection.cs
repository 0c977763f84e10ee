/*
 * Builds one stall for each kind that has games, side by side in a panel that scrolls by pages,
 * and lets one dish be chosen. Opened decides which stall is in view; Choosing, the only stage,
 * then runs the buttons, the hopping and the greeting beside its wait for a dish. The panel's goal
 * links these parts: it tells which stall counts as seen, and is stored for the next visit.
 */
using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin;

/// <summary>All games to choose from, in a row of shops.</summary>
public sealed class Selection : Screen
{
    public const string SceneName = "Selection";
    const float Lights = 334;
    static readonly Spray twinkles = new(Interface.Sparkle)
    {
        Width = (20, 60), Life = (0.4f, 0.8f), Speed = (0, 0), Gravity = 0, Spin = 60, Area = new(930, 5), Rate = 4,
    };
    readonly App app;
    readonly ScrollPanel panel;
    readonly Thing backButton;
    readonly Neighbour neighbour;
    readonly Controls controls;
    readonly BannerCard[] cards;
    readonly Stall[] stalls;
    readonly Dish[] dishes;

    public Selection(App app) : base(Backgrounds.SelectionScreen)
    {
        this.app = app;
        panel = new(this, 0, 0, Stall.Width, 1080) { Page = Stall.Width };
        // Kinds without games are left out, so each stall has at least one dish, which the
        // lettering of its boards and the hopping rely on.
        var kinds = Kind.All.Where(kind => app.Games.Any(game => game.Kind == kind));
        stalls = [.. kinds.Select((kind, i) => new Stall(panel.Content, kind, [.. app.Games.Where(game => game.Kind == kind)], (i + 0.5f) * Stall.Width))];
        for (var i = 0; i <= stalls.Length; i++) _ = new Image(panel.Content, Interface.StallPost, i * Stall.Width, 30, 48) { IsFixed = true };
        panel.Length = stalls.Length * Stall.Width;
        // Must come before the sorting below, which reads IsLocked: open dishes go first and,
        // within each group, those not yet played.
        foreach (var dish in stalls.SelectMany(stall => stall.Dishes)) if (!app.Backstage.Locks.IsOpen(dish.Game)) dish.Lock();
        // The hint hand takes the first in sight.
        dishes = [.. stalls.SelectMany(stall => stall.Dishes).OrderBy(dish => dish.IsLocked).ThenBy(dish => app.Played.Contains(dish.Game))];
        _ = new Particles(this, twinkles, y: Lights) { Flows = true };
        controls = new(this, app);
        backButton = new Image(this, Interface.ButtonBack, -755, -440, 120, Layers.Controls);
        cards = [new(this, app, Banner.TopLeft, -580, 450, 120), new(this, app, Banner.TopRight, 870, 450, 120)];
        neighbour = new(this, panel, stalls, 858, -110);
    }

    /// <summary>
    /// Goes by where the panel is heading, not where it is, so the keeper and the hopping dishes
    /// change as soon as a new page is aimed at.
    /// </summary>
    Stall Seen => stalls[(int)(panel.Goal / Stall.Width)];

    protected override IEnumerable<Func<Task>> Stages => [Choosing];

    protected override void Opened()
    {
        app.LogEvent("EnterMode_Selection");
        app.Backstage.Ads.Show(Banner.TopRight);
        app.Backstage.Ads.Show(Banner.TopLeft);
        app.PlayMusic(Music.Menu);
        // A later visit returns to the stored place, a first one with games already played goes to
        // the first stall that has one of them, and only a player who has played nothing sees the
        // dishes arrive.
        if (app.SelectionVisits++ > 0) panel.Show(-app.Backstage.Values.ContentValue.X);
        else if (app.Played.Count > 0) panel.Show(Array.FindIndex(stalls, stall => stall.Dishes.Any(dish => app.Played.Contains(dish.Game))) * Stall.Width);
        else foreach (var dish in dishes) dish.Arrive();
    }

    protected override void Closed() => app.Backstage.Locks.CloseAgain();

    async Task Choosing()
    {
        controls.Open();
        Allow(backButton.Pressed().TakesBack(), () => panel.Push(-1));
        Allow(neighbour.Pressed().TakesBack(), () => panel.Push(1));
        foreach (var card in cards) Allow(card.Pressed().TakesBack(), card.Close);
        Alongside(Hop());
        Alongside(Greet());
        await After(1.2f);                           // who comes from a party is still tapping
        var dish = await OneOf(dishes).Pressed().Saying(Voices.ChooseOne);
        Play(Effects.Select);
        Seen.Keeper.Cheer();
        app.LogEvent($"N_{dish.Name}_Mode_Enter");
        // Stored with its sign turned, and turned back in Opened: the third stall has the goal
        // 3840 and is kept as -3840.
        app.Backstage.Values.ContentValue = new(-panel.Goal, 0, 0);
        if (dish.IsLocked)
        {
            app.Backstage.Locks.OpenPresent(dish.Game);
            await dish.Unlock();
        }
        await After(0.3f);
        app.Load(dish.Game.Scene, fromSelection: true);
    }

    protected override void Advance(float seconds) => backButton.IsVisible = panel.Offset > 10;

    async Task Hop()
    {
        while (true)
        {
            await After(1.5f);
            // The stall is looked up anew each round, so the hopping follows the child to another
            // shop.
            await Seen.Dishes[Loop.Random.Next(Seen.Dishes.Count)].Hop(40);
        }
    }

    /// <summary>Whoever comes to a shop is greeted there.</summary>
    async Task Greet()
    {
        // The stall is remembered before the wave, so that a move made during it is noticed right
        // after and the next keeper waves without delay.
        for (var seen = Seen; ; seen = Seen)
        {
            await seen.Keeper.Wave();
            await Until(() => Seen != seen);
        }
    }
}
