using System.Diagnostics;
using Pipkin.Games;
using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>The game in its window, until it is closed.</summary>
public sealed class Show : IDisposable
{
    const int IconWidth = 128;
    static readonly SKColor sky = new(0x7C, 0xCF, 0xF5);
    readonly PictureStore pictures = new();
    readonly Painter painter;
    readonly Loop loop;
    readonly App app;
    Scene? seen;

    Show(string scene, int stage, Backstage backstage, Mixer mixer, Action<string> log)
    {
        loop = new(mixer, log) { Hints = new(Interface.HintHand, Sayings.Like) };
        app = new(loop, backstage, Catalogue.Games);
        app.Open(scene);
        mixer.IsAsleep = true;
        new MachineChild(loop).SkipTo(stage);
        mixer.IsAsleep = false;
        painter = new(pictures);
        app.Made += painter.Prepare;
        app.IsDrawing = () => pictures.IsBusy;
        painter.Prepare(loop.Top!);
        pictures.Prepare(Interface.Icon, IconWidth);
    }

    public static int Run(Options options)
    {
        Action<string> log = Log.Write;
        Memory.KeepLittle();
        PictureStore.WarmUp();
        using var mixer = new Mixer(log);
        var scene = SceneNamed(options.Scene);
        var folder = options.Frames is null ? StoredValues.UserFolder("Pipkin") : null;      // who measures leaves the player's values alone
        using var backstage = new Backstage(Catalogue.Games, folder, Window.Browse, log, photos: folder is null ? null : Photos.UserFolder);
        // A window takes its time to open, and the first screen to be drawn: they do so side by side.
        var making = Task.Run(() => new Show(scene, options.Stage, backstage, mixer, log));
        using var window = Window.Open("Pipkin's Kitchen", log, backstage.Values.IsFullScreen);
        window.BarColour = sky;
        window.RunsFree = true;                      // the first picture doesn't wait for the plain sky to have had its time
        var sharpness = 0f;
        window.Draw(canvas => sharpness = canvas.TotalMatrix.ScaleX);
        window.RunsFree = false;
        if (options.Frames is not null) Frames.Tell("first frame");
        using var show = making.GetAwaiter().GetResult();
        if (sharpness > 0) show.painter.Sharpness = sharpness;
        backstage.Photos.Dialog = window.ChoosePicture;
        show.Play(window, options.Frames is { } count ? new(count) : null);
        return 0;
    }

    /// <summary>Games go by the name of their scene or of their tile. All begins with the splash.</summary>
    public static string SceneNamed(string? name) => name switch
    {
        null => "Splash",
        "Splash" or MainMenu.SceneName or Album.SceneName or Selection.SceneName or MakersStreet.SceneName => name,
        _ => Catalogue.Games.FirstOrDefault(game => game.Scene == name || game.Name.Equals(name, StringComparison.OrdinalIgnoreCase))?.Scene
            ?? throw new ArgumentException($"There is no scene or game called \"{name}\"."),
    };

    void Play(Window window, Frames? frames)
    {
        Action<SKCanvas> paint = canvas => Iris.Paint(loop, painter, canvas, window.IsSoftware);
        painter.Await(seen = loop.Scenes[0]);
        window.ShowIcon(pictures.Find(Interface.Icon, IconWidth)!);
        var last = Stopwatch.GetTimestamp();
        while (frames is not { AreDone: true })
        {
            try
            {
                while (window.Read(out var input))
                {
                    if (input.Kind == InputKind.Resized) app.Backstage.Values.IsFullScreen = window.IsFullScreen;
                    app.Answer(input);
                }
                if (app.IsOver) return;
                var before = last;
                last = Stopwatch.GetTimestamp();
                var isPlaying = window.IsSeen && !app.IsAway;
                loop.Mixer.IsPaused = !isPlaying;
                if (isPlaying) loop.Frame((float)Stopwatch.GetElapsedTime(before, last).TotalSeconds);
                else
                {
                    app.Backstage.Stored.Save();
                    if (!Window.Rest()) continue;
                }
            }
            catch (Exception error) { loop.Fail(error); }
            // The last picture of the old scene stays in the window until all of the new one is there.
            if (loop.Scenes is [var scene, ..] && scene != seen) painter.Await(seen = scene);
            window.Draw(paint);
            frames?.Add();
        }
        if (frames is not null) Console.WriteLine(frames);
    }

    public void Dispose()
    {
        painter.Dispose();
        pictures.Dispose();
    }
}
