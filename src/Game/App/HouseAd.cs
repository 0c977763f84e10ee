using Pipkin.Services;
namespace Pipkin;

/// <summary>A card for one of the game's own dishes, between two steps of play. It comes when it was announced, and a tap closes it.</summary>
sealed class HouseAd : Popup
{
    readonly Ads ads;
    readonly Thing rays, card, closeButton;

    public HouseAd(App app)
    {
        ads = app.Backstage.Ads;
        rays = new Image(this, Interface.SunRays, width: 1900) { LetsPressesThrough = true, Opacity = 0 };
        card = new DishCard(this, app.Games, 0, 1000, 620) { Turn = 25 };
        closeButton = new Image(this, Interface.ButtonClose, 420, 330, 130, Layers.Controls) { Scale = Vector2.Zero };
    }

    protected override IEnumerable<Func<Task>> Stages => [Showing];

    async Task Showing()
    {
        Alongside(card.TurnTo(0, 1.2f, ease: Ease.Back));
        await card.MoveTo(0, -30, 1.2f, ease: Ease.Bounce);
        Alongside(rays.FadeTo(0.5f));
        await Until(() => !ads.IsInterstitialComing);
        while (ads.Showing is { } ad) await Close(ad);
    }

    async Task Close(Ad ad)
    {
        Say(Voices.LetsCook);
        await Until(() => ad.CanClose);
        Alongside(closeButton.ScaleTo(1, 0.4f, ease: Ease.Back));
        if (await Any(card.Pressed(), closeButton.Pressed(), Shade.Pressed()) == card) ad.Tap();
        else ad.Close();
    }

    protected override void Advance(float seconds) => rays.Turn += 12 * seconds;
}
