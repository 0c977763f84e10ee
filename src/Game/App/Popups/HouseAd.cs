using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin;

/// <summary>A card for one of the game's own dishes. It comes when it was announced, and leaves by itself; a tap opens the dish.</summary>
sealed class HouseAd : Popup
{
    const float Away = 1100, Seat = -330;
    readonly App app;
    readonly Recipe dish;
    readonly Thing rays, card, closeButton;
    readonly Character[] friends;
    readonly Celebration celebration;

    public HouseAd(App app)
    {
        (this.app, dish) = (app, app.AnotherGame());
        rays = new Image(this, Interface.SunRays, width: 1900) { LetsPressesThrough = true, Opacity = 0 };
        friends = [new(this, Faces.Cat, -640, -Away, 430), new(this, Faces.Rabbit, 640, -Away, 430)];
        card = new DishCard(this, dish, 0, Away, 620) { Turn = 25 };
        closeButton = new Image(card, Interface.ButtonClose, 265, 245, 120, Layers.Controls) { Scale = Vector2.Zero };
        celebration = new(this);
    }

    Ads Ads => app.Backstage.Ads;

    protected override IEnumerable<Func<Task>> Stages => [Showing, Leaving];

    async Task Showing()
    {
        Play(Effects.WhooshIn);
        Alongside(rays.FadeTo(0.5f, 0.8f));
        Alongside(card.TurnTo(0, 0.9f, ease: Ease.Back));
        await card.MoveTo(0, -40, 0.9f, ease: Ease.Back);
        Alongside(Admire());
        await Until(() => !Ads.IsInterstitialComing);
        while (Ads.Showing is { } ad) await Invite(ad);
    }

    async Task Admire()
    {
        foreach (var friend in friends)
        {
            await friend.MoveTo(friend.Position.X, Seat, 0.5f, ease: Ease.Back);
            friend.Cheer();
        }
        for (var i = 0; ; i++)
        {
            celebration.Burst(card.Place, 12);
            await card.Squash(0.05f);
            await After(1.2f);
            friends[i % 2].Cheer();
        }
    }

    async Task Invite(Ad ad)
    {
        Say(Voices.LetsCook);
        Alongside(closeButton.ScaleTo(1, 0.4f, ease: Ease.Back));
        using var opening = Allow(card.Pressed().TakesBack(), () =>
        {
            ad.Tap();
            app.Load(dish.Scene);
        });
        using var closing = Allow(Any(closeButton.Pressed(), Shade.Pressed()).TakesBack(), ad.Close);
        await Until(() => !ad.IsOpen);
    }

    async Task Leaving()
    {
        Play(Effects.WhooshOut);
        Alongside(Shade.FadeTo(0, 0.3f));
        Alongside(rays.FadeTo(0, 0.3f));
        foreach (var friend in friends) Alongside(friend.MoveTo(friend.Position.X, -Away, 0.3f, ease: Ease.In));
        await card.MoveTo(0, Away, 0.3f, ease: Ease.In);
    }

    protected override void Advance(float seconds) => rays.Turn += 12 * seconds;
}
