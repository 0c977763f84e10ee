namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// Patty, ketchup, a cheese that melts, three vegetables, and the top of the bun: out on the road they are toy cars, and the bun is a truck. Whatever is pulled back
/// and let go flies off the ramp and onto it.
/// </summary>
sealed class Building : Panel<CheeseBurgerGame>
{
    const float Large = 1.42f;
    static readonly Vector2 start = new(-650, -345);
    static readonly Palette[] cheeses = [Palette.Honey, Palette.Orange, Palette.Cream];
    static readonly (Cuttable Kind, Picture Layer)[] vegetables =
        [(Cuttable.Tomato, Mains.LayerTomato), (Cuttable.Onion, Mains.LayerOnion), (Cuttable.Cucumber, Mains.LayerCucumber)];
    readonly Stack burger;
    readonly Item truck;

    public Building(CheeseBurgerGame game) : base(game)
    {
        burger = game.Burger;
        _ = new Item(this, Pictures.Ramp, -200, -325, 420, order: 2) { IsLoose = false };
        truck = new(this, Pictures.BurgerCar, 365, -355, 500, order: 3) { Scale = new(Large), IsLoose = false, HasShadow = false };
        _ = new Shadow(truck) { Foot = (0, -85, 520) };
        foreach (var x in (int[])[-155, 155]) _ = new Image(truck, Pictures.CheeseWheel, x, -42, 112, order: 9);
    }

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], CheeseBurgerGame.Records(x: 420));
        cheeseTray.Lock(last: 1);
        var patty = new ToyCar(this, Game.Patty.Edge, start.X, start.Y);
        var sauce = Sauce.Savoury[0];
        var ketchup = new ToyCar(this, sauce.Bottle, start.X, start.Y + 75, 240);
        var slices = vegetables.Index().ToDictionary(one => new ToyCar(this, one.Item.Layer, start.X - 90 + 75 * one.Index, -165 - 120 * one.Index), static one => one.Item.Kind);
        var bunTop = new ToyCar(this, Mains.BunTop, start.X, start.Y + 30);
        ComeLater([patty, ketchup, bunTop, .. slices.Keys]);
        Stand(pipkin: -400, guest: -30);
        Game.OfferCherries();
        burger.ServeOn(truck, 20);
        await burger.Begin(Mains.BunBottom);
        // So that patty and bun, both brown, are two.
        Alongside(new Image(burger.Layers[0], Mains.LayerLettuce, 0, 38, 1.05f * burger.Width, order: 1) { LetsPressesThrough = true }.PopUp());
        await patty.Enter();
        await Started(patty).Saying(Voices.Meat).ShownAtOnce();
        var landing = Land(patty, 0.15f);
        await ketchup.Enter();
        await Started(ketchup).Saying(Voices.Ketchup);
        await ketchup.Race();
        await landing;
        await burger.Take(sauce, layer => ketchup.PourOnto(layer, sauce.Liquid, seconds: 0.5f));
        ketchup.Leave();
        var trying = await cheeseTray.TryOn(LayCheese, Voices.Cheese);
        var left = slices.Count;
        Alongside(Enter([.. slices.Keys]));
        await Each(slices.Keys, some => Started([.. some]).Saying(slices[some[0]].Name), async slice =>
        {
            await trying.End();
            if (--left == 0) Alongside(bunTop.Enter());
            await Land(slice, 0.08f);
        });
        await Started(bunTop).Saying(Voices.Bun);
        await Land(bunTop, 0.3f);
        Cheer(burger);
        await Next(withCamera: true);
    }

    /// <summary>Who only touches one has let it go, too.</summary>
    static Invitation<ToyCar> Started(params ToyCar[] cars) => Any(OneOf(cars).Flung(new(-150, 0)), OneOf(cars).Pressed().TakesBack());

    async Task Land(ToyCar car, float thick)
    {
        await car.Race();
        await burger.LayAs(car.Picture, car, thick);
        truck.Squash(0.05f, 0.5f);
        Game.Guest.Hop(20 * burger.Layers.Count, 0.5f);
    }

    async Task LayCheese(TrayChoice choice)
    {
        var cheese = new Cheese(burger, cheeses[choice.Index], burger.Width) { Position = burger.ToLocal(choice.Start), IsOnTop = true };
        await burger.TryOn(() => burger.Lay(cheese, 0.11f));
        Alongside(cheese.Droop());
        Cheer(burger);
    }

    protected internal override void TidyUp() => burger.ServeOn(Dish, 20);
}
