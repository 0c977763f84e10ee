namespace Pipkin.Services;

/// <summary>
/// Which ads there are at all. Lines like "alladskey = false" in switches.txt, beside the stored values, overrule these. Where the game is sold, "store = https://..."
/// tells the page on which it can be rated.
/// </summary>
public sealed class RemoteSwitches
{
    readonly Dictionary<string, bool> switches = new()
    {
        ["alladskey"] = true,
        ["appopenkey"] = false,                      // a card before the first menu, or a second one in a row, only keeps a child waiting
        ["appopenafterinterstialkey"] = true,
        ["interstitailkey"] = true,
        ["interstitialselectionkey"] = true,
        ["bigbannerkey"] = true,
        ["topleftbannerkey"] = false,
        ["toprightbannerkey"] = false,
        ["adoptivekey"] = false,
    };

    public RemoteSwitches(string? folder = null, Action<string>? log = null)
    {
        if (folder is null) return;
        var file = Path.Combine(folder, "switches.txt");
        if (!File.Exists(file)) return;
        try
        {
            foreach (var line in File.ReadLines(file))
                if (!Read(line)) log?.Invoke($"error: {file}: not a switch: {line}");
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            log?.Invoke($"error: Remote Config Fetch failed: {error.Message}");
        }
    }

    /// <summary>Everything but the presents.</summary>
    public bool ShowAllAds => switches["alladskey"];
    public bool ShowAppOpen => switches["appopenkey"];
    public bool ShowAppOpenAfterInterstitial => switches["appopenafterinterstialkey"];
    public bool ShowInterstitial => switches["interstitailkey"];
    /// <summary>Also on the way from the selection screen into a game.</summary>
    public bool ShowInterstitialOnSelection => switches["interstitialselectionkey"];

    public string? StorePage { get; private set; }

    public bool Shows(Banner banner) => switches[banner switch
    {
        Banner.TopLeft => "topleftbannerkey",
        Banner.TopRight => "toprightbannerkey",
        Banner.Medium => "bigbannerkey",
        _ => "adoptivekey",
    }];

    /// <summary>Takes a line of the file; false if it is none.</summary>
    public bool Read(string line)
    {
        if (line.Split('=', 2, StringSplitOptions.TrimEntries) is not [var key, var value]) return string.IsNullOrWhiteSpace(line);
        if (key == "store") { StorePage = value; return true; }
        if (!switches.ContainsKey(key) || !bool.TryParse(value, out var isOn)) return false;
        switches[key] = isOn;
        return true;
    }
}
