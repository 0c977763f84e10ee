namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>Up here the pancake is a planet. All that may go on it flies round it, and falls down on it at a touch.</summary>
sealed class Decorating : Panel<CheesePancakeGame>
{
    const int Enough = 5;
    // Two sauces, two creams, and two things to strew.
    static readonly Picture[] poured =
        [Sauce.Sweet[3].Puddle, Sauce.Sweet[1].Puddle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Pantry.SugarBowl];
    static readonly Picture[] small =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    static readonly (float X, float Y)[] places = [(-200, 95), (200, 95), (-135, 140), (135, 140), (-50, 155), (50, 155), (-145, 55), (145, 55), (-55, 40), (55, 40)];
    const float Round = 436, Speed = 9;              // how far they fly from its middle, and by how many degrees a second
    static readonly Vector2[] orbit = [.. Enumerable.Range(0, poured.Length + small.Length).Select(static i => PlaceOf(i, poured.Length + small.Length))];
    // White sugar can't be seen in the dark, and not on white: clouds bear what isn't small.
    static readonly TrayLook clouds = Flying([.. poured.Select(static (_, i) => orbit[2 * i])],
            static places => [.. places.Select(static place => (Pictures.Cloud, place.X, place.Y, 190f))]),
        things = Flying([.. small.Select(static (_, i) => orbit[Math.Min(2 * i + 1, orbit.Length - 1)])], static _ => [(Pictures.Orbit, 0, 0, 2 * Round)]);
    readonly Tray below, above;
    readonly Garnish toppings;
    int served;

    public Decorating(CheesePancakeGame game) : base(game) => (below, above, toppings) = (new(this, poured, clouds), new(this, small, things),
        new(Dish, 86, places) { Ground = (new(0, 103), new(200, 56)) });

    static Vector2 PlaceOf(int number, int all)
    {
        var (x, y) = MathF.SinCos(MathF.Tau * number / all);
        return Round * new Vector2(x, y);
    }

    static TrayLook Flying(Vector2[] places, Func<Vector2[], (Picture, float, float, float)[]> under)
    {
        const float all = 2 * Round + 200;
        return new(new Collage($"{places.Length} in orbit", new(all, all), under(places)), all, Vector2.Zero, Vector2.Zero, 135, places) { Grows = true, Noise = Effects.WhooshIn };
    }

    protected internal override View View => CheesePancakeGame.Beside;

    protected override async Task Steps()
    {
        var top = Dish.Children.OfType<Food>().Single().Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        Game.App.LogEvent("N Honey Pancake Mode Start");             // so this table is called in the log
        Game.Fly(-190);
        Game.Moon.IsVisible = false;                 // they are far beyond it
        Dish.HasShadow = false;
        Stand(pipkin: -755, guest: 755);
        Serve(0, -50, scale: 1.08f);
        below.Open();
        using (below.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            await above.Decorate(toppings, Enough, () => served);
            await Next(withCamera: true);
        }
        below.Close();
        await above.Close();
    }

    protected override void Advance(float seconds) => below.Turn = above.Turn += Speed * seconds;

    // Its bowl stands for the sugar.
    static async Task Serve(TrayChoice choice, Layer layer)
    {
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }
}
