using System.Diagnostics;
namespace Pipkin.Bench;

/// <summary>How long this program takes from its start until it says that it shows something.</summary>
static class Startup
{
    const int Starts = 15;

    /// <summary>The medians for an empty window, for the first frame of the game and for its complete title, in milliseconds.</summary>
    public static (double Empty, double Frame, double Title) Measure(string emptyWindow)
    {
        // By turns, as the frames.
        var starts = Enumerable.Range(0, Starts).Select(_ => (Empty: Start("empty", emptyWindow), Game: Start("game"))).ToArray();
        return (starts.Median(start => start.Empty[0]), starts.Median(start => start.Game[0]), starts.Median(start => start.Game[1]));
    }

    /// <summary>When each line was said.</summary>
    static List<double> Start(params string[] arguments)
    {
        var clock = Stopwatch.StartNew();
        using var process = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, arguments) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        List<double> times = [];
        while (process.StandardOutput.ReadLine() is not null) times.Add(clock.Elapsed.TotalMilliseconds);
        process.WaitForExit();
        return process.ExitCode == 0 ? times : throw new InvalidOperationException($"{arguments[0]}: {process.StandardError.ReadToEnd()}");
    }
}
