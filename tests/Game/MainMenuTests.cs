/*
 * Checks the way from the splash over the menu to the selection, with all that is asked or set
 * there: consent, the sum for parents, volumes, the gift and leaving. Helpers find the first shown
 * thing of a name in the scene on top, tap it and wait a second, so a test reads as a row of taps.
 * What has to outlast a scene or a launch is read from the Backstage, which the tests hand on to a
 * new App or a new Consent.
 */
using Pipkin.Art;
using Pipkin.Services;
namespace Pipkin.Tests;

/// <summary>The way from the start of the program to the selection screen, and what can be set on it.</summary>
public sealed class MainMenuTests
{
    readonly Rehearsal rehearsal = new("Splash");

    Loop Loop => rehearsal.Loop;
    App App => rehearsal.App;
    Backstage Backstage => App.Backstage;

    [Theory]
    [InlineData(ConsentAnswer.None, "")]
    [InlineData(ConsentAnswer.Given, "EnterMainMenu MM_Play EnterMode_Selection")]
    public void A_child_comes_from_the_splash_to_the_selection(ConsentAnswer answer, string events)
    {
        Backstage.Consent.Answer = answer;
        // The splash is kept in a variable because its clock is read after the menu has taken its
        // place.
        var (splash, child) = (Loop.Top!, new MachineChild(Loop));
        Assert.Null(child.PlayUntil(() => Loop.Top is MainMenu));
        Assert.InRange(splash.Clock.Now, 1, 2);
        Assert.Null(child.PlayUntil(() => Loop.Top is Selection));
        // Events are noted only with consent, whereas the stored numbers below are the same for
        // both answers.
        Assert.Equal(events, string.Join(' ', Backstage.Analytics.Events));
        Assert.Equal((1, 1), (Backstage.Stored.Ints.Get("IsFirst", 0), Backstage.Stored.Ints.Get("Level1", 0)));
        Assert.True(Backstage.Stored.Ints.Has("firstopen"));
    }

    [Theory]
    [InlineData(0, "Yes", ConsentAnswer.Given)]
    [InlineData(0, "No", ConsentAnswer.Refused)]
    [InlineData(1, "Yes", ConsentAnswer.None)]
    public void Only_who_solves_the_sum_is_asked(int mistake, string answer, ConsentAnswer expected)
    {
        Loop.Wait(8);
        Assert.IsType<MainMenu>(Loop.Top);           // a first launch begins with play
        // Once a game was opened, the menu loaded after it shows the sum; the menu before stayed
        // alone on top for eight seconds.
        App.Open("Turkey");
        App.Load("MainMenu");
        Loop.Wait(8);
        Solve(mistake);
        // After a wrong sum no question follows, so there is nothing to tap and the answer stays
        // None.
        if (mistake == 0) Tap(answer);
        Assert.IsType<MainMenu>(Loop.Top);           // there is no second try
        Assert.Equal(expected, Backstage.Consent.Answer);
        App.Open("MainMenu");
        Loop.Wait(3);
        Assert.IsType<MainMenu>(Loop.Top);
        // A new Consent over the same stored values plays the next launch. It must know that the
        // question was put, even where no answer came of it.
        Assert.True(new Consent(Backstage.Stored).WasAsked);          // nor does it come at the next launch
    }

    [Fact]
    public void A_parent_turns_all_cards_off_for_good()
    {
        OpenMenu();
        // Has to follow OpenMenu, which sets the answer to Refused; the event checked below needs
        // consent.
        Backstage.Consent.Answer = ConsentAnswer.Given;
        Tap(Interface.ButtonSettings.Name);
        Tap(Interface.ButtonWideTeal.Name);
        Solve(mistake: 0);
        Tap("No cards, ever");
        Assert.Equal(1, Backstage.Stored.Ints.Get("removeAds", 0));
        Assert.Contains("UserBuyInAppToRemoveAllAds", Backstage.Analytics.Events);
        Assert.DoesNotContain(All<Label>(), label => label.Text == "No cards, ever" && label.IsShown);
    }

    [Theory]
    [InlineData(0, "https://example.org/app?id=7&from=game")]
    [InlineData(1, null)]
    public void Only_who_solves_the_sum_comes_to_the_store(int mistake, string? expected)
    {
        string? opened = null;
        // A Backstage of its own, so that the page to be opened lands in a variable and no browser
        // starts.
        var backstage = new Backstage([], browse: page => { opened = page; return true; });
        // The address holds further equals signs, and the whole of it must come through as the
        // value.
        Assert.True(backstage.Switches.Read("store = https://example.org/app?id=7&from=game"));
        Loop.GoTo(() => new SettingsPopup(new(Loop, backstage, [])));
        Loop.Wait(1);
        Tap(Interface.ButtonStar.Name);
        // The star by itself opens nothing, as the sum comes first.
        Assert.Null(opened);
        Solve(mistake);
        Assert.Equal(expected, opened);
    }

    [Fact]
    public void Volumes_are_heard_at_once_and_found_again()
    {
        OpenMenu();
        Tap(Interface.ButtonSettings.Name);
        Tap(Interface.ButtonSoundOn.Name);
        var music = All<Slider>().Last();
        Loop.Pointer.Press(music.Place);
        // Far beyond the end of the slider, so the volume has to stop at 1.
        Loop.Pointer.Move(music.Place + new Vector2(2000, 0));
        Loop.Pointer.Release();
        Assert.Equal((false, 1), (Loop.Mixer.EffectsOn, Loop.Mixer.MusicVolume));

        Loop.Top!.Back();
        Loop.Wait(1);
        Tap(Interface.ButtonSettings.Name);
        Assert.Equal((1, true), (All<Slider>().Last().Value, All<Image>().Any(image => image.Picture == Interface.ButtonSoundOff)));
        // A second loop and App over the same Backstage play the next launch, which must take its
        // volumes from what was stored.
        var nextLaunch = new Loop(Mixer.Silent);
        _ = new App(nextLaunch, Backstage, []);
        Assert.Equal((false, true, 1), (nextLaunch.Mixer.EffectsOn, nextLaunch.Mixer.MusicOn, nextLaunch.Mixer.MusicVolume));
    }

    [Fact]
    public void The_purse_shows_what_was_in_the_gift()
    {
        OpenMenu();
        Tap("Gift");
        Loop.Wait(4);
        Assert.Equal(150, Backstage.Values.TotalCoins);
        Assert.Contains(All<Label>(), label => label.Text == "150");
        Assert.DoesNotContain(All<Thing>(), thing => thing.Name == "Gift" && thing.IsShown);
    }

    [Fact]
    public void Leaving_is_asked_first()
    {
        OpenMenu();
        Loop.Top!.Back();
        Loop.Wait(1);
        // In this question the play button means to stay, and the exit button to leave. Both are
        // tried, so the question has to come a second time.
        Tap(Interface.ButtonPlay.Name);
        Assert.Equal((true, false), (Loop.Top is MainMenu, App.IsOver));
        Loop.Top!.Back();
        Loop.Wait(1);
        Tap(Interface.ButtonExit.Name);
        Assert.True(App.IsOver);
    }

    [Theory]
    [InlineData(InputKind.FocusGained, false)]
    [InlineData(InputKind.Press, false)]             // some systems don't tell that the player is back
    [InlineData(InputKind.Move, true)]               // the mouse only passes over it
    public void The_game_goes_on_as_soon_as_the_player_is_back(InputKind then, bool isAway)
    {
        App.Answer(new(InputKind.FocusLost));
        Assert.True(App.IsAway);
        App.Answer(new(then));
        Assert.Equal(isAway, App.IsAway);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void Home_asks_who_has_made_something(int steps, bool asks)
    {
        App.Open("Turkey");
        var (game, child) = (Loop.Top, new MachineChild(Loop));
        // Counts only the calls of Step that return true, so the loop goes on until that many
        // steps were really made.
        for (var done = 0; done < steps;) if (child.Step()) done++;
        Tap(Interface.ButtonHome.Name);
        // After two steps the home button leads away at once. After three it asks, and whoever
        // stays must find the very same game on top.
        if (asks)
        {
            Tap(Interface.ButtonPlay.Name);
            Assert.Same(game, Loop.Top);
            Tap(Interface.ButtonHome.Name);
            Tap(Interface.ButtonExit.Name);
        }
        Loop.Wait(1);
        Assert.IsType<Selection>(Loop.Top);
    }

    [Theory]
    [InlineData("Selection", typeof(MainMenu))]
    [InlineData("Turkey", typeof(Selection))]
    public void Settings_are_reached_from_everywhere_and_lead_home(string scene, Type home)
    {
        Backstage.Consent.Answer = ConsentAnswer.Refused;
        App.Open(scene);
        Loop.Wait(1);
        Tap(Interface.ButtonSettings.Name);
        Tap(Interface.ButtonMusicOn.Name);
        Assert.False(Loop.Mixer.MusicOn);
        // Back leads to the menu from either scene. Home depends on where the settings were
        // opened: from the selection to the menu, from a game to the selection.
        Tap(Interface.ButtonBack.Name);
        Assert.IsType<MainMenu>(Loop.Top);
        App.Open(scene);
        Loop.Wait(1);
        Tap(Interface.ButtonSettings.Name);
        Tap(Interface.ButtonHome.Name);
        Assert.IsType(home, Loop.Top);
    }

    [Fact]
    public void A_restless_child_delays_the_menu_but_never_breaks_it()
    {
        for (var seed = 1; seed <= 3; seed++)
            Assert.Null(new Rehearsal("MainMenu", seed: seed).Play(fidgets: 150));
    }

    IEnumerable<T> All<T>() => Under(Loop.Top!).OfType<T>();
    /// <summary>
    /// Yields a thing before what lies beneath it, so First meets a parent ahead of its children.
    /// </summary>
    static IEnumerable<Thing> Under(Thing thing) => thing.Children.SelectMany(Under).Prepend(thing);

    /// <summary>
    /// Sets consent to Refused before the menu opens, so a test that needs another answer must set
    /// it after this call.
    /// </summary>
    void OpenMenu()
    {
        Backstage.Consent.Answer = ConsentAnswer.Refused;
        App.Open("MainMenu");
        Loop.Wait(2);
    }

    /// <summary>
    /// Finds the sum by the word in its label and taps the result digit by digit, less the mistake:
    /// if 42 is right, a mistake of 1 taps 4 and then 1.
    /// </summary>
    void Solve(int mistake)
    {
        foreach (var digit in $"{Parent.Solve(All<Label>().First(label => label.Text.Contains(" times ")).Text) - mistake}") Tap($"{digit}");
        Loop.Wait(1);
    }

    void Tap(string name)
    {
        // First throws when nothing shown bears the name, so each tap also checks that its button
        // is there.
        Loop.Tap(All<Thing>().First(thing => thing.Name == name && thing.IsShown));
        Loop.Wait(1);
    }
}
