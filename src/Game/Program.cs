using Pipkin;
using Pipkin.Games;
using Pipkin.Services;
using SkiaSharp;

try
{
    return Options.Read(args) switch
    {
        { WantsHelp: true } => Tell(Options.Help),
        { Play: not null } options => Play(options),
        { Shot: not null } options => Draw(options),
        var options => Show.Run(options),
    };
}
catch (Exception problem) when (problem is ArgumentException or NoDisplay or IOException or UnauthorizedAccessException)
{
    Log.Write(problem.Message);
    return 1;
}

static int Tell(string text)
{
    Console.WriteLine(text);
    return 0;
}

static int Draw(Options options)
{
    var rehearsal = new Rehearsal(Show.SceneNamed(options.Scene), static line => { if (line.StartsWith("error")) Log.Write(line); });
    rehearsal.SkipTo(options.Stage);
    foreach (var name in options.Do) rehearsal.Take(name);
    rehearsal.Wait(options.At);
    using var shot = new Shot();
    using var image = shot.Take(rehearsal.Loop);
    Shot.Save(image, options.Shot!);
    return 0;
}

static int Play(Options options)
{
    var (finished, stuck) = (0, 0);
    foreach (var scene in options.Play == "all" ? Catalogue.Games.Select(game => game.Scene) : [Show.SceneNamed(options.Play)])
    {
        var moments = new List<SKImage>();
        HashSet<string> told = [];
        var rehearsal = new Rehearsal(scene, line => { if (told.Add(line)) Console.WriteLine(line); }, seed: options.Restless ?? 1);
        rehearsal.SkipTo(options.Stage);
        var problem = rehearsal.Play((options.Sheet ?? options.Shots) is null ? null : moments.Add, film: options.Shots is not null, fidgets: options.Restless is null ? 0 : 150);
        if (options.Sheet is { } file) Shot.Save(Shot.Sheet(moments), file);
        if (options.Shots is { } folder) for (var i = 0; i < moments.Count; i++) Shot.Save(moments[i], Path.Combine(Directory.CreateDirectory(folder).FullName, $"{i:000}.png"));
        if (problem is null) finished++;
        else stuck++;
        Console.WriteLine(problem ?? $"{scene}: finished");
    }
    Console.WriteLine($"{finished} games finished, {stuck} stuck");
    return stuck == 0 ? 0 : 1;
}
