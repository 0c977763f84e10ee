using System.Diagnostics;
using Pipkin.Games;
using Pipkin.Services;
using SkiaSharp;
namespace Pipkin.Bench;

/// <summary>How much memory the program holds after a long day: one game after the other, in one window and with sound.</summary>
static class ManyGames
{
    const int Every = 5;                             // the machine child is quick: of its frames only these are painted

    public static void Play(int count)
    {
        Memory.KeepLittle();
        using var mixer = new Mixer(Console.WriteLine);
        using var window = Window.Open("Bench", Console.WriteLine);
        using var pictures = new PictureStore();
        using var painter = new Painter(pictures);
        window.RunsFree = true;
        var loop = new Loop(mixer);
        var app = new App(loop, new Backstage(Catalogue.Games), Catalogue.Games);
        var child = new MachineChild(loop);
        var frames = 0;
        Scene? seen = null;
        Action<SKCanvas> paint = canvas => painter.Paint(loop.Top!, canvas, window.IsSoftware);
        loop.Passed += _ =>
        {
            if (frames++ % Every != 0 || loop.Scenes is not [var scene, ..]) return;
            if (scene != seen) painter.Await(seen = scene);
            while (window.Read(out var _)) { }
            window.Draw(paint);
        };
        for (var played = 1; played <= count; played++)
        {
            app.Open(Catalogue.Games[(played - 1) % Catalogue.Games.Count].Scene);
            var game = loop.Top!;
            if (child.PlayUntil(() => !game.IsOpen) is { } problem) throw new InvalidOperationException(problem);
            if (played == 1 || played % 10 == 0) Console.WriteLine($"after {played} games: {Megabytes()} MB");
        }
    }

    static long Megabytes()
    {
        using var program = Process.GetCurrentProcess();
        return program.WorkingSet64 >> 20;
    }
}
