using Pipkin.Services;
namespace Pipkin;

/// <summary>The way from one screen to the next. While Pipkin fills his bowl, and quicker if the child stirs, the next screen is prepared.</summary>
public sealed class Loading : Screen
{
    const float CardLeaves = 0.8f, Stir = 250;
    readonly App app;
    readonly string target;
    readonly bool fromSelection, asksForAd;
    readonly Stirring stirring;
    readonly FillingBar bar;
    readonly Thing everywhere;
    readonly BannerCard card;

    public Loading(App app, string target, bool fromSelection, bool asksForAd) : base(Backgrounds.LoadingScreen)
    {
        (this.app, this.target, this.fromSelection, this.asksForAd) = (app, target, fromSelection, asksForAd);
        stirring = new(this, 0, -362);
        bar = new(this, 0, -430, Interface.ProgressFillPink, Palette.Pink.Line);
        everywhere = new Everywhere(this);
        card = new(this, app, Banner.Medium, -745, -230, 300, target);
        var dishes = app.Games.FirstOrDefault(game => game.Scene == target) is { } game ? [game] : app.Games.OrderBy(_ => Random.Shared.Next()).Take(6);
        _ = new Dream(this, [.. dishes.Select(game => game.Tile)], -600, 235);
    }

    Ads Ads => app.Backstage.Ads;

    protected override IEnumerable<Func<Task>> Stages => [Filling];

    protected override void Opened()
    {
        Ads.Hide(Banner.TopLeft);
        Play(Effects.WhooshIn);
    }

    async Task Filling()
    {
        Alongside(stirring.Fill());
        Allow(Any(everywhere.Pressed(), everywhere.RubbedOn(everywhere, Stir)).TakesBack(), Help);
        Allow(card.Pressed().TakesBack(), card.Close);
        Alongside(ShowCard());
        await After(0.1f);                           // this screen comes first
        var next = app.Make(target);
        if (asksForAd) app.ShowInterstitial(fromSelection);
        await Until(() => bar.Part >= 1 || !app.IsDrawing());
        bar.Finish();
        await Until(() => bar.Part >= CardLeaves);
        Ads.Hide(Banner.Medium);
        await Until(() => bar.Part >= 1 && !card.IsVisible);
        Ads.Show(Banner.TopRight);
        app.Open(target, next);
    }

    /// <summary>Only where there is time to look at it.</summary>
    async Task ShowCard()
    {
        await After(1);
        if (bar.Part < CardLeaves) Ads.Show(Banner.Medium);
    }

    protected override void Advance(float seconds) => stirring.Part = bar.Part;

    void Help()
    {
        bar.Push();
        Alongside(stirring.Help(Loop.Pointer.Place));
    }

    protected override bool Flee()
    {
        app.Open(Selection.SceneName);
        return true;
    }
}
