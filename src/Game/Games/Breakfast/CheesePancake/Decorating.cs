namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Above the clouds everything may go on it.</summary>
sealed class Decorating : Panel<CheesePancakeGame>
{
    const int Enough = 5;
    // Two sauces, two creams, and two things to strew.
    static readonly Picture[] poured =
        [Sauce.Sweet[3].Puddle, Sauce.Sweet[1].Puddle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Pantry.SugarBowl];
    static readonly Picture[] small =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    static readonly (float X, float Y)[] places = [(-200, 95), (200, 95), (-135, 140), (135, 140), (-50, 155), (50, 155), (-145, 55), (145, 55), (-55, 40), (55, 40)];
    // The wind brings a cloud with room for six, and takes it along. The balloon's ballast hangs over the edge of the basket.
    static readonly TrayLook passingCloud = new(Pictures.Cloud, 640, new(-95, 390), new(1400, 390), Size: 110,
        [.. TrayLook.Row(3, 145, x: -8, y: 56), .. TrayLook.Row(3, 160, x: -8, y: -66)]) { Gone = new(-1400, 390), Sway = 0.7f, Noise = Effects.WhooshIn };
    static readonly TrayLook sandbags =
        TrayLook.Held(Pictures.Sandbag, 190, small.Length, y: -29, size: 133, new(-120, -410)) with { Shut = new(-40, -900), Gone = new(-40, -900), Noise = Effects.DropSoft };
    const int Down = 5;                              // so many toppings bring it there
    static readonly Vector2 onBasket = new(742, 92);
    readonly Tray cloud, ballast;
    readonly Garnish toppings;
    int served, lower;

    public Decorating(CheesePancakeGame game) : base(game) => (cloud, ballast, toppings) = (new(this, poured, passingCloud), new(this, small, sandbags),
        new(Dish, 86, places) { Ground = (new(0, 103), new(200, 56)), Lands = _ => Sink() });

    protected override async Task Steps()
    {
        var top = Dish.Children.OfType<Food>().Single().Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        Game.App.LogEvent("N Honey Pancake Mode Start");             // so this table is called in the log
        Stand(pipkin: -560, guest: 435);
        Game.OfferMoon();
        await Fetch(0, -135, scale: 1.2f);
        await Dish.MoveTo(0, -120);
        cloud.Open();
        using (cloud.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            // A sandbag runs out for as long as a finger stays on it, or carries what is in it along the pancake.
            Allow(OneOf(ballast.Choices).HeldFor(0.3f).Saying(Voices.DecorateIt).ShownFirst(() => toppings.Count + served < Enough), bag =>
                toppings.Lay(bag.At(Dish.Covers(Game.Loop.Pointer.Place) ? Game.Loop.Pointer.Place : null)));
            await ballast.Decorate(toppings, Enough, () => served);
            await Next(withCamera: true);
        }
        cloud.Close();
        await ballast.Close();
    }

    // White sugar can't be seen on a white cloud: its bowl stands there.
    static async Task Serve(TrayChoice choice, Layer layer)
    {
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }

    /// <summary>
    /// The moon wants its cheese back: with each topping it comes down a little, until it rests on the basket's edge beside the fox. He can't see
    /// anything, leans his head on it, finds it soft, and sighs.
    /// </summary>
    void Sink()
    {
        if (lower == Down) return;
        Game.Moon.MoveTo(Vector2.Lerp(CheesePancakeGame.High, onBasket, ++lower / (float)Down), 0.7f, ease: Ease.Back);
        if (lower == Down) Alongside(Lean());
    }

    async Task Lean()
    {
        await After(0.7f);
        Play(Effects.DropSoft);
        Game.Moon.Squash(0.12f);
        Game.Guest.TurnTo(-14, 0.8f);
        await After(0.8f);
        Game.Moon.Squash(0.08f);
        Game.Guest.Smile();
        Play(Effects.Sigh);
    }
}
