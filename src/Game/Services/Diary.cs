namespace Pipkin.Services;

/// <summary>A file to which lines are added beside the frame loop, one after the other. It forgets its older half when it grows too long.</summary>
sealed class Diary(string folder, Action<string> log) : IDisposable
{
    const int Longest = 1 << 18;                     // bytes: about half a year of playing each day
    readonly string file = Path.Combine(folder, "events.txt");
    string? complaint;                               // what couldn't be done the last time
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

    void Next(Action act) => writing = writing.ContinueWith(_ => Try(act), TaskScheduler.Default);

    void Try(Action act)
    {
        try
        {
            act();
            complaint = null;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            if (error.Message != complaint) log($"error: diary: {error.Message}");
            complaint = error.Message;
        }
    }
}
