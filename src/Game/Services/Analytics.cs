namespace Pipkin.Services;

/// <summary>A log of what is played. It stays on this machine, begins with the parent's consent, and goes with it.</summary>
public sealed class Analytics : IDisposable
{
    readonly Consent consent;
    readonly TimeProvider time;
    readonly Diary? diary;
    readonly List<string> events = [];

    public Analytics(Consent consent, string? folder, TimeProvider time, Action<string> log)
    {
        (this.consent, this.time, diary) = (consent, time, folder is null ? null : new(folder, log));
        consent.Refused += Forget;
        if (consent.Answer == ConsentAnswer.Refused) Forget();
    }

    /// <summary>The events of this launch.</summary>
    public IReadOnlyList<string> Events => events;

    public void LogEvent(string name)
    {
        if (!consent.IsGiven) return;
        name = name.Replace(' ', '_');
        events.Add(name);
        diary?.Add($"{time.GetLocalNow():O} {name}");
    }

    public void Dispose() => diary?.Dispose();

    void Forget()
    {
        events.Clear();
        diary?.Delete();
    }
}
