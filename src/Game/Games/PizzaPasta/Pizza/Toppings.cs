namespace Pipkin.Games.PizzaPasta.Pizza;

/// <summary>The fox has the pizza on his head. On it go cheese, and a piece for each marked place. Halfway his nose itches, and the rest flies up by itself.</summary>
sealed class Toppings : Panel<PizzaGame>
{
    const int ByHand = 7;
    static readonly Picture[] kinds =
        [Chopping.Capsicum.Slice, Chopping.Chili.Slice, Vegetables.TomatoSlice, Vegetables.CarrotSlice, Vegetables.MushroomSlice, Vegetables.OliveBlackRing, Pictures.ChickenStrip];
    /// <summary>They hang from the ceiling like garlic, on threads of cheese.</summary>
    static readonly TrayLook garland = new(Pictures.Garland, 1300, Open: new(-30, 485), Shut: new(-30, 900), Size: 140,
        [.. Enumerable.Range(-3, kinds.Length).Select(static i => new Vector2(160 * i, 7 * i * i - 142))]) { Elastic = Palette.Butter };
    readonly Grater grater;
    readonly Item block;
    readonly Tray tray;
    readonly Rope[] hooks;

    public Toppings(PizzaGame game) : base(game)
    {
        IsFollowedByBreak = false;
        grater = new(this, 560, -170, Pantry.CheeseGrated);
        block = new(this, Pantry.CheeseWedge, 790, -150, 250, order: 7);
        grater.HasShadow = block.HasShadow = false;
        hooks = [new(this, Palette.Berry), new(this, Palette.Berry)];
        tray = new(this, kinds, garland) { Chosen = _ => Swing(2) };
        ComeLater(grater, block);
    }

    /// <summary>From below: there is no table, but a fox.</summary>
    protected internal override View View { get; } = new(-640, new(2, 2.7f), 1.6f);

    protected override async Task Steps()
    {
        Serve(0, 40);
        Stand(pipkin: -665);
        Alongside(Game.Guest.Enter());
        (Game.Guest.Position, Game.Guest.Scale) = (new(0, -330), new(1.8f));
        await Enter(block, grater);
        hooks[0].Hold(grater);
        hooks[1].Hold(block);
        await grater.Grates(block, Dish, part => PizzaPie.Strew(Game.Pie.Cheese, part));
        foreach (var hook in hooks) Alongside(hook.LetGo());
        Cheer(Dish);
        Game.Pie.ShowSpots();
        List<TrayChoice> taken = [];
        tray.Open();
        using var more = tray.StaysInReach(Lay);
        await Until(() => taken.Count >= ByHand);
        await Game.Guest.Sneeze();
        Swing(5);
        for (var i = 0; Game.Pie.HasRoom; i++) Alongside(Lay(taken[i]));
        await Next();

        async Task Lay(TrayChoice choice)
        {
            taken.Add(choice);
            var (isThird, place) = (taken.Count % 3 == 0, Game.Pie.Take(choice.Start));
            var topping = await choice.FlyTo(Game.Pie, place, PizzaPie.Topping, order: 10, PizzaPie.Piece(choice.Picture));
            if (isThird) await BounceOffHisNose(topping, place);
            await PizzaPie.Roll(topping);
        }
    }

    /// <summary>It was very near. There and back is one way: it comes down even if the child has gone on.</summary>
    async Task BounceOffHisNose(Bit topping, Vector2 place)
    {
        const float half = 0.35f;
        var way = Game.Pie.ToLocal(Game.Nose.Place) - place;
        Play(Effects.Boing);
        topping.ApproachTo(place, part => MathF.Sin(MathF.PI * part) * way, 2 * half, isCarried: true);
        await After(half);
        Play(Effects.Sniff);
        Game.Guest.Squash(0.12f, 0.4f);
        await After(half);
        Play(Effects.DropSoft);
    }

    /// <summary>Threads that hung in the air when the child went on.</summary>
    protected internal override void TidyUp()
    {
        foreach (var thread in Game.Children.OfType<CheeseThread>().ToArray()) thread.Remove();
    }

    void Swing(float degrees) => tray.Wobble(degrees, 0.8f);
}
