namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>
/// Eight layers, high over the ring: the lion swings by with each of them, and Pipkin runs below him with the burger on his hat. The lion follows the fifth himself.
/// Nobody misses him.
/// </summary>
sealed class Building : Panel<KebabBurgerGame>
{
    const float Small = 0.72f, Under = 130;          // how near to the middle below him is near enough
    readonly Stack burger;
    readonly Trapeze trapeze;
    readonly Around below, ring;
    Waiter? waiter;

    public Building(KebabBurgerGame game) : base(game)
    {
        (burger, trapeze, below) = (game.Burger.Stack, new(this), new(this, Waiter.Ground, new(Under, 1000), order: -3));
        ring = new(this, Waiter.Ground, new(960, 200), order: -4);
        _ = new Image(this, Pictures.RingRim, 0, -482, 1960, order: 9) { LetsPressesThrough = true };
    }

    /// <summary>There is more tent than ring.</summary>
    protected internal override View View => new(-250, new(1.4f), 0.9f);

    protected override async Task Steps()
    {
        var lion = Game.Guest;
        Game.StandIn.IsVisible = false;
        trapeze.Seats(lion, 60);
        lion.Scale = new(Small);
        waiter = new(this, Game.Pipkin, Game.Burger) { Position = new(-500, Waiter.Ground) };
        Game.Burger.HasShadow = false;
        await Game.Burger.PopUp();
        foreach (var layer in (Filling[])[Filling.BunBottom, Filling.Lettuce]) await Catch(layer, lion);
        await CatchKebabs(lion);
        await Catch(Filling.Cheese, lion);
        await Catch(Filling.Tomato, lion);
        Alongside(Follow());
        trapeze.Seats(Game.StandIn, 60);
        Alongside(waiter.MoveTo(0, Waiter.Ground, 0.4f).Yields());
        await burger.Takes(Sauce.Savoury[0], this, 640, -330, Voices.Ketchup);
        foreach (var layer in (Filling[])[Filling.Onion, Filling.BunTop]) await Catch(layer, Game.StandIn);
        await waiter.MoveTo(0, Waiter.Ground, 0.4f);
        await Game.Burger.StickIn();
        await Next(burger, withCamera: true);

        // Over and over, and down behind the burger, over which he looks until there is more of it.
        async Task Follow()
        {
            lion.PutOn(Game.Burger);
            (lion.Order, lion.IsOnItsFeet) = (-1, false);
            Play(Effects.Whee);
            await lion.JumpTo(new(0, burger.High + 50), 260, 0.8f);
            lion.IsOnItsFeet = true;
            waiter!.Bear();
        }
    }

    /// <summary>Whoever swings there has it on his lap, and lets go as soon as somebody runs below.</summary>
    async Task Catch(Filling layer, Thing acrobat)
    {
        var food = new Image(trapeze, layer.Served, 0, Trapeze.Lap, 330, order: 4);
        Alongside(food.PopUp());
        await Below(food, acrobat, layer.Name);
        await burger.LayAs(layer.Layer, food, layer.Thick);
        waiter!.Bear();
    }

    /// <summary>Who touches one of them, or the ring, sends Pipkin there.</summary>
    async Task Below(Thing food, Thing acrobat, Sound name)
    {
        await Until(() => MathF.Abs(waiter!.Position.X - below.Position.X) > 1.6f * Under);       // there is some way to run
        await waiter!.DroppedOn(below).OrPressed(food, acrobat, trapeze, waiter, below, ring).Saying(name);
        Play(Effects.Pop);
        var (x, goal) = (waiter!.Position.X, below.Position.X);
        var isThere = MathF.Abs(x - goal) < Under;
        await waiter.MoveTo(isThere ? x : goal, Waiter.Ground, isThere ? 0 : 0.3f);
    }

    /// <summary>All that the child has fried, plate and all. Where one goes, all go.</summary>
    async Task CatchKebabs(Thing acrobat)
    {
        Dish.PutOn(trapeze, 0, Trapeze.Lap);
        (Dish.IsVisible, Dish.Scale, Dish.Order, Dish.Turn) = (true, new(0.6f), 4, 0);
        Alongside(Dish.PopUp());
        await Below(Dish, acrobat, Voices.Kebab);
        await InARow(Game.Kebabs, 0.1f, async kebab =>
        {
            await kebab.JumpOnto(burger, 0, burger.High + 50);
            kebab.IsVisible = false;
        });
        await burger.Lay(new(burger, Mains.LayerKebab, 0, burger.High + 60, burger.Width), 0.175f);
        waiter!.Bear();
        Dish.Leave();
    }

    // Always just below whoever swings there.
    protected override void Advance(float seconds) => below.Position = below.Position with { X = trapeze.Seat.X };

    protected internal override void TidyUp()
    {
        Game.Burger.PutOn(Game);
        (Game.Burger.Turn, Game.Burger.HasShadow) = (0, true);
        Game.Pipkin.ComeBack(Game, -680);
    }
}
