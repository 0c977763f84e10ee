using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin;

/// <summary>What all screens share: the services, and the way from one screen to the next.</summary>
public sealed class App
{
    readonly Dictionary<string, Func<Scene>> screens;

    public App(Loop loop, Backstage backstage)
    {
        (Loop, Backstage) = (loop, backstage);
        screens = Catalogue.Games.ToDictionary(game => game.Scene, game => (Func<Scene>)(() => game.Make(this)));
    }

    public Loop Loop { get; }
    public Backstage Backstage { get; }
    /// <summary>The game that was opened last.</summary>
    public Recipe? Playing { get; private set; }

    public void LogEvent(string name) => Backstage.Analytics.LogEvent(name);
    public void PlayMusic(Sound music) => Loop.Mixer.PlayMusic(music);
    public void ShowInterstitial() => Backstage.Ads.ShowInterstitial();

    /// <summary>Through the loading screen, as everybody goes from the shell to a game and back.</summary>
    public void Load(string scene, bool fromSelection = false) => Open(scene);

    /// <summary>At once.</summary>
    public void Open(string scene)
    {
        Backstage.Ads.EndScene();
        Playing = Catalogue.Games.FirstOrDefault(game => game.Scene == scene);
        if (screens.TryGetValue(scene, out var make)) Loop.GoTo(make);
        else Loop.Log($"error: there is no scene {scene}");
    }

    public void Advance(float seconds)
    {
        Loop.Frame(seconds);
        Backstage.Advance(seconds);
    }
}
