using Pipkin.Services;
namespace Pipkin;

/// <summary>A small card that grows in a corner while its banner is up.</summary>
sealed class BannerCard : Thing
{
    readonly Ads ads;
    readonly Banner banner;

    /// <param name="to">Where the child is going: there it needs no invitation.</param>
    public BannerCard(Thing parent, App app, Banner banner, float x, float y, float width, string? to = null) : base(parent, x, y, Layers.Controls)
    {
        (ads, this.banner) = (app.Backstage.Ads, banner);
        _ = new DishCard(this, app.AnotherGame(to), 0, 0, width);
        Scale = Vector2.Zero;
    }

    public void Close() => ads.Hide(banner);

    protected override void Advance(float seconds)
    {
        var size = float.Lerp(Scale.X, ads.IsUp(banner) ? 1 : 0, Ease.Follow(24 * seconds));
        (Scale, IsVisible) = (new(size), size > 0.02f);
    }
}
