using Pipkin.Games;
namespace Pipkin.Services;

/// <summary>All that works behind the screens, for as long as the program runs.</summary>
public sealed class Backstage : IDisposable
{
    /// <summary>Without folders nothing is kept, and without a browser no page opens: so games are tested and played without a window.</summary>
    public Backstage(IReadOnlyList<Entry> games, string? folder = null, Func<string, bool>? browse = null, Action<string>? log = null,
        TimeProvider? time = null, string? photos = null)
    {
        log ??= static _ => { };
        time ??= TimeProvider.System;
        Stored = new(folder, log);
        Values = new(Stored);
        Values.MarkFirstOpen();
        Consent = new(Stored);
        Analytics = new(Consent, folder, time, log);
        Switches = new(folder, log);
        Ads = new(Values, Switches, Consent, Analytics, Network, log);
        Locks = new(games, Stored, time);
        DailyReward = new(Values, Stored, time);
        Links = new(browse ?? (static _ => false), log);
        Photos = new(photos, time, log);
    }

    public StoredValues Stored { get; }
    public GlobalValues Values { get; }
    public Consent Consent { get; }
    public Analytics Analytics { get; }
    public RemoteSwitches Switches { get; }
    public HouseNetwork Network { get; } = new();
    public Ads Ads { get; }
    public Locks Locks { get; }
    public DailyReward DailyReward { get; }
    public Links Links { get; }
    public Photos Photos { get; }

    /// <summary>Called once a frame, before it is drawn, with the real time since the last one.</summary>
    public void Advance(double seconds)
    {
        Ads.Advance(seconds);
        KeepPhoto();
        Stored.Save();
    }

    void KeepPhoto()
    {
        if (Photos.Last is { } file) Values.KeepPhoto(file);
    }

    public void Dispose()
    {
        Photos.Dispose();
        KeepPhoto();
        Analytics.Dispose();
        Stored.Dispose();
    }
}
