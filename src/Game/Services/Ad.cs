namespace Pipkin.Services;

public enum AdFormat { Interstitial, AppOpen, Rewarded }

/// <summary>An ad while it is on the screen. What it promises is given once, and never after it has closed.</summary>
public sealed class Ad
{
    readonly TaskCompletionSource<bool> reward = new();
    readonly Ads ads;

    internal Ad(Ads ads, AdFormat format, Picture? promised) => (this.ads, Format, Promised) = (ads, format, promised);

    public AdFormat Format { get; }
    public Picture? Promised { get; }
    public bool IsOpen => ads.Showing == this;
    internal Task<bool> Reward => reward.Task;

    /// <summary>The child has shaken the present open. It stays on the screen until it is closed.</summary>
    public void Earn() => reward.TrySetResult(true);

    /// <summary>A tap on the card closes it, too.</summary>
    public void Tap()
    {
        ads.CountTap(this);
        Close();
    }

    public void Close() => ads.Close(this);

    internal void End() => reward.TrySetResult(false);
}
