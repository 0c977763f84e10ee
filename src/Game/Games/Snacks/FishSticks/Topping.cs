namespace Pipkin.Games.Snacks.FishSticks;

/// <summary>An octopus looks over the quay and holds out sauces, slices of fruit and leaves, as a good waiter does.</summary>
sealed class Topping : Panel<FishSticksGame>
{
    static readonly Sauce[] sauces = [new(Pantry.KetchupBottle, Palette.Red), new(Pantry.MayonnaiseBottle, Palette.White), new(Pantry.MustardBottle, Palette.Vanilla)];
    // One thing in each arm.
    static readonly TrayLook octopus = new(Pictures.Waiter, 860, new(-80, 226), new(-80, -54), 140, [new(-290, 100), new(0, 195), new(290, 100)])
        { Grows = true, Noise = Effects.Splash };
    // Its other arms have come up before the quay, and show what kinds there are.
    static readonly TabsLook arms = new(Pictures.Arm, 215, Vector2.Zero, new(0, -800), [new(-850, -215), new(-715, -315), new(-570, -395)], static _ => octopus)
        { Noise = Effects.Bubble, Icon = 92 };

    static readonly float[] fan = [4, -5, 3];
    readonly Layer[] drizzles;
    readonly Tabs tabs;

    public Topping(FishSticksGame game) : base(game)
    {
        drizzles = [.. Game.Sticks.Select(static stick => new Layer(new Thing(stick, 0, 8, order: 3) { Scale = new(1, 0.6f) }, 0, 0, 290))];
        // Slices are fanned out behind the sticks: nobody shall take this for a fruit salad.
        var fruit = new Garnish(Dish, 170, (-190, 165), (0, 205), (200, 160)) { KeepsToPlaces = true, Lands = static slice => slice.Order = 2 };
        var leaves = new Garnish(Dish, 120, (-285, 8), (-70, -14), (185, -10)) { KeepsToPlaces = true, Lands = static leaf => leaf.TurnTo(65, 0.2f) };
        tabs = new(this, arms);
        tabs.Add(Pantry.KetchupBottle, [.. sauces.Select(sauce => sauce.Bottle)], Drizzle);
        tabs.Add(Sweets.LemonSlice, [Sweets.LemonSlice, Sweets.OrangeSlice, Sweets.LimeSlice], fruit.Lay);
        tabs.Add(Vegetables.ParsleyLeaf, [Vegetables.ParsleyLeaf, Vegetables.BasilLeaf, Vegetables.LettuceLeaf], leaves.Lay);
        _ = new Thief(this, game.Guest, Dish, game.Sticks[1]);       // the nearest
    }

    /// <summary>One bottle does it, from stick to stick.</summary>
    async Task Drizzle(TrayChoice bottle)
    {
        foreach (var drizzle in drizzles) await bottle.SquirtOnto(drizzle, sauces[bottle.Index]);
    }

    protected override async Task Steps()
    {
        Serve(0, -295, scale: 1.12f);
        Game.ServeDip();
        foreach (var (i, stick) in Game.Sticks.Index()) stick.Turn = fan[i];
        Stand(pipkin: -740, guest: 560);
        await tabs.Decorate(kinds: 3);
        await Next(withCamera: true);
    }
}
