namespace Pipkin.Services;

public enum AdFormat { Interstitial, AppOpen }

public enum Banner { TopLeft, TopRight, Medium, Adaptive }

/// <summary>Decides which card may come, and when. Screens draw it, and say when the child has had enough of it.</summary>
public sealed class Ads(GlobalValues values, RemoteSwitches switches, Consent consent, Analytics analytics, HouseNetwork network, Action<string> log)
{
    const double Stay = 2.5, QuietAfterAd = 2, AppOpenCooldown = 30;
    const long LowMemory = 1099L << 20;

    readonly HashSet<Banner> banners = [];
    readonly bool isLowEndDevice = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes <= LowMemory;
    double quietUntil, lastAppOpen, leavesAt;
    bool isPaused, skipsResume, hasResumed;

    /// <summary>A card is to be shown over everything else, for as long as there is one.</summary>
    public event Action? Announced;

    public AdFormat? Showing { get; private set; }
    double Now { get; set; }

    bool MayShow => consent.IsGiven && switches.ShowAllAds && !values.AreAdsRemoved;
    bool MayOpenApp => MayShow && switches.ShowAppOpen && !isLowEndDevice;

    /// <summary>Time goes on here in real seconds, whatever the game's own clock does.</summary>
    public void Advance(double seconds)
    {
        Now += seconds;
        if (Showing is not null && Now >= leavesAt) Close();
    }

    public void ShowInterstitial(bool onSelection = false)
    {
        if (!MayShow || !switches.ShowInterstitial || (onSelection && !switches.ShowInterstitialOnSelection) || Showing is not null) return;
        if (!network.TryShow(AdFormat.Interstitial, Now)) { log("No interstitial ads available."); return; }
        skipsResume = true;
        analytics.LogEvent("Interstitial_1_Impression_Recorded");
        Open(AdFormat.Interstitial);
    }

    public void ShowAppOpen()
    {
        if (MayOpenApp && Showing is null && Now >= quietUntil && network.TryShow(AdFormat.AppOpen, Now)) Open(AdFormat.AppOpen);
    }

    /// <summary>The child wants the dish on the card.</summary>
    public void Tap()
    {
        if (Showing == AdFormat.Interstitial) analytics.LogEvent("Interstitial_1_Ad_Clicked");
        EndScene();
    }

    /// <summary>The card has had its time, or the child has had enough of it.</summary>
    public void Close()
    {
        var wasInterstitial = Showing == AdFormat.Interstitial;
        EndScene();
        if (!wasInterstitial) return;
        Show(Banner.TopLeft);
        if (switches.ShowAppOpenAfterInterstitial) ShowAppOpen();
        quietUntil = Now + QuietAfterAd;
    }

    /// <summary>Called at every change of scene, too: a card ends with the scene that it came over.</summary>
    public void EndScene() => Showing = null;

    public void Show(Banner banner) => banners.Add(banner);
    public void Hide(Banner banner) => banners.Remove(banner);
    public bool IsUp(Banner banner) => banners.Contains(banner) && MayShow && switches.Shows(banner);

    /// <summary>No card comes again, ever.</summary>
    public void RemoveAds()
    {
        values.AreAdsRemoved = true;
        analytics.LogEvent("UserBuyInAppToRemoveAllAds");
    }

    /// <summary>The player has left the program for another.</summary>
    public void Pause() => isPaused = true;

    public void Resume()
    {
        if (!isPaused) return;
        isPaused = false;
        if (skipsResume) skipsResume = false;
        else if (!hasResumed) hasResumed = true;
        else if (Now - lastAppOpen >= AppOpenCooldown)
        {
            lastAppOpen = Now;
            ShowAppOpen();
        }
    }

    void Open(AdFormat format)
    {
        (Showing, leavesAt) = (format, Now + Stay);
        Announced?.Invoke();
    }
}
