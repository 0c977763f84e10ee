using Pipkin.Services;
namespace Pipkin;

/// <summary>A small card that stands in a corner while its banner is up.</summary>
sealed class BannerCard : Thing
{
    readonly Ads ads;
    readonly Banner banner;

    public BannerCard(Thing parent, App app, Banner banner, float x, float y, float width) : base(parent, x, y, Layers.Controls)
    {
        (ads, this.banner) = (app.Backstage.Ads, banner);
        _ = new DishCard(this, app.Games, 0, 0, width);
        Advance(0);
    }

    public void Close() => ads.Hide(banner);

    protected override void Advance(float seconds) => IsVisible = ads.IsUp(banner);
}
