using System.Diagnostics;
using System.Globalization;
namespace Pipkin;

/// <summary>How long the frames of a run took.</summary>
public sealed class Frames(int count)
{
    readonly List<double> milliseconds = new(count);
    long last = Stopwatch.GetTimestamp();

    public bool AreDone => milliseconds.Count == count;

    /// <summary>Prints how long after its start the program has come so far.</summary>
    public static void Tell(string what) =>
        Console.WriteLine($"{what} after {(DateTime.Now - Process.GetCurrentProcess().StartTime).TotalMilliseconds:0} ms");

    public void Add()
    {
        if (milliseconds.Count == 0) Tell("first picture");
        var now = Stopwatch.GetTimestamp();
        milliseconds.Add(Stopwatch.GetElapsedTime(last, now).TotalMilliseconds);
        last = now;
    }

    public override string ToString()
    {
        var sorted = milliseconds.Order().ToArray();
        return string.Create(CultureInfo.InvariantCulture,
            $"{sorted.Length} frames: median {sorted[sorted.Length / 2]:0.0} ms, 99th percentile {sorted[sorted.Length * 99 / 100]:0.0} ms, " +
            $"peak memory {Process.GetCurrentProcess().PeakWorkingSet64 >> 20} MB");
    }
}
