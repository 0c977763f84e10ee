namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Patty, ketchup, a cheese that melts, three vegetables, and the top of the bun: all that comes down the counter flies onto the burger.</summary>
sealed class Building(CheeseBurgerGame game) : Panel<CheeseBurgerGame>(game)
{
    const float BurgerAt = -330, Stop = 180, End = 550;
    static readonly Palette[] cheeses = [Palette.Honey, Palette.Orange, Palette.Cream];
    static readonly (Cuttable Kind, Picture Layer)[] vegetables =
        [(Cuttable.Tomato, Mains.LayerTomato), (Cuttable.Onion, Mains.LayerOnion), (Cuttable.Cucumber, Mains.LayerCucumber)];
    readonly Stack burger = game.Burger;
    int stretched;

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], CheeseBurgerGame.Records(x: BurgerAt));
        cheeseTray.Lock(last: 1);
        Vessel[] bowls = [.. vegetables.Select(_ => new Vessel(this, CheeseBurgerGame.SundaeDish, End, -280, 340))];
        foreach (var (bowl, vegetable) in bowls.Zip(vegetables)) bowl.Heap(vegetable.Kind.Heap, 0.9f).Stand();
        var (pattyPlate, patty) = Serve(Game.Patty.Cooked, 270);
        var (bunPlate, bunTop) = Serve(Mains.BunTop, burger.Width);
        ComeLater([pattyPlate, bunPlate, .. bowls]);
        Stand(pipkin: 110, guest: 500);
        Game.OfferCherries();
        await Fetch(BurgerAt, -330, scale: 1.2f);
        await burger.Begin(Mains.BunBottom);
        // So that patty and bun, both brown, are two.
        Alongside(new Image(burger.Layers[0], Mains.LayerLettuce, 0, 38, 1.05f * burger.Width, order: 1) { LetsPressesThrough = true }.PopUp());
        await Lay(patty, pattyPlate, Voices.Meat, () => burger.LayAs(Game.Patty.Edge, patty, 0.15f));
        await burger.Takes(Sauce.Savoury[0], this, End, -220, Voices.Ketchup);
        Stretch();
        var trying = await cheeseTray.TryOn(LayCheese, Voices.Cheese);
        Stretch();
        Thing[] coming = [.. bowls, bunPlate];
        await coming[0].Enter();
        foreach (var (i, (kind, layer)) in vegetables.Index())
        {
            await Game.Slides(bowls[i], Stop, kind.Name);
            await trying.End();
            Alongside(coming[i + 1].Enter());
            bowls[i].Leave();
            await burger.LayAs(layer, bowls[i].Inside, 0.08f);
            Stretch();
        }
        await Lay(bunTop, bunPlate, Voices.Bun, () => burger.Lay(bunTop, 0.3f));
        Cheer(burger);
        Stand(pipkin: -480);
        Dish.SlideTo(x: 0);
        Alongside(Dish.CircledByStar(from: 300, to: 220, high: burger.High));
        await Next(withCamera: true);
    }

    (Item, Item) Serve(Picture food, float width)
    {
        var plate = new Item(this, Vessels.PlateBlue, End, -300, 420);
        var item = new Item(plate, food, 0, 0, width);
        item.Position = new(0, item.Height / 2 - 36);
        return (plate, item);
    }

    async Task Lay(Item layer, Item plate, Sound words, Func<Task> land)
    {
        await plate.Enter();
        await Game.Slides(plate, Stop, words);
        plate.Leave();
        await land();
        Stretch();
    }

    /// <summary>The penguin makes room for what is coming: with each layer he is taller by as much, up to the ceiling.</summary>
    void Stretch()
    {
        stretched++;
        Game.Guest.Resize(new(1 - 0.01f * stretched, 1 + 0.05f * stretched));
        Game.Guest.Squash(-0.07f, 0.6f);
        Game.Guest.Glance(burger.Place, 1.5f);
        Play(stretched == 7 ? Effects.Squeak : Effects.Boing, speed: 0.8f + 0.08f * stretched);
    }

    protected internal override void TidyUp() => Game.Guest.Resize(Vector2.One);

    async Task LayCheese(TrayChoice choice)
    {
        var cheese = new Cheese(burger, cheeses[choice.Index], burger.Width) { Position = burger.ToLocal(choice.Start), IsOnTop = true };
        await burger.Layers[^1].Done();              // no jet goes through it
        await burger.TryOn(() => burger.Lay(cheese, 0.11f));
        Alongside(cheese.Droop());
        Cheer(burger);
    }
}
