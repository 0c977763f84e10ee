namespace Pipkin.Services;

/// <summary>The game's own small ad network: it has cards for its own dishes, and sends nothing anywhere. Nobody is kept from a game by one.</summary>
public sealed class HouseNetwork
{
    double lastInterstitial = double.NegativeInfinity;

    /// <summary>Seconds from one interstitial to the next.</summary>
    public double InterstitialPause { get; set; } = 600;
    /// <summary>What there is to show.</summary>
    public HashSet<AdFormat> Inventory { get; } = [AdFormat.Interstitial, AdFormat.AppOpen];

    internal bool TryShow(AdFormat format, double now)
    {
        if (!Inventory.Contains(format)) return false;
        if (format != AdFormat.Interstitial) return true;
        if (now - lastInterstitial < InterstitialPause) return false;
        lastInterstitial = now;
        return true;
    }
}
