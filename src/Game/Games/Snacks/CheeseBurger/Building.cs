namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>Patty, ketchup, a cheese that melts, three vegetables, and the top of the bun.</summary>
sealed class Building : Panel<CheeseBurgerGame>
{
    const float Ceiling = 202;                       // on the penguin, when he reaches it
    static readonly Palette[] cheeses = [Palette.Honey, Palette.Orange, Palette.Cream];
    static readonly (Cuttable Kind, Picture Layer)[] vegetables =
        [(Cuttable.Tomato, Mains.LayerTomato), (Cuttable.Onion, Mains.LayerOnion), (Cuttable.Cucumber, Mains.LayerCucumber)];
    readonly Stack Burger;
    readonly Item PattyPlate, Patty, BunPlate, BunTop;
    readonly Tray Cheeses;
    readonly Vessel[] Bowls;
    readonly Image Bobble;
    int stretched;

    public Building(CheeseBurgerGame game) : base(game)
    {
        Burger = game.Burger;
        Cheeses = new(this, [.. cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], CheeseBurgerGame.Records());
        Cheeses.Lock(last: 1);
        Bowls = [.. vegetables.Select(_ => new Vessel(this, CheeseBurgerGame.SundaeDish, 620, -280, 340))];
        foreach (var (bowl, vegetable) in Bowls.Zip(vegetables)) bowl.Holds(vegetable.Kind.Heap, 0.9f).Stand();
        (PattyPlate, Patty) = Serve(Mains.PattyBeefCooked, -620, 270);
        (BunPlate, BunTop) = Serve(Mains.BunTop, 620, Burger.Width);
        Bobble = Passing(new Image(game.Guest, Pictures.SqueezedBobble, 0, Ceiling, 180, order: 3) { Scale = new(1, 0.5f), IsVisible = false });
        ComeLater([PattyPlate, BunPlate, .. Bowls]);
    }

    (Item, Item) Serve(Picture food, float x, float width)
    {
        var plate = new Item(this, Vessels.PlateBlue, x, -300, 480);
        var item = new Item(plate, food, 0, 0, width);
        item.Position = new(0, item.Height / 2 - 36);
        return (plate, item);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -480, guest: 480);
        await Fetch(0, -330, scale: 1.2f);
        await Burger.Begin(Mains.BunBottom);
        Patty.Picture = Game.Patty.Cooked;
        await Lay(Patty, PattyPlate, Voices.Meat, () => Burger.LayAs(Game.Patty.Edge, Patty, 0.15f));
        await Burger.Takes(Sauce.Savoury[0], this, 620, -220, Voices.Ketchup);
        Stretch();
        var trying = await Cheeses.TryOn(LayCheese, Voices.Cheese);
        Stretch();
        Thing[] coming = [.. Bowls, BunPlate];
        await coming[0].Enter();
        foreach (var (i, (kind, layer)) in vegetables.Index())
        {
            await Bowls[i].DroppedOn(Burger).Saying(kind.Name);
            await trying.End();
            Alongside(coming[i + 1].Enter());
            await Burger.Take(layer, 0.08f, slices => Bowls[i].TipOnto(slices, kind.Slice));
            Bowls[i].Leave();
            Stretch();
        }
        await Lay(BunTop, BunPlate, Voices.Bun, () => Burger.Lay(BunTop, 0.3f));
        Cheer(Burger);
        Alongside(Dish.CircledByStar(from: 300, to: 220, high: Burger.High));
        await Next(withCamera: true);
    }

    async Task Lay(Item layer, Item plate, Sound words, Func<Task> land)
    {
        await plate.Enter();
        await layer.DroppedOn(Burger).Saying(words);
        plate.Leave();
        await Burger.Layers[^1].Done();              // it catches no slices
        await land();
        Stretch();
    }

    /// <summary>The penguin makes room for what is coming: with each layer he is taller by as much. At the last one the bobble of his hat meets the ceiling.</summary>
    void Stretch()
    {
        stretched++;
        Game.Guest.Resize(new(1 - 0.01f * stretched, 1 + 0.062f * stretched));
        Game.Guest.Squash(-0.07f, 0.6f);
        Game.Guest.Glance(Burger.Place, 1.5f);
        Bobble.IsVisible = stretched == 7;
        Game.Speaker.Play(Bobble.IsVisible ? Effects.Squeak : Effects.Boing, speed: 0.8f + 0.08f * stretched);
    }

    protected internal override void TidyUp() => Game.Guest.Resize(Vector2.One);

    async Task LayCheese(TrayChoice choice)
    {
        var cheese = new Cheese(Burger, cheeses[choice.Index], Burger.Width) { Position = Burger.ToLocal(choice.Start), IsOnTop = true };
        await Burger.TryOn(() => Burger.Lay(cheese, 0.11f));
        Alongside(cheese.Droop());
        Cheer(Burger);
    }
}
