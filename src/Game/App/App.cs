using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin;

/// <summary>What all screens share: the services, and the way from one screen to the next.</summary>
public sealed class App
{
    readonly Dictionary<string, Func<Scene>> screens;

    public App(Loop loop, Backstage backstage, IReadOnlyList<Recipe> games)
    {
        (Loop, Backstage, Games) = (loop, backstage, games);
        screens = Games.ToDictionary(game => game.Scene, game => (Func<Scene>)(() => game.Make(this).Laid()));
        screens["Splash"] = () => new Splash(this);
        screens[MainMenu.SceneName] = () => new MainMenu(this);
        screens[Album.SceneName] = () => new Album(this);
        screens[Selection.SceneName] = () => new Selection(this);
        screens[MakersStreet.SceneName] = () => new MakersStreet(this);
        Volumes = new(loop.Mixer, backstage.Values);
        backstage.Ads.Announced += ShowCard;
        loop.Passed += Advance;
    }

    public Loop Loop { get; }
    public Backstage Backstage { get; }
    public Volumes Volumes { get; }
    public IReadOnlyList<Recipe> Games { get; }
    /// <summary>The player has said goodbye: the window is to close.</summary>
    public bool IsOver { get; private set; }
    /// <summary>The player is at another window: the game stands still.</summary>
    public bool IsAway { get; private set; }
    /// <summary>The game that was opened last.</summary>
    public Recipe? Playing { get; private set; }
    /// <summary>Since the launch.</summary>
    public HashSet<Recipe> Played { get; } = [];
    /// <summary>How often the selection screen was opened in this launch.</summary>
    public int SelectionVisits { get; set; }

    /// <summary>Told of each scene before it opens, and of each table that is laid, so that its pictures can be drawn.</summary>
    public event Action<Thing>? Made;
    /// <summary>Whether some of them are still being drawn.</summary>
    public Func<bool> IsDrawing { get; set; } = static () => false;

    public void LogEvent(string name) => Backstage.Analytics.LogEvent(name);
    /// <param name="music">None: it fades away.</param>
    public void PlayMusic(Sound? music) => Loop.Mixer.PlayMusic(music);

    public void ShowInterstitial(bool onSelection = false) => Backstage.Ads.ShowInterstitial(onSelection);

    /// <summary>Through the loading screen, as everybody goes from the shell to a game and back.</summary>
    public void Load(string scene, bool fromSelection = false)
    {
        var isFromMenu = Loop.Scenes is [{ Name: MainMenu.SceneName }, ..];
        Backstage.Ads.EndScene();
        Loop.GoTo(() => new Loading(this, Known(scene), fromSelection, asksForAd: !isFromMenu));
    }

    /// <summary>At once.</summary>
    public void Open(string scene)
    {
        scene = Known(scene);
        Open(scene, Make(scene));
    }

    /// <summary>At once, as it was made before.</summary>
    internal void Open(string name, Scene scene)
    {
        Backstage.Ads.EndScene();
        Playing = Games.FirstOrDefault(game => game.Scene == name);
        if (Playing is not null) Played.Add(Playing);
        Loop.GoTo(() => scene);
    }

    /// <summary>A scene as it begins, not yet open.</summary>
    internal Scene Make(string scene)
    {
        var made = screens[scene]();
        Prepare(made);
        return made;
    }

    internal void Prepare(Thing thing) => Made?.Invoke(thing);

    /// <summary>To invite a child to: neither locked, nor played just now, nor on its way.</summary>
    internal Recipe AnotherGame(string? coming = null) =>
        Games.OrderBy(game => game == Playing || game.Scene == coming || !Backstage.Locks.IsOpen(game)).ThenBy(static _ => Random.Shared.Next()).First();

    /// <summary>What the player does in the window, or with it. Whoever comes back to it finds the game running.</summary>
    public void Answer(Input input)
    {
        if (input.Kind is InputKind.FocusGained or InputKind.Press or InputKind.Scroll or InputKind.Back) Resume();
        switch (input.Kind)
        {
            case InputKind.Press: Loop.Pointer.Press(input.Point); break;
            case InputKind.Move: Loop.Pointer.Move(input.Point); break;
            case InputKind.Release: Loop.Pointer.Release(); break;
            case InputKind.Scroll: Loop.Pointer.Scroll(input.Point, input.Amount); break;
            case InputKind.Back: Loop.Back(); break;
            case InputKind.FocusLost: Loop.Pointer.LetGo(); Pause(); break;
            case InputKind.Close: Pause(); Quit(); break;
        }
    }

    void Pause()
    {
        IsAway = true;
        Backstage.Ads.Pause();
        if (Playing is not null) Backstage.Locks.KeepLastPlayTime();
    }

    void Resume()
    {
        IsAway = false;
        Backstage.Ads.Resume();
    }

    public void Quit() => IsOver = true;

    void Advance(float seconds)
    {
        Backstage.Advance(seconds);
        if (Loop.Scenes.Count == 0) Open(MainMenu.SceneName);   // a script has failed, and no stage was left
    }

    string Known(string scene)
    {
        if (screens.ContainsKey(scene)) return scene;
        Loop.Log($"error: there is no scene {scene}");
        return Selection.SceneName;
    }

    void ShowCard()
    {
        if (Loop.Top is not HouseAd) Loop.Open(new HouseAd(this));
    }
}
