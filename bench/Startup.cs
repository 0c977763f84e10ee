using System.Diagnostics;
namespace Pipkin.Bench;

/// <summary>How long this program takes from its start until it says that it shows something.</summary>
static class Startup
{
    const int Starts = 15;

    /// <summary>The medians for an empty window, for the first frame of the game and for its complete title, in milliseconds.</summary>
    public static (double Empty, double Frame, double Title) Measure()
    {
        // By turns, as the frames.
        var starts = Enumerable.Range(0, Starts).Select(_ => (Empty: Start("empty"), Game: Start("game"))).ToArray();
        return (starts.Median(start => start.Empty[0]), starts.Median(start => start.Game[0]), starts.Median(start => start.Game[1]));
    }

    /// <summary>When each line was said.</summary>
    static List<double> Start(string what)
    {
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, what) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        List<double> times = [];
        while (process.StandardOutput.ReadLine() is not null) times.Add(clock.Elapsed.TotalMilliseconds);
        process.WaitForExit();
        return process.ExitCode == 0 ? times : throw new InvalidOperationException($"{what}: {process.StandardError.ReadToEnd()}");
    }
}
