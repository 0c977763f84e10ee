using System.Globalization;
namespace Pipkin;

/// <summary>What can be asked of the program on the command line.</summary>
public sealed record Options
{
    public const string Help = """
        Pipkin's Kitchen. Without an option it opens its window and plays.

          --scene NAME          starts in a scene or game
          --stage N             starts at the Nth stage of it; what comes before is played quickly
          --shot FILE.png       draws a moment to a file, without a window
          --do NAMES            plays until each of these things was taken, in this order, before the moment is drawn
          --at SECONDS          the moment to draw, counted from the start of the stage or from what was done
          --play NAME|all       lets the machine child play, with --stage from there; exits with 1 if it is stuck
          --restless SEED       with --play: a restless child comes in between
          --sheet FILE.png      with --play: draws each step once, on one sheet
          --shots FOLDER        with --play: draws the whole game, some pictures a second
          --frames N            runs the window for N frames, prints frame times and memory, and quits
          --help                this text
        """;

    public string? Scene { get; init; }
    public int Stage { get; init; } = 1;
    public string? Shot { get; init; }
    public float At { get; init; } = 1;
    public string[] Do { get; init; } = [];
    public string? Play { get; init; }
    public int? Restless { get; init; }
    public string? Sheet { get; init; }
    public string? Shots { get; init; }
    public int? Frames { get; init; }
    public bool WantsHelp { get; init; }

    /// <summary>Throws with a sentence for the user where it makes no sense.</summary>
    public static Options Read(ReadOnlySpan<string> words) => words switch
    {
        [] => new(),
        ["--help" or "-h", ..] => new() { WantsHelp = true },
        ["--scene", var name, .. var rest] => Read(rest) with { Scene = name },
        ["--stage", var number, .. var rest] => Read(rest) with { Stage = Number(number) },
        ["--shot", var file, .. var rest] => Read(rest) with { Shot = file },
        ["--do", var names, .. var rest] => Read(rest) with { Do = names.Split(',', StringSplitOptions.TrimEntries) },
        ["--at", var seconds, .. var rest] => Read(rest) with { At = Seconds(seconds) },
        ["--play", var name, .. var rest] => Read(rest) with { Play = name },
        ["--restless", var seed, .. var rest] => Read(rest) with { Restless = Number(seed) },
        ["--sheet", var file, .. var rest] => Read(rest) with { Sheet = file },
        ["--shots", var folder, .. var rest] => Read(rest) with { Shots = folder },
        ["--frames", var number, .. var rest] => Read(rest) with { Frames = Number(number) },
        _ => throw new ArgumentException($"What does \"{words[0]}\" mean? --help lists all options."),
    };

    static int Number(string text) => int.TryParse(text, CultureInfo.InvariantCulture, out var number) && number > 0 ? number
        : throw new ArgumentException($"\"{text}\" should be a whole number from 1.");

    static float Seconds(string text) => float.TryParse(text, CultureInfo.InvariantCulture, out var seconds) && seconds >= 0 ? seconds
        : throw new ArgumentException($"\"{text}\" should be a number of seconds.");
}
