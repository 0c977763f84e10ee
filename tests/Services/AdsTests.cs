using Pipkin.Services;
namespace Pipkin.Tests;

public sealed class AdsTests
{
    readonly Backstage backstage = new([]);

    Ads Ads => backstage.Ads;

    public AdsTests() => backstage.Consent.Answer = ConsentAnswer.Given;

    [Theory]
    [InlineData(ConsentAnswer.None)]
    [InlineData(ConsentAnswer.Refused)]
    public void Without_consent_no_event_is_kept_and_no_card_comes(ConsentAnswer answer)
    {
        backstage.Consent.Answer = answer;
        backstage.Analytics.LogEvent("MM_Play");
        Ads.Show(Banner.Medium);
        Ads.ShowInterstitial();
        Assert.Equal((null, false), (Ads.Showing, Ads.IsUp(Banner.Medium)));

        backstage.Consent.Answer = ConsentAnswer.Given;
        backstage.Analytics.LogEvent("N Cheese Pizza Mode Start");
        Assert.Equal(["N_Cheese_Pizza_Mode_Start"], backstage.Analytics.Events);
        Assert.True(Ads.IsUp(Banner.Medium));
    }

    [Fact]
    public void An_interstitial_comes_once_for_two_requests_leaves_by_itself_and_returns_after_ten_minutes()
    {
        var announced = 0;
        Ads.Announced += () => announced++;
        Ads.ShowInterstitial(onSelection: true);
        Ads.ShowInterstitial(onSelection: true);
        Ads.Advance(2.4);
        Assert.Equal((AdFormat.Interstitial, 1), (Ads.Showing, announced));
        Ads.Advance(0.2);
        Assert.Null(Ads.Showing);

        Ads.Advance(590);
        Ads.ShowInterstitial();
        Assert.Equal(1, announced);
        Ads.Advance(10);
        Ads.ShowInterstitial();
        Assert.Equal(2, announced);
        Ads.Tap();
        Assert.Equal(["Interstitial_1_Impression_Recorded", "Interstitial_1_Impression_Recorded", "Interstitial_1_Ad_Clicked"], backstage.Analytics.Events);
    }

    [Fact]
    public void A_card_that_was_sent_away_at_once_has_been_there_too()
    {
        Ads.ShowInterstitial();
        Ads.Close();
        Ads.Advance(5);
        Ads.ShowInterstitial();
        Assert.Equal((null, 1), (Ads.Showing, backstage.Analytics.Events.Count));
    }

    [Theory]
    [InlineData("", "interstitial, on selection, medium")]
    [InlineData("alladskey = false", "")]
    [InlineData("interstitailkey = false", "medium")]
    [InlineData("interstitialselectionkey = false", "interstitial, medium")]
    [InlineData("bigbannerkey = false", "interstitial, on selection")]
    [InlineData("topleftbannerkey = true", "interstitial, on selection, top left, medium")]
    [InlineData("appopenkey = true", "interstitial, on selection, app open, medium")]
    [InlineData("removed", "")]
    [InlineData("empty", "medium")]
    public void Each_switch_stops_its_own_ads(string what, string expected)
    {
        if (what == "removed") Ads.RemoveAds();
        else if (what == "empty") backstage.Network.Inventory.Clear();
        else Assert.True(backstage.Switches.Read(what));
        backstage.Network.InterstitialPause = 0;

        List<string> shown = [];
        Try("interstitial", () => Ads.ShowInterstitial());
        Try("on selection", () => Ads.ShowInterstitial(onSelection: true));
        Try("app open", Ads.ShowAppOpen);
        foreach (var (name, banner) in new[] { ("top left", Banner.TopLeft), ("medium", Banner.Medium) })
        {
            Ads.Show(banner);
            if (Ads.IsUp(banner)) shown.Add(name);
        }
        Assert.Equal(expected, string.Join(", ", shown));

        void Try(string name, Action ask)
        {
            ask();
            if (Ads.Showing is null) return;
            shown.Add(name);
            Ads.EndScene();
        }
    }

    [Fact]
    public void Coming_back_to_the_program_shows_an_ad_at_most_every_thirty_seconds_and_not_the_first_time()
    {
        backstage.Switches.Read("appopenkey = true");
        Assert.Equal([false, true, false, true], new[] { 40, 1, 29, 2 }.Select(Return));

        bool Return(int seconds)
        {
            Ads.Pause();
            Ads.Advance(seconds);
            Ads.Resume();
            var hasCome = Ads.Showing is not null;
            Ads.EndScene();
            return hasCome;
        }
    }
}
