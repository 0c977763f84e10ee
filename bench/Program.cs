using System.Diagnostics;
using Pipkin;
using Pipkin.Bench;
using SkiaSharp;

const int Rounds = 15, Frames = 60;
switch (args)
{
    case ["empty"]: EmptyWindow.Show(); return;
    case ["game"]: Show.Run(new() { Frames = 1 }); return;
    case ["games", var count]: ManyGames.Play(int.Parse(count)); return;
}

using var window = Window.Open("Bench", Console.WriteLine);
window.RunsFree = true;
using var pictures = new PictureStore(waits: true);
using var painter = new Painter(pictures);
var loop = new Loop(Mixer.Silent);
var kitchen = new KitchenScene();
_ = loop.Open(kitchen);
var bare = new BareLoop(pictures, window.PixelSize.X / 1920);
Action<SKCanvas> drawBare = bare.Draw, drawScene = canvas =>
{
    loop.Frame(1 / 60f);
    painter.Paint(kitchen, canvas, window.IsSoftware);
};

// By turns, so that whatever else the machine does meets both.
var times = new (double Bare, double Scene)[Rounds];
var bytes = 0L;
Measure(drawBare);
Measure(drawScene);
for (var round = 0; round < Rounds; round++)
{
    var bareTime = Measure(drawBare);
    var before = GC.GetAllocatedBytesForCurrentThread();
    times[round] = (bareTime, Measure(drawScene));
    bytes += GC.GetAllocatedBytesForCurrentThread() - before;
}
var (bareFrame, sceneFrame) = (times.Median(time => time.Bare), times.Median(time => time.Scene));
Console.WriteLine($"frame: {sceneFrame:0.00} ms, bare {bareFrame:0.00} ms, ratio {sceneFrame / bareFrame:0.00} (goal 1.15)");
Console.WriteLine($"allocated in a steady frame: {bytes / (double)(Rounds * Frames):0.#} bytes (goal 0)");

Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", SDL.SDL3.SDL_GetCurrentVideoDriver());
var (empty, frame, title) = Startup.Measure();
Console.WriteLine($"first frame: {frame:0} ms, empty window {empty:0} ms, ratio {frame / empty:0.00} (goal 1.2)");
Console.WriteLine($"complete title: {title:0} ms, ratio {title / empty:0.00} (goal 1.2)");

double Measure(Action<SKCanvas> draw)
{
    var start = Stopwatch.GetTimestamp();
    for (var frame = 0; frame < Frames; frame++)
    {
        while (window.Read(out _)) { }
        window.Draw(draw);
    }
    return Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames;
}
