using System.Diagnostics;
using Pipkin;
using Pipkin.Bench;
using SkiaSharp;

const int Rounds = 15, Frames = 60;
if (args is ["empty", var kind])
{
    EmptyWindow.Show(kind == "software");
    return;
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
var (bareTimes, sceneTimes) = (new double[Rounds], new double[Rounds]);
var bytes = 0L;
Measure(drawBare);
Measure(drawScene);
for (var round = 0; round < Rounds; round++)
{
    bareTimes[round] = Measure(drawBare);
    var before = GC.GetAllocatedBytesForCurrentThread();
    sceneTimes[round] = Measure(drawScene);
    bytes += GC.GetAllocatedBytesForCurrentThread() - before;
}
var (bareTime, sceneTime) = (Median(bareTimes), Median(sceneTimes));
Console.WriteLine($"frame: {sceneTime:0.00} ms, bare {bareTime:0.00} ms, ratio {sceneTime / bareTime:0.00} (goal 1.15)");
Console.WriteLine($"allocated in a steady frame: {bytes / (double)(Rounds * Frames):0.#} bytes (goal 0)");
Environment.SetEnvironmentVariable("SDL_VIDEO_DRIVER", SDL.SDL3.SDL_GetCurrentVideoDriver());
var empty = Startup.Measure(typeof(EmptyWindow), 1, "empty", window.IsSoftware ? "software" : "opengl");
var (frame, picture) = (Startup.Measure(typeof(Show), 1, "--frames", "1"), Startup.Measure(typeof(Show), 2, "--frames", "1"));
Console.WriteLine($"first frame: {frame:0} ms, empty window {empty:0} ms, ratio {frame / empty:0.00} (goal 1.3)");
Console.WriteLine($"first complete picture: {picture:0} ms, ratio {picture / empty:0.00}");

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

static double Median(double[] times) => times.Order().ElementAt(Rounds / 2);
