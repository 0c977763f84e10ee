using Pipkin.Games;
using Pipkin.Services;
namespace Pipkin;

/// <summary>A card for one of the game's own dishes. It leaves by itself, or at a touch beside it; a touch on it opens the dish.</summary>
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
        rays = new Rays(this, 0, 0, 1900) { LetsPressesThrough = true, Opacity = 0 };
        friends = [new(this, Faces.Cat, -640, -Away, 430), new(this, Faces.Dragon, 640, -Away, 430)];
        card = new DishCard(this, dish, 0, Away, 620) { Turn = 25 };
        closeButton = new Image(this, Interface.ButtonClose, 875, 455, 120, Layers.Controls);
        celebration = new(this);
    }

    Ads Ads => app.Backstage.Ads;

    protected override IEnumerable<Func<Task>> Stages => [Showing, Leaving];

    async Task Showing()
    {
        Allow(Any(closeButton.Pressed(), Shade.Pressed()).TakesBack(), Ads.Close);
        Alongside(FlyIn());
        await Until(() => Ads.Showing is null);
    }

    async Task FlyIn()
    {
        Play(Effects.WhooshIn);
        Say(Voices.LetsCook);
        rays.FadeTo(0.5f, 0.8f);
        foreach (var friend in friends) friend.MoveTo(friend.Position.X, Seat, 0.6f, ease: Ease.Back);
        card.TurnTo(0, 0.6f, ease: Ease.Back);
        await card.MoveTo(0, -40, 0.6f, ease: Ease.Back);
        Allow(card.Pressed().TakesBack(), Accept);   // not before: who taps about wildly hasn't chosen it
        for (var i = 0; ; i++)
        {
            celebration.Burst(card.Place, 12);
            friends[i % 2].Cheer();
            await card.Squash(0.05f);
            await After(0.8f);
        }
    }

    void Accept()
    {
        Ads.Tap();
        if (Loop.Scenes.OfType<Game>().FirstOrDefault() is { } game) game.LeaveFor(dish.Scene);
        else app.Load(dish.Scene);
    }

    async Task Leaving()
    {
        Play(Effects.WhooshOut);
        Shade.FadeTo(0, 0.3f);
        rays.FadeTo(0, 0.3f);
        foreach (var friend in friends) friend.MoveTo(friend.Position.X, -Away, 0.3f, ease: Ease.In);
        await card.MoveTo(0, Away, 0.3f, ease: Ease.In);
    }

    protected override void Advance(float seconds) => rays.Turn += 12 * seconds;
}
