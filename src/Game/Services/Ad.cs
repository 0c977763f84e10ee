namespace Pipkin.Services;

public enum AdFormat { Interstitial, AppOpen, Rewarded }

/// <summary>An ad while it is on the screen. What it promises is given once, and never after it has closed.</summary>
public sealed class Ad
{
    readonly TaskCompletionSource<bool> reward = new();
    readonly Ads ads;
    readonly double closableAt;

    internal Ad(Ads ads, AdFormat format, double closableAt) => (this.ads, Format, this.closableAt) = (ads, format, closableAt);

    public AdFormat Format { get; }
    public bool IsOpen => ads.Showing == this;
    public bool CanClose => ads.Now >= closableAt;
    internal Task<bool> Reward => reward.Task;

    /// <summary>The child has shaken the present open. It stays on the screen until it is closed.</summary>
    public void Earn() => reward.TrySetResult(true);

    /// <summary>A tap on the card closes it, too.</summary>
    public void Tap()
    {
        if (!CanClose) return;
        ads.CountTap(this);
        Close();
    }

    public void Close()
    {
        if (CanClose) ads.Close(this);
    }

    internal void End() => reward.TrySetResult(false);
}
