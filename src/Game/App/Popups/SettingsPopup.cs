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
        parents = new Image(Panel, Interface.ButtonWideTeal, 0, -200, 430);
        if (app.Backstage.Switches.StorePage is not null) rateButton = new Image(Panel, Interface.ButtonStar, 330, -200, 110);
        if (controls is not null)
        {
            homeButton = new Image(Panel, Interface.ButtonHome, -425, -200, 110);
            backButton = new Image(Panel, Interface.ButtonBack, -295, -200, 110);
        }
        _ = new Label(parents, "For grown-ups", 0, 9, 31, SKColors.White, Palette.Teal.Line);
    }

    protected override void Opened() => app.Backstage.Values.MarkFirstSettings();

    protected override Task Steps()
    {
        Allow(sounds.Switch.Pressed().TakesBack(), sounds.Toggle);
        Allow(music.Switch.Pressed().TakesBack(), music.Toggle);
        Allow(parents.Pressed().TakesBack(), () => Loop.Open(new ConsentForm(app)));
        if (homeButton is not null) Allow(homeButton.Pressed().Leaves(), controls!.GoHome);
        if (backButton is not null) Allow(backButton.Pressed().Leaves(), controls!.GoBack);
        if (rateButton is not null) Allow(rateButton.Pressed().TakesBack(), () => Loop.Open(new StoreGate(app.Backstage.Links, app.Backstage.Switches.StorePage!)));
        return Task.CompletedTask;
    }
}
