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
    // Each of the small things hangs from a star, as on a rubber band. Below, clouds have the rest.
    static readonly TrayLook stars = Starry(TrayLook.Row(small.Length, 127), size: 122);
    static readonly TrayLook clouds =
        TrayLook.Held(Pictures.Cloud, 228, poured.Length, y: 34, size: 172, new(-110, -435)) with { Shut = new(-40, -900), Gone = new(-40, -900), Noise = Effects.WhooshIn };
    readonly Tray below, above;
    readonly Garnish toppings;
    int served;

    public Decorating(CheesePancakeGame game) : base(game) => (below, above, toppings) = (new(this, poured, clouds), new(this, small, stars),
        new(Dish, 86, places) { Ground = (new(0, 103), new(200, 56)) });

    static TrayLook Starry(Vector2[] places, float size)
    {
        var picture = new Collage("hanging stars", new(places.Length * 130, 300), [.. places.Select(place => (Interface.StarYellow, place.X, 0.75f * size, 78f))]);
        return new(picture, picture.Size.X, new(0, 405), new(0, 900), size, places) { Elastic = Palette.Butter, Noise = Effects.WhooshIn };
    }

    protected internal override View View => CheesePancakeGame.Beside;

    protected override async Task Steps()
    {
        var top = Dish.Children.OfType<Food>().Single().Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        Game.App.LogEvent("N Honey Pancake Mode Start");             // so this table is called in the log
        Game.Fly(-60, over: Pictures.MoonLand);
        Game.Moon.IsVisible = false;                 // they are there
        (Dish.Picture, Dish.HasShadow) = (Pictures.Crater, false);
        // On the bare moon nobody would see where the cheese ends.
        Passing(new Image(Dish, Vessels.PlateBlue.Recoloured(Palette.Sky, Palette.Plum), 0, -12, 760, order: top - 1) { LetsPressesThrough = true });
        Stand(pipkin: -625, guest: 700);
        Serve(0, -150, scale: 1.3f);
        below.Open();
        using (below.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            await above.Decorate(toppings, Enough, () => served);
            await Next(withCamera: true);
        }
        below.Close();
        await above.Close();
    }

    // White sugar can't be seen on a white cloud: its bowl stands there.
    static async Task Serve(TrayChoice choice, Layer layer)
    {
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }
}
