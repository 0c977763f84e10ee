using Pipkin.Services;
namespace Pipkin;

/// <summary>Pipkin's front garden, from where everything begins.</summary>
public sealed class MainMenu : Screen
{
    public const string SceneName = "MainMenu";
    readonly App app;
    readonly bool isLaunch;
    readonly FrontGarden garden;
    readonly Logo logo;
    readonly Feast feast;
    readonly Host host;
    readonly Gift gift;
    readonly Thing playButton, albumButton, settingsButton, exitButton;
    readonly Image glow, play;
    readonly BannerCard[] cards;
    readonly Celebration celebration;

    public MainMenu(App app) : base(Art.Garden.Sky)
    {
        (this.app, isLaunch) = (app, app.Loop.Top is Splash);
        garden = new(this);
        logo = new(this);
        feast = new(this, app.Games, 60, -300);
        host = new(this, -690, -215);
        var purse = new Purse(this, app.Backstage.Values.TotalCoins, 395, 457);
        gift = new(this, app.Backstage.DailyReward, purse, 480, -405);
        playButton = new(this, 60, -375) { Scale = Vector2.Zero };
        glow = new(playButton, Interface.Glow, width: 520) { LetsPressesThrough = true };
        play = new(playButton, Interface.ButtonPlay, width: 300);
        albumButton = new Image(this, Interface.ButtonAlbum, 595, 455, 120);
        settingsButton = new Image(this, Interface.ButtonSettings, 735, 455, 120);
        exitButton = new Image(this, Interface.ButtonExit, 875, 455, 120);
        cards = [new(this, app, Banner.TopLeft, -890, 450, 110), new(this, app, Banner.TopRight, 880, 320, 110)];
        celebration = new(this);
    }

    protected override IEnumerable<Func<Task>> Stages => [Menu];

    protected override void Opened()
    {
        app.PlayMusic(Sounds.Music.Menu);
        app.LogEvent("EnterMainMenu");
        app.Backstage.Ads.Show(Banner.TopLeft);
        app.Backstage.Ads.Show(Banner.TopRight);
        app.Backstage.Values.MarkFirstMenu();
    }

    public override void Back()
    {
        Play(Effects.Click);
        Loop.Open(new ExitPopup(app.Quit));
    }

    async Task Menu()
    {
        garden.Open();
        if (isLaunch) celebration.Burst(new(0, -400), 50);
        Alongside(host.Arrive());
        Alongside(feast.Enjoy());
        Alongside(gift.Hop());
        Alongside(logo.Dance(pause: 5));
        Allow(host.Pressed().TakesBack(), host.Greet);
        Allow(gift.Pressed(), () =>
        {
            Alongside(host.Greet());
            return gift.Open();
        });
        foreach (var card in cards) Allow(card.Pressed().TakesBack(), card.Close);
        Allow(albumButton.Pressed().Leaves(), () => app.Open(Album.SceneName));
        Allow(settingsButton.Pressed().TakesBack(), () => Loop.Open(new SettingsPopup(app)));
        Allow(exitButton.Pressed().Leaves(), () => Loop.Open(new ExitPopup(app.Quit)));
        playButton.ScaleTo(1, 0.7f, ease: Ease.Bounce);
        await AskParent();
        await playButton.Pressed();
        app.LogEvent("MM_Play");
        Say(Voices.LetsPlay);
        celebration.Burst(playButton.Place, 40);
        Alongside(garden.Door.Answer());
        Alongside(host.Greet());
        feast.Cheer();
        await After(0.4f);
        app.Load(Selection.SceneName);
    }

    /// <summary>The first launch begins with play: the question can wait until a game is over, and then it comes once.</summary>
    async Task AskParent()
    {
        var isDue = app.Backstage.Consent is { Answer: ConsentAnswer.None, WasAsked: false } && app.Backstage.Locks.HasPlayed;
        Loop.Log(isDue ? "CheckConsent.." : "Consent are not required Here");
        if (isDue) await Loop.Open(new ConsentForm(app));
    }

    protected override void Advance(float seconds)
    {
        var breath = MathF.Sin(Clock.Now * 3.2f);
        play.Scale = new(1 + 0.04f * breath);
        glow.Opacity = 0.75f + 0.25f * breath;
    }
}
