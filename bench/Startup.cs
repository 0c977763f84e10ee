using System.Diagnostics;
namespace Pipkin.Bench;

/// <summary>How long a program takes from its start until it says that it shows something.</summary>
static class Startup
{
    const int Starts = 7;

    /// <summary>The median of a few starts, in milliseconds, until the program has said this many lines.</summary>
    public static double Measure(Type partOfProgram, int lines, params string[] arguments)
    {
        var program = partOfProgram.Assembly.Location;
        var times = new double[Starts];
        foreach (ref var time in times.AsSpan())
        {
            var clock = Stopwatch.StartNew();
            using var process = Process.Start(new ProcessStartInfo("dotnet", [program, .. arguments]) { RedirectStandardOutput = true })!;
            for (var line = 0; line < lines; line++)
                if (process.StandardOutput.ReadLine() is null) throw new InvalidOperationException($"{program} ended before its first frame.");
            time = clock.Elapsed.TotalMilliseconds;
            process.WaitForExit();
        }
        Array.Sort(times);
        return times[Starts / 2];
    }
}
