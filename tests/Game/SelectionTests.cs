/*
 * Leads from the selection screen through Loading into a game and back, among 77 made-up recipes.
 * Each recipe opens a Snack, whose single table only calls Next, so a whole round is short. The
 * tests scroll and tap by themselves or let the MachineChild play until a certain screen is on
 * top. They judge by that screen, by the app's Playing recipe, and by the analytics events or the
 * log.
 */
using Pipkin.Art;
using Pipkin.Games;
using Pipkin.Kit;
using Pipkin.Services;
namespace Pipkin.Tests;

/// <summary>The way from the selection screen into a game and back, in a catalogue as large as it will be.</summary>
public sealed class SelectionTests
{
    /// <summary>
    /// i gives each recipe its names and, by i % 7, its kind: number 47 is Dish 47, Scene 47 and
    /// Kind.All[5]. The last argument is i itself up to 19 and null from 20 on.
    /// </summary>
    static readonly Recipe[] games =
        [.. Enumerable.Range(1, 77).Select(i => new Recipe($"Dish {i}", $"Scene {i}", Kind.All[i % 7], Tiles.Waffles, app => new Snack(app), i < 20 ? i : null))];

    readonly List<string> log = [];
    readonly Rehearsal rehearsal;
    readonly MachineChild child;

    public SelectionTests()
    {
        // What the app logs ends up in the list, where the test of an unknown scene looks for its
        // error.
        rehearsal = new("Selection", log.Add, games: games);
        child = new(rehearsal.Loop);
    }

    Loop Loop => rehearsal.Loop;
    Backstage Backstage => rehearsal.App.Backstage;

    [Fact]
    public void A_child_finds_a_game_by_scrolling_plays_it_and_comes_back_to_where_it_was()
    {
        Backstage.Consent.Answer = ConsentAnswer.Given;
        rehearsal.App.Open("Selection");
        child.Wish = "Dish 47";
        Assert.Null(child.PlayUntil(() => Loop.Top is Snack));
        Assert.Equal("Scene 47", rehearsal.App.Playing?.Scene);
        Assert.Null(child.PlayUntil(() => Loop.Top is Selection));
        // The card has to be within the width of the screen again, so the scrolling wasn't lost.
        Assert.InRange(Choice("Dish 47").Place.X, -960, 960);
        // Order and number count too: the interstitial comes once, after the dish is entered and
        // before the game starts.
        Assert.Equal(
            ["EnterMode_Selection", "N_Dish_47_Mode_Enter", "Interstitial_1_Impression_Recorded",
                "N_Snack_Mode_Start", "N_Snack_Mode_End", "EnterMode_Selection"],
            Backstage.Analytics.Events);
    }

    [Fact]
    public void A_tap_on_a_card_opens_its_dish()
    {
        Backstage.Consent.Answer = ConsentAnswer.Given;
        rehearsal.App.Open("Scene 47");
        rehearsal.App.Load("Selection");
        Loop.Wait(1);
        var card = Find(Loop.Top!, "DishCard");
        // The name is read while the card's screen is still on top, to be compared with what is
        // played afterwards.
        var dish = card.All().OfType<Label>().First(label => label.Text.StartsWith("Dish")).Text;
        Loop.Tap(card);
        Assert.Null(child.PlayUntil(() => Loop.Top is Snack));
        Assert.Equal(dish, rehearsal.App.Playing?.Name);
    }

    [Fact]
    public void A_game_wrapped_as_a_present_opens_at_one_touch_and_isnt_wrapped_again()
    {
        Loop.Wait(3);
        var wrapped = Choice("Dish 7");
        Assert.True(wrapped.IsLocked);
        Loop.Tap(wrapped);
        Loop.Wait(3);
        Assert.Equal((true, "Scene 7"), (Loop.Top is Snack, rehearsal.App.Playing?.Scene));
        Assert.Null(child.PlayUntil(() => Loop.Top is Selection));
        // The dish is looked up again in the screen now on top, as the one found before may belong
        // to a closed screen.
        Assert.False(Choice("Dish 7").IsLocked);
    }

    [Fact]
    public void Neither_scrolling_nor_stopping_it_nor_a_lost_finger_chooses_a_game()
    {
        Loop.Wait(3);
        var start = Choice("Dish 21").Place;
        Loop.Pointer.Press(start);
        // Six frames of 100 each: the finger runs 600 to the left within a tenth of a second.
        for (var i = 1; i <= 6; i++)
        {
            Loop.Pointer.Move(start - new Vector2(100 * i, 0));
            Loop.Frame(1 / 60f);
        }
        Loop.Pointer.Release();
        Loop.Wait(0.1f);
        var next = Loop.Top!.All().OfType<Dish>().MinBy(dish => dish.Place.Length())!;
        // The list may still be rolling here, so this tap must only stop it. The same tap further
        // down, when all is at rest, does open the game.
        Loop.Tap(next);
        Loop.Wait(1);
        Loop.Pointer.Press(next.Place);
        Loop.Pointer.LetGo();                        // the window has lost the focus
        Loop.Wait(1);
        Assert.IsType<Selection>(Loop.Top);
        Loop.Tap(next);
        Loop.Wait(0.5f);
        Assert.IsType<Loading>(Loop.Top);
    }

    /// <summary>
    /// Work, taps and the seconds expected. Work of 9 is not waited for to its end: loading stops
    /// at about 5 by itself, at 3.4 with two taps and at 1.4 with six.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0.6f)]
    [InlineData(2, 0, 2.3f)]
    [InlineData(9, 0, 5)]
    [InlineData(9, 2, 3.4f)]
    [InlineData(9, 6, 1.4f)]
    public void Loading_takes_no_longer_than_the_work_and_goes_faster_the_more_a_child_taps(float work, int taps, float seconds)
    {
        rehearsal.App.Load("Scene 3");
        var loading = Loop.Top!;
        // The work is timed by the loading screen's own clock, the same one that is judged at the
        // end.
        rehearsal.App.IsDrawing = () => loading.Clock.Now < work;
        for (var i = 0; i < taps; i++)
        {
            Loop.Pointer.Press(new(150 * i - 400, 100 * i - 400));
            Loop.Wait(0.05f);
            Loop.Pointer.Release();
            Loop.Wait(0.1f);
        }
        Assert.Null(child.PlayUntil(() => Loop.Top is Snack));
        // More room below than above: for 5 seconds anything from 4.4 to 5.1 will do.
        Assert.InRange(loading.Clock.Now, seconds - 0.6f, seconds + 0.1f);
    }

    [Fact]
    public void An_unknown_scene_is_logged_and_leads_to_the_selection()
    {
        rehearsal.App.Load("Nowhere");
        Assert.IsType<Loading>(Loop.Top);
        Assert.Null(child.PlayUntil(() => Loop.Top is Selection));
        Assert.Contains("error: there is no scene Nowhere", log);
    }

    Dish Choice(string name) => Loop.Top!.All().OfType<Dish>().First(dish => dish.Name == name);
    static Thing Find(Thing thing, string name) => thing.All().First(found => found.Name == name);

    sealed class Snack(App app) : Game(app, Backgrounds.Kitchen)
    {
        /// <summary>
        /// Stands in the events for start and end, as in N_Snack_Mode_Start, while the event for
        /// entering bears the recipe's name.
        /// </summary>
        public override string EventName => "Snack";
        protected override Panel[] LayTables() => [new Table(this)];

        sealed class Table(Snack snack) : Panel(snack)
        {
            protected override Task Steps() => Next();
        }
    }
}
