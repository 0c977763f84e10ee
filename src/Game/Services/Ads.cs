namespace Pipkin.Services;

public enum Banner { TopLeft, TopRight, Medium, Adaptive }

/// <summary>Decides which ad may come, and when. Screens draw what opens here, and tell the ad how it ended.</summary>
public sealed class Ads(GlobalValues values, RemoteSwitches switches, Consent consent, Analytics analytics, HouseNetwork network, Action<string> log)
{
    const double InterstitialWait = 1.5, CardStay = 2.5, QuietAfterAd = 2, AppOpenCooldown = 30;
    const long LowMemory = 1099L << 20;

    readonly HashSet<Banner> banners = [];
    readonly bool isLowEndDevice = GC.GetGCMemoryInfo().TotalAvailableMemoryBytes <= LowMemory;
    double? interstitialAt;
    double quietUntil, lastAppOpen, leavesAt;
    bool isPaused, skipsResume, hasResumed;

    /// <summary>Raised with each ad that is to be shown over everything else.</summary>
    public event Action<Ad>? Opened;

    public Ad? Showing { get; private set; }
    /// <summary>An interstitial is on its way: what is announced now comes in a moment.</summary>
    public bool IsInterstitialComing => interstitialAt is not null;
    /// <summary>No banners, and presents that open at a tap.</summary>
    public bool WithoutAds { get; set; }
    double Now { get; set; }

    bool MayInterrupt => consent.IsGiven && switches.ShowAllAds && !values.AreAdsRemoved;
    bool MayOpenApp => MayInterrupt && switches.ShowAppOpen && !isLowEndDevice;

    /// <summary>Time goes on here in real seconds, whatever the game's own clock does.</summary>
    public void Advance(double seconds)
    {
        Now += seconds;
        if (Now >= interstitialAt) Open(AdFormat.Interstitial);
        if (Showing is { Format: not AdFormat.Rewarded } card && Now >= leavesAt) card.Close();
    }

    public void ShowInterstitial(bool onSelection = false)
    {
        if (!MayInterrupt || !switches.ShowInterstitial || (onSelection && !switches.ShowInterstitialOnSelection)) return;
        if (Showing is not null || IsInterstitialComing) return;
        if (network.IsReady(AdFormat.Interstitial, Now)) interstitialAt = Now + InterstitialWait;
        else log("No interstitial ads available.");
    }

    public void ShowAppOpen()
    {
        if (MayOpenApp && !IsInterstitialComing && Now >= quietUntil) Open(AdFormat.AppOpen);
    }

    /// <summary>
    /// True once the child has opened the present, false if it was left closed. Where nothing can be asked of the child for it,
    /// it is open at once.
    /// </summary>
    /// <param name="promised">What jumps out of it, if not just an open padlock.</param>
    public Task<bool> OpenPresent(Picture? promised = null)
    {
        if (Showing is not null) return Task.FromResult(false);
        if (WithoutAds || !consent.IsGiven) return Task.FromResult(true);
        if (Open(AdFormat.Rewarded, promised) is { } present) return present.Reward;
        log("No rewarded ad available.");
        return Task.FromResult(true);
    }

    public void Show(Banner banner) => banners.Add(banner);
    public void Hide(Banner banner) => banners.Remove(banner);
    public bool IsUp(Banner banner) =>
        banners.Contains(banner) && consent.IsGiven && !WithoutAds && switches.ShowAllAds && switches.Shows(banner);

    public void RemoveAds()
    {
        values.AreAdsRemoved = true;
        analytics.LogEvent("UserBuyInAppToRemoveAllAds");
    }

    /// <summary>Called at every change of scene: an ad ends with the scene that it came over, and what it promised with it.</summary>
    public void EndScene()
    {
        var ad = Showing;
        Showing = null;
        ad?.End();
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

    internal void CountTap(Ad ad)
    {
        if (ad.Format == AdFormat.Interstitial) analytics.LogEvent("Interstitial_1_Ad_Clicked");
    }

    internal void Close(Ad ad)
    {
        if (ad != Showing) return;
        quietUntil = Now + QuietAfterAd;
        EndScene();
        if (ad.Format != AdFormat.Interstitial) return;
        Show(Banner.TopLeft);
        if (MayOpenApp && switches.ShowAppOpenAfterInterstitial) Open(AdFormat.AppOpen);
    }

    Ad? Open(AdFormat format, Picture? promised = null)
    {
        interstitialAt = null;
        if (Showing is not null || !network.TryShow(format, Now)) return null;
        var ad = Showing = new(this, format, promised);
        leavesAt = Now + CardStay;
        if (format == AdFormat.Interstitial) analytics.LogEvent("Interstitial_1_Impression_Recorded");
        if (format != AdFormat.AppOpen) skipsResume = true;
        Opened?.Invoke(ad);
        return ad;
    }
}
