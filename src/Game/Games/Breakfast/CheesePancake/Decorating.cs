namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>The pancake has landed on the moon, in a crater that might have been made for it. Up here everything may go on it.</summary>
sealed class Decorating : Panel<CheesePancakeGame>
{
    const int Enough = 5;
    // Two sauces, two creams, and two things to strew.
    static readonly Picture[] poured =
        [Sauce.Sweet[3].Puddle, Sauce.Sweet[1].Puddle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Pantry.SugarBowl];
    static readonly Picture[] small =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    static readonly (float X, float Y)[] places = [(-200, 95), (200, 95), (-135, 140), (135, 140), (-50, 155), (50, 155), (-145, 55), (145, 55), (-55, 40), (55, 40)];
    // The wind brings a cloud with room for six, and takes it along. Below, each of the small things has a cloud of its own.
    static readonly TrayLook passingCloud = new(Pictures.Cloud, 640, new(-95, 390), new(1400, 390), Size: 110,
        [.. TrayLook.Row(3, 145, x: -8, y: 56), .. TrayLook.Row(3, 160, x: -8, y: -66)]) { Gone = new(-1400, 390), Sway = 0.7f, Noise = Effects.WhooshIn };
    static readonly TrayLook smallClouds =
        TrayLook.Held(Pictures.Cloud, 205, small.Length, y: 30, size: 140, new(-110, -440)) with { Shut = new(-40, -900), Gone = new(-40, -900), Noise = Effects.WhooshIn };
    readonly Tray cloud, clouds;
    readonly Garnish toppings;
    int served;

    public Decorating(CheesePancakeGame game) : base(game) => (cloud, clouds, toppings) = (new(this, poured, passingCloud), new(this, small, smallClouds),
        new(Dish, 86, places) { Ground = (new(0, 103), new(200, 56)) });

    protected internal override View View => CheesePancakeGame.Beside;

    protected override async Task Steps()
    {
        var top = Dish.Children.OfType<Food>().Single().Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        Game.App.LogEvent("N Honey Pancake Mode Start");             // so this table is called in the log
        Game.Fly(-60, over: Pictures.MoonLand);
        Game.Moon.IsVisible = false;                 // they are there
        (Dish.Picture, Dish.HasShadow) = (Pictures.Crater, false);
        Stand(pipkin: -625, guest: 700);
        Serve(0, -150, scale: 1.3f);
        cloud.Open();
        using (cloud.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            // A cloud rains for as long as a finger stays on it, or carries what is in it along the pancake.
            Allow(OneOf(clouds.Choices).HeldFor(0.3f).Saying(Voices.DecorateIt).ShownFirst(() => toppings.Count + served < Enough), held =>
                toppings.Lay(held.At(Dish.Covers(Game.Loop.Pointer.Place) ? Game.Loop.Pointer.Place : null)));
            await clouds.Decorate(toppings, Enough, () => served);
            await Next(withCamera: true);
        }
        cloud.Close();
        await clouds.Close();
    }

    // White sugar can't be seen on a white cloud: its bowl stands there.
    static async Task Serve(TrayChoice choice, Layer layer)
    {
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }
}
