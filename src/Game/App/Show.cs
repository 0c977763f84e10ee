using System.Diagnostics;
using Pipkin.Games;
using SkiaSharp;
namespace Pipkin;

/// <summary>The game in its window, until it is closed.</summary>
public sealed class Show : IDisposable
{
    readonly Window window;
    readonly Mixer mixer;
    readonly PictureStore pictures = new();
    readonly Painter painter;
    readonly Loop loop;
    readonly App app;
    Scene? seen;

    Show(Action<string> log)
    {
        window = Window.Open("Pipkin's Kitchen", log);
        mixer = new(log);
        painter = new(pictures);
        loop = new(mixer, log) { Hints = new(Interface.HintHand) };
        app = new(loop, new(Catalogue.Games, StoredValues.UserFolder("Pipkin"), Window.Browse, log), Catalogue.Games);
        app.Made += painter.Prepare;
    }

    public static int Run(Options options)
    {
        using var show = new Show(Console.Error.WriteLine);
        show.app.Open(SceneNamed(options.Scene));
        show.Play(options.Frames is { } count ? new(count) : null);
        return 0;
    }

    /// <summary>Games go by the name of their scene or of their tile. All begins with the splash.</summary>
    public static string SceneNamed(string? name) =>
        Catalogue.Games.FirstOrDefault(game => game.Name.Equals(name, StringComparison.OrdinalIgnoreCase))?.Scene ?? name ?? "Splash";

    void Play(Frames? frames)
    {
        Action<SKCanvas> paint = Paint;
        var last = Stopwatch.GetTimestamp();
        while (!app.IsOver && frames is not { AreDone: true })
        {
            while (window.Read(out var input))
                if (!Answer(input)) return;
            var now = Stopwatch.GetTimestamp();
            loop.Frame((float)Stopwatch.GetElapsedTime(last, now).TotalSeconds);
            last = now;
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

    void Paint(SKCanvas canvas)
    {
        foreach (var scene in loop.Scenes) painter.Paint(scene, canvas, window.IsSoftware);
    }

    /// <summary>False when the window is to close.</summary>
    bool Answer(Input input)
    {
        switch (input.Kind)
        {
            case InputKind.Press: loop.Pointer.Press(input.Point); break;
            case InputKind.Move: loop.Pointer.Move(input.Point); break;
            case InputKind.Release: loop.Pointer.Release(); break;
            case InputKind.FocusLost: loop.Pointer.Release(); app.Pause(); break;
            case InputKind.FocusGained: app.Resume(); break;
            case InputKind.Close: app.Pause(); break;
            case InputKind.Scroll: loop.Pointer.Scroll(input.Point, input.Amount); break;
            case InputKind.Back: loop.Top?.Back(); break;
        }
        return input.Kind != InputKind.Close;
    }

    public void Dispose()
    {
        app.Backstage.Dispose();
        painter.Dispose();
        pictures.Dispose();
        mixer.Dispose();
        window.Dispose();
    }
}
