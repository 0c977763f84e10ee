using System.Diagnostics;
using Pipkin.Games;
using Pipkin.Services;
using SkiaSharp;
namespace Pipkin;

/// <summary>The game in its window, until it is closed.</summary>
public sealed class Show : IDisposable
{
    static readonly SKColor sky = new(0x7C, 0xCF, 0xF5);
    readonly PictureStore pictures = new();
    readonly Painter painter;
    readonly Loop loop;
    readonly App app;
    Scene? seen;

    Show(string scene, int stage, string? folder, Mixer mixer, Action<string> log)
    {
        loop = new(mixer, log) { Hints = new(Interface.HintHand) };
        app = new(loop, new(Catalogue.Games, folder, Window.Browse, log, photos: folder is null ? null : Photos.UserFolder), Catalogue.Games);
        app.Open(scene);
        mixer.IsAsleep = true;
        new MachineChild(loop).SkipTo(stage);
        mixer.IsAsleep = false;
        painter = new(pictures);
        app.Made += painter.Prepare;
        app.IsDrawing = () => pictures.IsBusy;
        painter.Prepare(loop.Top!);
    }

    public static int Run(Options options)
    {
        Action<string> log = Log.Write;
        PictureStore.WarmUp();
        using var mixer = new Mixer(log);
        // A window takes its time to open, and the first screen to be drawn: they do so side by side.
        var scene = SceneNamed(options.Scene);
        var folder = options.Frames is null ? StoredValues.UserFolder("Pipkin") : null;      // who measures leaves the player's values alone
        var making = Task.Run(() => new Show(scene, options.Stage, folder, mixer, log));
        using var window = Window.Open("Pipkin's Kitchen", log);
        window.BarColour = sky;
        window.RunsFree = true;                      // the first picture doesn't wait for the plain sky to have had its time
        window.Draw(static _ => { });
        window.RunsFree = false;
        if (options.Frames is not null) Frames.Tell("first frame");
        using var show = making.GetAwaiter().GetResult();
        show.Play(window, options.Frames is { } count ? new(count) : null);
        return 0;
    }

    /// <summary>Games go by the name of their scene or of their tile. All begins with the splash.</summary>
    public static string SceneNamed(string? name) => name switch
    {
        null => "Splash",
        "Splash" or "MainMenu" or "Album" or "Selection" or MakersStreet.SceneName => name,
        _ => Catalogue.Games.FirstOrDefault(game => game.Scene == name || game.Name.Equals(name, StringComparison.OrdinalIgnoreCase))?.Scene
            ?? throw new ArgumentException($"There is no scene or game called \"{name}\"."),
    };

    void Play(Window window, Frames? frames)
    {
        Action<SKCanvas> paint = canvas => Iris.Paint(loop, painter, canvas, window.IsSoftware);
        var last = Stopwatch.GetTimestamp();
        while (!app.IsOver && frames is not { AreDone: true })
        {
            try
            {
                while (window.Read(out var input))
                    if (!Answer(input)) return;
                var before = last;
                last = Stopwatch.GetTimestamp();
                loop.Mixer.IsPaused = !window.IsSeen;      // nobody looks: nothing goes on
                if (window.IsSeen) loop.Frame((float)Stopwatch.GetElapsedTime(before, last).TotalSeconds);
            }
            catch (Exception error) { loop.Fail(error); }
            if (loop.Scenes is [var scene, ..] && scene != seen) Reveal(scene);
            window.Draw(paint);
            frames?.Add();
        }
        if (frames is not null) Console.WriteLine(frames);
    }

    // The last picture of the old scene stays in the window until all of the new one is there.
    void Reveal(Scene scene)
    {
        seen = scene;
        painter.Prepare(scene);
        while (pictures.IsBusy) Thread.Sleep(1);
        pictures.Sweep();
    }

    /// <summary>False when the window is to close.</summary>
    bool Answer(Input input)
    {
        switch (input.Kind)
        {
            case InputKind.Press: loop.Pointer.Press(input.Point); break;
            case InputKind.Move: loop.Pointer.Move(input.Point); break;
            case InputKind.Release: loop.Pointer.Release(); break;
            case InputKind.FocusLost: loop.Pointer.LetGo(); app.Pause(); break;
            case InputKind.FocusGained: app.Resume(); break;
            case InputKind.Close: app.Pause(); break;
            case InputKind.Scroll: loop.Pointer.Scroll(input.Point, input.Amount); break;
            case InputKind.Back: loop.Back(); break;
        }
        return input.Kind != InputKind.Close;
    }

    public void Dispose()
    {
        app.Backstage.Dispose();
        painter.Dispose();
        pictures.Dispose();
    }
}
