using System.Diagnostics;
using Pipkin.Games;
namespace Pipkin;

/// <summary>The game in its window, until it is closed.</summary>
public static class Show
{
    public static int Run(Options options)
    {
        using var window = Window.Open("Pipkin's Kitchen", Console.Error.WriteLine);
        using var mixer = new Mixer(Console.Error.WriteLine);
        using var pictures = new PictureStore();
        using var painter = new Painter(pictures);
        var loop = new Loop(mixer, Console.Error.WriteLine) { Hints = new(Interface.HintHand) };
        var app = new App(loop, new(Catalogue.Games, log: Console.Error.WriteLine));
        app.Open(SceneNamed(options.Scene));
        var clock = Stopwatch.StartNew();
        var last = clock.Elapsed;
        for (var frame = 0; frame != options.Frames; frame++)
        {
            while (window.Read(out var input)) if (!Answer(input, loop)) return 0;
            var now = clock.Elapsed;
            app.Advance((float)(now - last).TotalSeconds);
            last = now;
            window.Draw(canvas => { foreach (var scene in loop.Scenes) painter.Paint(scene, canvas, window.IsSoftware); });
        }
        return 0;
    }

    /// <summary>Games go by their scene's or their tile's name.</summary>
    public static string SceneNamed(string? name) =>
        Catalogue.Games.FirstOrDefault(game => name is null || name.Equals(game.Name, StringComparison.OrdinalIgnoreCase))?.Scene ?? name!;

    static bool Answer(Input input, Loop loop)
    {
        switch (input.Kind)
        {
            case InputKind.Press: loop.Pointer.Press(input.Point); break;
            case InputKind.Move: loop.Pointer.Move(input.Point); break;
            case InputKind.Release or InputKind.FocusLost: loop.Pointer.Release(); break;
            case InputKind.Scroll: loop.Pointer.Scroll(input.Point, input.Amount); break;
            case InputKind.Back: loop.Top?.Back(); break;
            case InputKind.Close: return false;
        }
        return true;
    }
}
