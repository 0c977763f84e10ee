namespace Pipkin.Kit;

/// <summary>The way home and the settings, at the upper left of a screen. Who has made something is asked before it is lost.</summary>
public sealed class Controls : Thing
{
    const int Enough = 3;
    readonly App app;
    readonly Thing homeButton, settingsButton;
    int steps;

    public Controls(Screen screen, App app) : base(screen, order: Layers.Controls)
    {
        (this.app, IsOnTop) = (app, true);           // what flies away passes behind them
        homeButton = new Image(this, Interface.ButtonHome, -875, 455, 120);
        settingsButton = new Image(this, Interface.ButtonSettings, -735, 455, 120);
    }

    /// <summary>Where heads are as large as the room, one is below the other: beside each other they would hide a face.</summary>
    internal void MakeRoom(View view) => settingsButton.Position = view.Friend > 1 ? new(-875, 320) : new(-735, 455);

    /// <summary>Called by each stage.</summary>
    public void Open()
    {
        Allow(homeButton.Pressed().Leaves(), GoHome);
        Allow(settingsButton.Pressed().Leaves(), () => Scene.Loop.Open(new SettingsPopup(app, this)));
    }

    /// <summary>Something was done that leads on in the game, if perhaps not in the way that the hand shows.</summary>
    public void Count(Offer answered)
    {
        if (answered.IsForward || !answered.IsStanding) steps++;
    }

    /// <summary>From a game to all the others, and from there to the main menu.</summary>
    internal void GoHome() => LeaveFor(Scene is Selection ? MainMenu.SceneName : Selection.SceneName);

    internal void LeaveFor(string scene) => Leave(() => app.Load(scene));

    /// <summary>Straight to the main menu.</summary>
    internal void GoToMenu() => Leave(() => app.Open(MainMenu.SceneName));

    void Leave(Action go)
    {
        if (steps < Enough) go();
        else Scene.Loop.Open(new ExitPopup(go));
    }
}
