namespace Pipkin.Games.Breakfast.CheesePancake;

/// <summary>
/// Up here the plate flies, too, and both friends are aboard. All that may go on the pancake floats beside it on six clouds, two things on each, and falls down on
/// it at a touch.
/// </summary>
sealed class Decorating : Panel<CheesePancakeGame>
{
    const int Enough = 5;
    // Two sauces, two creams, and two things to strew.
    static readonly Picture[] poured =
        [Sauce.Sweet[3].Puddle, Sauce.Sweet[1].Puddle, Sweets.CreamSwirlWhite, Sweets.CreamSwirlPink, Sweets.CakeSprinkles, Pantry.SugarBowl];
    static readonly Picture[] small =
        [Sweets.Cherry, Sweets.GrapesPurple, Sweets.AppleRedWedge, Sweets.CookieStarIcingBlue, Sweets.Blackberry, Sweets.OrangeSlice, Sweets.MacaronPurple];
    static readonly (float X, float Y)[] places = [(-185, 92), (185, 92), (-95, 142), (95, 142), (0, 66), (-130, 50), (130, 50)];
    const float Beside = 94;                         // how far two things are from the middle of their cloud
    // Neither white sugar nor dark berries can be seen in the dark without them. The last thing has a small one of its own, below the plate.
    static readonly Vector2[] clouds = [new(-690, 225), new(-745, -30), new(-695, -290), new(690, 345), new(745, 95), new(705, -160)];
    static readonly Vector2 last = new(0, -405);
    static readonly TrayLook sauces = Flying([.. clouds.Select(static cloud => cloud - new Vector2(Beside, 0))], [.. clouds.Select(static cloud => (cloud, 430f))]),
        things = Flying([.. clouds.Select(static cloud => cloud + new Vector2(Beside, 0)), last], [(last, 250)]);
    readonly Tray below, above;
    readonly Garnish toppings;
    int served;

    public Decorating(CheesePancakeGame game) : base(game) => (below, above, toppings) = (new(this, poured, sauces), new(this, small, things),
        new(Dish, 112, places) { Ground = (new(0, 103), new(200, 56)) });

    static TrayLook Flying(Vector2[] places, (Vector2 Place, float Width)[] clouds)
    {
        var picture = new Collage($"{places.Length} on clouds", new(1920, 1080),
            [.. clouds.Select(static cloud => (Pictures.Cloud, cloud.Place.X, cloud.Place.Y - 40, cloud.Width))]);
        return new(picture, picture.Size.X, Vector2.Zero, Vector2.Zero, 168, places) { Grows = true, Noise = Effects.WhooshIn };
    }

    protected internal override View View { get; } = View.Usual with { Friend = 0.86f };

    protected override async Task Steps()
    {
        var top = Dish.Children.OfType<Food>().Single().Order;
        Layer[] layers = [new(Dish, 0, 30, 340, order: top + 1) { Sticks = true }, new(Dish, 0, 160, 190, order: top + 3), new(Dish, 0, 32, 400, order: top + 2) { Sticks = true }];
        Game.App.LogEvent("N Honey Pancake Mode Start");             // so this table is called in the log
        Game.Board();
        Game.Moon.IsVisible = false;                 // they are far beyond it
        Dish.HasShadow = false;
        Stand(pipkin: -175, guest: 175);
        Serve(0, -180, scale: 1.25f);
        below.Open();
        using (below.StaysInReach(choice => { served++; return Serve(choice, layers[choice.Index / 2]); }))
        {
            await above.Decorate(toppings, Enough, () => served);
            await Next(withCamera: true);
        }
        below.Close();
        await above.Close();
    }

    protected override void Advance(float seconds) => below.Turn = above.Turn = 2.5f * MathF.Sin(Scene.Clock.Now);

    // Its bowl stands for the sugar.
    static async Task Serve(TrayChoice choice, Layer layer)
    {
        var look = choice.Picture == Pantry.SugarBowl ? Sweets.CakeSugar : choice.Picture;
        (await choice.FlyTo(layer.Parent!, layer.Spot, layer.Room, layer.Order, look)).Remove();
        layer.Wear(look);
    }
}
