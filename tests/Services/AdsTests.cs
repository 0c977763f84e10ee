using Pipkin.Services;
namespace Pipkin.Tests;

public sealed class AdsTests
{
    readonly Backstage backstage = new([]);

    Ads Ads => backstage.Ads;

    public AdsTests() => (backstage.Consent.Answer, backstage.Network.IsOnWayBack) = (ConsentAnswer.Given, true);

    [Theory]
    [InlineData(ConsentAnswer.None)]
    [InlineData(ConsentAnswer.Refused)]
    public async Task Without_consent_no_event_is_kept_no_ad_comes_and_presents_are_open(ConsentAnswer answer)
    {
        backstage.Consent.Answer = answer;
        backstage.Analytics.LogEvent("MM_Play");
        Ads.Show(Banner.Medium);
        Ads.ShowInterstitial();
        Ads.Advance(5);
        Assert.Equal((null, false, true), (Ads.Showing, Ads.IsUp(Banner.Medium), await Ads.OpenPresent()));

        backstage.Consent.Answer = ConsentAnswer.Given;
        backstage.Analytics.LogEvent("N Cheese Pizza Mode Start");
        Assert.Equal(["N_Cheese_Pizza_Mode_Start"], backstage.Analytics.Events);
        Assert.True(Ads.IsUp(Banner.Medium));
    }

    [Fact]
    public void A_present_is_given_once_and_only_to_the_one_who_opened_it()
    {
        var given = new List<string>();
        async void Ask(string name)
        {
            if (await Ads.OpenPresent()) given.Add(name);
        }

        Ask("closed early");
        var closed = Ads.Showing!;
        closed.Close();
        Ask("scene left");
        var left = Ads.Showing!;
        Ads.EndScene();
        Ask("opened");
        Ask("while another is open");
        closed.Earn();
        left.Earn();
        Assert.Empty(given);

        Ads.Showing!.Earn();
        Ads.Showing!.Earn();
        Ads.Showing!.Close();
        Assert.Equal(["opened"], given);
        Assert.Null(Ads.Showing);
    }

    [Fact]
    public void An_interstitial_comes_once_for_two_requests_leaves_by_itself_and_returns_after_ten_minutes()
    {
        var opened = 0;
        Ads.Opened += _ => opened++;
        Ads.ShowInterstitial(onSelection: true);
        Ads.ShowInterstitial(onSelection: true);
        Ads.Advance(1.4);
        Assert.Equal((true, 0), (Ads.IsInterstitialComing, opened));
        Ads.Advance(0.2);
        Ads.Advance(2.3);
        Assert.NotNull(Ads.Showing);
        Ads.Advance(0.3);
        Assert.Null(Ads.Showing);

        Ads.Advance(590);
        Ads.ShowInterstitial();
        Ads.Advance(5);
        Assert.Equal((false, 1), (Ads.IsInterstitialComing, opened));
        Ads.Advance(10);
        Ads.ShowInterstitial();
        Ads.Advance(2);
        Assert.Equal(2, opened);
        Ads.Showing!.Tap();
        Assert.Equal(["Interstitial_1_Impression_Recorded", "Interstitial_1_Impression_Recorded", "Interstitial_1_Ad_Clicked"], backstage.Analytics.Events);
    }

    [Theory]
    [InlineData("", "interstitial, on selection, medium, present")]
    [InlineData("alladskey = false", "present")]
    [InlineData("interstitailkey = false", "medium, present")]
    [InlineData("interstitialselectionkey = false", "interstitial, medium, present")]
    [InlineData("bigbannerkey = false", "interstitial, on selection, present")]
    [InlineData("topleftbannerkey = true", "interstitial, on selection, top left, medium, present")]
    [InlineData("appopenkey = true", "interstitial, on selection, app open, medium, present")]
    [InlineData("removed", "medium, present")]
    [InlineData("without", "interstitial, on selection")]
    [InlineData("empty", "medium")]
    [InlineData("failing", "medium")]
    public void Each_switch_stops_its_own_ads(string what, string expected)
    {
        if (what == "removed") Ads.RemoveAds();
        else if (what == "without") Ads.WithoutAds = true;
        else if (what == "empty") backstage.Network.Inventory.Clear();
        else if (what == "failing") backstage.Network.FailsToShow = true;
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
        Try("present", () => Ads.OpenPresent());
        Assert.Equal(expected, string.Join(", ", shown));

        void Try(string name, Action ask)
        {
            ask();
            Ads.Advance(1.5);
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
