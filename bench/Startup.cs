using System.Diagnostics;
namespace Pipkin.Bench;

/// <summary>How long a program takes from its start until it says that its first frame is shown.</summary>
static class Startup
{
    public const string FirstFrame = "first frame";
    const int Starts = 7;

    /// <summary>The median of a few starts, in milliseconds.</summary>
    public static double Measure(string program, params string[] arguments)
    {
        var times = new double[Starts];
        foreach (ref var time in times.AsSpan())
        {
            var clock = Stopwatch.StartNew();
            using var process = Process.Start(new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardOutput = true })!;
            string? line;
            do line = process.StandardOutput.ReadLine();
            while (line is not null && line != FirstFrame);
            time = clock.Elapsed.TotalMilliseconds;
            if (line is null) throw new InvalidOperationException($"{program} ended before its first frame.");
            process.Kill();
            process.WaitForExit();
        }
        Array.Sort(times);
        return times[Starts / 2];
    }
}
