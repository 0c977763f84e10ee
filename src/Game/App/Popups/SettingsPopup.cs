using SkiaSharp;
namespace Pipkin;

/// <summary>How loud the game is, and the way to what parents decide.</summary>
public sealed class SettingsPopup : Board
{
    readonly App app;
    readonly VolumeRow sounds, music;
    readonly Thing parents;
    readonly Thing? rateButton, homeButton, backButton;
    readonly Controls? controls;

    /// <param name="controls">Of the screen beneath, if it isn't the main menu itself: then the popup leads there, too.</param>
    public SettingsPopup(App app, Controls? controls = null) : base(Interface.PanelWoodWide, 1240)
    {
        (this.app, this.controls) = (app, controls);
        Head("Settings", Interface.RibbonRed, Palette.Red.Line);
        sounds = new(Panel, 145, Interface.ButtonSoundOn, Interface.ButtonSoundOff, app.Volumes.Sounds, value => app.Volumes.Sounds = value);
        music = new(Panel, -28, Interface.ButtonMusicOn, Interface.ButtonMusicOff, app.Volumes.Music, value => app.Volumes.Music = value);
        if (controls is not null)
        {
            homeButton = new Image(Panel, Interface.ButtonHome, width: 165);
            backButton = new Image(Panel, Interface.ButtonBack.Recoloured(Palette.Honey, Palette.Leaf), width: 165);
        }
        parents = new Image(Panel, Interface.ButtonWideTeal, width: 430);
        if (app.Backstage.Switches.StorePage is not null) rateButton = new Image(Panel, Interface.ButtonStar, width: 110);
        _ = new Label(parents, "For grown-ups", 0, 9, 31, SKColors.White, Palette.Teal.Line);
        Line(-200, homeButton, backButton, parents, rateButton);
    }

    // Side by side round the middle, as many as there are.
    static void Line(float y, params Thing?[] buttons)
    {
        const float gap = 70;
        Thing[] shown = [.. buttons.OfType<Thing>()];
        var x = (gap - shown.Sum(static button => 2 * button.Extent.X + gap)) / 2;
        foreach (var button in shown)
        {
            button.Position = new(x + button.Extent.X, y);
            x += 2 * button.Extent.X + gap;
        }
    }

    protected override void Opened() => app.Backstage.Values.MarkFirstSettings();

    protected override Task Steps()
    {
        Allow(sounds.Switch.Pressed().TakesBack(), sounds.Toggle);
        Allow(music.Switch.Pressed().TakesBack(), music.Toggle);
        Allow(parents.Pressed().TakesBack(), () => Loop.Open(new ConsentForm(app)));
        if (homeButton is not null) Allow(homeButton.Pressed().Leaves(), controls!.GoHome);
        if (backButton is not null) Allow(backButton.Pressed().Leaves(), controls!.GoToMenu);
        if (rateButton is not null) Allow(rateButton.Pressed().TakesBack(), () => Loop.Open(new StoreGate(app.Backstage.Links, app.Backstage.Switches.StorePage!)));
        return Task.CompletedTask;
    }
}
