namespace Pipkin.Services;

/// <summary>A file to which lines are added beside the frame loop, one after the other. It forgets its older half when it grows too long.</summary>
sealed class Diary(string folder, Action<string> log) : IDisposable
{
    const int Longest = 1 << 18;                     // bytes: about half a year of playing each day
    readonly string file = Path.Combine(folder, "events.txt");
    readonly Attempts attempts = new("diary", log);
    Task writing = Task.CompletedTask;

    public void Add(string line) => Next(() =>
    {
        Directory.CreateDirectory(folder);
        if (new FileInfo(file) is { Exists: true, Length: > Longest }) Shorten();
        File.AppendAllText(file, $"{line}\n");
    });

    public void Delete() => Next(() =>
    {
        if (File.Exists(file)) File.Delete(file);
    });

    public void Dispose() => writing.Wait();

    void Shorten()
    {
        var lines = File.ReadAllLines(file);
        File.WriteAllLines(file, lines[(lines.Length / 2)..]);
    }

    void Next(Action act) => writing = writing.ContinueWith(_ => attempts.Try(act), TaskScheduler.Default);
}
