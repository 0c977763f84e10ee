namespace Pipkin.Games.Desserts.Donut;

/// <summary>Icing from a machine, a wreath of cream from a bag, and candies from where candies come from. What went into the bin can be chosen again.</summary>
sealed class Decorating : Panel
{
    static readonly Palette[] icings = [Palette.White, Palette.Pink, Palette.Sky, Palette.Chocolate, Palette.Butter];
    static readonly Palette[] creams = [Palette.White, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Teal];
    readonly Ring Donut;
    readonly Dispenser Machine;
    readonly Item Bag;
    readonly CandyMachine Candies;
    readonly Tabs Tabs;
    readonly Dictionary<int, Tab> Shelves = [];
    readonly Dictionary<int, Picture> Looks = [];    // of what was chosen last
    readonly Bin Bin;
    readonly Beacon[] Beacons;

    public Decorating(DonutGame game) : base(game)
    {
        Donut = game.Donut;
        Machine = new(this, 0, 225, order: 6);
        Bag = new(this, Vessels.PipingBagPink, 560, -170, 200, order: 6) { Lies = Item.Lying };
        Candies = new(this, 0, 225);
        Beacons = [new(Machine.Switch), new(Candies.Knob)];
        Tabs = new(this, size: 110);
        Shelves[Ring.Icing] = Tabs.Add(Sweets.DonutIcingRingPink, [.. icings.Select(Dispenser.Tank)], ChooseIcing, locked: 1);
        Shelves[Ring.Cream] = Tabs.Add(Sweets.CreamRosettePink, [.. creams.Select(static colour => Vessels.PipingBagPink.Recoloured(Palette.Pink, colour))], ChooseCream, locked: 1);
        Shelves[Ring.Candy] = Tabs.Add(Sweets.CandyButtonRed, [.. CandyMachine.Kinds.Select(static kind => kind.Look)], ChooseCandies, locked: 1);
        Bin = new(this, -780, -330);
        Wait(Machine, Bag, Candies, Bin);
    }

    Thing[] Tools => [Machine, Bag, Candies];

    /// <summary>When nothing is at work, crank and knob glow.</summary>
    bool IsBusy
    {
        get;
        set
        {
            field = value;
            foreach (var beacon in Beacons) beacon.IsVisible = !value;
        }
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -520));
        Alongside(Game.Guest.SlideTo(x: 580));
        await Fetch(0, -325, scale: 0.9f);
        Alongside(Bin.Enter());
        Allow(OneOf(Donut.Toppings.Where(_ => !Tools.Any(static tool => tool.IsVisible))).DroppedOn(Bin).TakesBack(), TakeOff);
        Allow(OneOf(Ready(Machine, Machine.Switch, Machine, Donut)).Pressed().Saying(Voices.PullIt), Glaze);
        Allow(Any(OneOf(Ready(Bag, Bag)).DroppedOn(Donut), OneOf(Ready(Bag, Donut)).Pressed().TakesBack()).Saying(Voices.Cream), Pipe);
        Allow(OneOf(Ready(Candies, Candies, Donut)).Pressed().Saying(Voices.TurnItOn), Strew);
        await Tabs.DecorateInTurn(Tick);
        await CloseOffers();
        Alongside(Tabs.Hide());
        Alongside(Dish.ScaleTo(1));
        foreach (var tool in Tools) Alongside(tool.Leave());
        await Bin.Leave();
        await Next(withCamera: true);
    }

    /// <summary>What has come, and isn't at work, waits for the child.</summary>
    IEnumerable<Thing> Ready(Thing tool, params Thing[] handles) => handles.Where(_ => tool.IsVisible && !IsBusy);

    Task ChooseIcing(TrayChoice choice) => Bring(Ring.Icing, Machine, () => Machine.Colour = icings[choice.Index], Donut.Shape.Icings[choice.Index]);

    Task ChooseCream(TrayChoice choice) =>
        Bring(Ring.Cream, Bag, () => Bag.Picture = choice.Picture, Sweets.CreamRosettePink.Recoloured(Palette.Pink, creams[choice.Index]));

    Task ChooseCandies(TrayChoice choice) => Bring(Ring.Candy, Candies, () => Candies.Kind = CandyMachine.Kinds[choice.Index]);

    /// <summary>What gives it comes, unless the donut wears some already: then that has its new look at once.</summary>
    async Task Bring(int kind, Thing tool, Action fill, Picture? look = null)
    {
        Shelves[kind].IsUsed = Donut.Worn(kind) is not null;
        while (IsBusy) await Until(() => !IsBusy);
        if (look is not null) Looks[kind] = look;
        if (look is not null && Donut.Worn(kind) is { } worn)
        {
            foreach (var part in worn.Children.OfType<Image>()) part.Picture = look;
            Cheer(Donut);
            return;
        }
        IsBusy = true;
        fill();
        foreach (var other in Tools.Where(other => other != tool)) await other.Leave();
        await (tool == Bag ? tool.Enter() : tool.DropIn());
        IsBusy = false;
    }

    /// <summary>One after the other, and its shelf gets its tick.</summary>
    async Task Work(int kind, Thing tool, Func<Thing, Task> lay)
    {
        IsBusy = true;
        await lay(Donut.Wear(kind));
        Shelves[kind].IsUsed = true;
        Cheer(Donut);
        await tool.Leave();
        IsBusy = false;
    }

    Task Glaze() => Work(Ring.Icing, Machine, layer =>
        Machine.Pipe(new(layer, Looks[Ring.Icing], width: Ring.Wide) { Fill = 0, FillFrom = FillFrom.Top }));

    Task Pipe() => Work(Ring.Cream, Bag, async wreath =>
    {
        var (left, at, finger) = (Donut.Round(Ring.Roses, shift: 0.5f).ToList(), Game.Loop.Pointer.Place, Game.Loop.Pointer);
        for (var note = 0; left.Count > 0; note++)
        {
            // It goes round by itself, and where a finger is that rubs there, it goes along.
            var place = left.MinBy(place => Vector2.Distance(Donut.ToScene(place), at) + 0.5f * Vector2.Distance(Donut.ToScene(place), finger.Place));
            left.Remove(place);
            at = Donut.ToScene(place);
            await Bag.Reach(at, new(0, -0.48f * Bag.Height), turn: 15, seconds: 0.16f);
            var rose = new Image(wreath, Looks[Ring.Cream], place.X, place.Y, 84) { Scale = Vector2.Zero };
            Alongside(rose.ScaleTo(1, 0.3f, ease: Ease.Back));
            Game.PlayNote(Effects.Chime, note);
        }
        Bag.Turn = 0;
    });

    Task Strew() => Work(Ring.Candy, Candies, async candies =>
    {
        await Candies.GoRound();
        await Candies.Rain(Donut, candies);
    });

    async Task TakeOff(Thing topping)
    {
        Shelves[topping.Order].IsUsed = false;
        await Bin.Swallow(topping);
    }
}
