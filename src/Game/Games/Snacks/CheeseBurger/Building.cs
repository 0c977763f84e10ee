namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Patty, ketchup, a cheese that melts, three vegetables, and the top of the bun.</summary>
sealed class Building : Panel
{
    const float Wide = 380;
    static readonly Sauce ketchup = Sauce.Savoury[0];
    static readonly Palette[] cheeses = [Palette.Honey, Palette.Orange, Palette.Cream];
    readonly CheeseBurgerGame Diner;
    readonly Stack Burger;
    readonly Item Ketchup, PattyPlate, BunPlate, BunTop;
    readonly Tray Cheeses;
    readonly (Vessel Bowl, Picture Slice, Picture Layer, Sound Name)[] Vegetables;

    public Building(CheeseBurgerGame game) : base(game)
    {
        (Diner, Burger) = (game, game.Burger);
        Ketchup = new(this, ketchup.Bottle, 620, -220, 200);
        Cheeses = new(this, [.. cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], Jukebox.Records());
        Cheeses.Lock(last: 1);
        Vegetables =
        [
            Bowl(Cuttable.Tomato, Mains.LayerTomato),
            Bowl(Cuttable.Onion, Mains.LayerOnion),
            Bowl(Cuttable.Cucumber, Mains.LayerCucumber),
        ];
        (PattyPlate, BunPlate) = (new(this, Vessels.PlateBlue, -620, -300, 480), new(this, Vessels.PlateBlue, 620, -300, 480));
        BunTop = Served(BunPlate, Mains.BunTop);
        ComeLater(Ketchup, PattyPlate, BunPlate);
    }

    (Vessel, Picture, Picture, Sound) Bowl(Cuttable vegetable, Picture layer)
    {
        var bowl = new Vessel(this, CheeseBurgerGame.SundaeDish, 620, -280, 340) { IsVisible = false };
        bowl.Holds(vegetable.Heap, 0.9f).Stand();
        return (bowl, vegetable.Slice, layer, vegetable.Name);
    }

    static Item Served(Item plate, Picture food)
    {
        var item = new Item(plate, food, 0, 0, Wide);
        item.Position = new(0, item.Height / 2 - 36);
        return item;
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        await Fetch(0, -330, scale: 1.2f);
        await Burger.Lay(new(Burger, Mains.BunBottom, 0, 300, Wide) { IsOnTop = true }, 0.2f);
        await LayPatty();
        await Ketchup.Enter();
        await Ketchup.DroppedOn(Burger).Saying(Voices.Ketchup);
        await Burger.Take(ketchup, layer => Ketchup.PourOnto(layer, ketchup.Liquid));
        Alongside(Ketchup.Leave());
        var trying = await Cheeses.TryOn(LayCheese, Voices.Cheese);
        await Vegetables[0].Bowl.Enter();
        foreach (var (i, (bowl, slice, layer, name)) in Vegetables.Index())
        {
            await bowl.DroppedOn(Burger).Saying(name);
            await trying.End();
            Alongside(Enter(i + 1 < Vegetables.Length ? Vegetables[i + 1].Bowl : BunPlate));
            await Burger.Take(layer, 0.08f, slices => bowl.TipOnto(slices, slice));
            Alongside(bowl.Leave());
        }
        await BunTop.DroppedOn(Burger).Saying(Voices.Bun);
        Alongside(BunPlate.Leave());
        await Burger.Layers[^1].Done();              // it catches no slices
        await Burger.Lay(BunTop, 0.3f);
        Cheer(Burger);
        Alongside(Dish.CircledByStar(from: 300, to: 220, high: Burger.High));
        await Next(withCamera: true);
    }

    async Task LayPatty()
    {
        var patty = Served(PattyPlate, Diner.Patty.Edge);
        await PattyPlate.Enter();
        await patty.DroppedOn(Burger).Saying(Voices.Meat);
        Alongside(PattyPlate.Leave());
        await Burger.Lay(patty, 0.15f);
    }

    async Task LayCheese(TrayChoice choice)
    {
        var cheese = new Cheese(Burger, cheeses[choice.Index], Wide) { Position = Burger.ToLocal(choice.Start), IsOnTop = true };
        await Burger.TryOn(() => Burger.Lay(cheese, 0.11f));
        Alongside(cheese.Droop());
        Cheer(Burger);
    }
}
