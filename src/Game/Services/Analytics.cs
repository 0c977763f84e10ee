namespace Pipkin.Services;

/// <summary>A log of what is played. It stays on this machine, and begins with the parent's consent.</summary>
public sealed class Analytics(Consent consent, string? folder, TimeProvider time, Action<string> log)
{
    readonly List<string> events = [];

    /// <summary>The events of this launch.</summary>
    public IReadOnlyList<string> Events => events;

    public void LogEvent(string name)
    {
        if (!consent.IsGiven) return;
        name = name.Replace(' ', '_');
        events.Add(name);
        if (folder is null) return;
        try
        {
            Directory.CreateDirectory(folder);
            File.AppendAllText(Path.Combine(folder, "events.txt"), $"{time.GetLocalNow():O} {name}\n");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log($"error: event {name}: {error.Message}");
        }
    }
}
