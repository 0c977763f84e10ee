namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Patty, ketchup, a cheese that melts, three vegetables, and the top of the bun.</summary>
sealed class Building : Panel<CheeseBurgerGame>
{
    static readonly Palette[] cheeses = [Palette.Honey, Palette.Orange, Palette.Cream];
    static readonly (Cuttable Kind, Picture Layer)[] vegetables =
        [(Cuttable.Tomato, Mains.LayerTomato), (Cuttable.Onion, Mains.LayerOnion), (Cuttable.Cucumber, Mains.LayerCucumber)];
    readonly Stack Burger;
    readonly Item PattyPlate, Patty, BunPlate, BunTop;
    readonly Tray Cheeses;
    readonly Vessel[] Bowls;

    public Building(CheeseBurgerGame game) : base(game)
    {
        Burger = game.Burger;
        Cheeses = new(this, [.. cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], CheeseBurgerGame.Records());
        Cheeses.Lock(last: 1);
        Bowls = [.. vegetables.Select(_ => new Vessel(this, CheeseBurgerGame.SundaeDish, 620, -280, 340))];
        foreach (var (bowl, vegetable) in Bowls.Zip(vegetables)) bowl.Holds(vegetable.Kind.Heap, 0.9f).Stand();
        (PattyPlate, Patty) = Serve(Mains.LayerPatty, -620);
        (BunPlate, BunTop) = Serve(Mains.BunTop, 620);
        ComeLater([PattyPlate, BunPlate, .. Bowls]);
    }

    (Item, Item) Serve(Picture food, float x)
    {
        var plate = new Item(this, Vessels.PlateBlue, x, -300, 480);
        var item = new Item(plate, food, 0, 0, Burger.Width);
        item.Position = new(0, item.Height / 2 - 36);
        return (plate, item);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        await Fetch(0, -330, scale: 1.2f);
        await Burger.Begin(Mains.BunBottom);
        Patty.Picture = Game.Patty.Edge;
        await Lay(Patty, PattyPlate, 0.15f, Voices.Meat);
        await Burger.Takes(Sauce.Savoury[0], this, 620, -220, Voices.Ketchup);
        var trying = await Cheeses.TryOn(LayCheese, Voices.Cheese);
        Thing[] coming = [.. Bowls, BunPlate];
        await coming[0].Enter();
        foreach (var (i, (kind, layer)) in vegetables.Index())
        {
            await Bowls[i].DroppedOn(Burger).Saying(kind.Name);
            await trying.End();
            Alongside(coming[i + 1].Enter());
            await Burger.Take(layer, 0.08f, slices => Bowls[i].TipOnto(slices, kind.Slice));
            Alongside(Bowls[i].Leave());
        }
        await Lay(BunTop, BunPlate, 0.3f, Voices.Bun);
        Cheer(Burger);
        Alongside(Dish.CircledByStar(from: 300, to: 220, high: Burger.High));
        await Next(withCamera: true);
    }

    async Task Lay(Item layer, Item plate, float thick, Sound words)
    {
        await plate.Enter();
        await layer.DroppedOn(Burger).Saying(words);
        Alongside(plate.Leave());
        await Burger.Layers[^1].Done();              // it catches no slices
        await Burger.Lay(layer, thick);
    }

    async Task LayCheese(TrayChoice choice)
    {
        var cheese = new Cheese(Burger, cheeses[choice.Index], Burger.Width) { Position = Burger.ToLocal(choice.Start), IsOnTop = true };
        await Burger.TryOn(() => Burger.Lay(cheese, 0.11f));
        Alongside(cheese.Droop());
        Cheer(Burger);
    }
}
