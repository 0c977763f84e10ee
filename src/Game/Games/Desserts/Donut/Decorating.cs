namespace Pipkin.Games.Desserts.Donut;

/// <summary>A donut on the beach: it takes a dip in icing, is rubbed with cream, and has a shower of candies. What a clam has swallowed can be chosen again.</summary>
sealed class Decorating : Panel
{
    static readonly Palette[] creams = [Palette.White, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Teal];
    readonly DonutGame game;
    readonly Ring Donut;
    readonly Bucket Bucket;
    readonly Item Tube;
    readonly Shower Shower;
    readonly Tabs Tabs;
    readonly Dictionary<int, Tab> Shelves = [];
    readonly Dictionary<int, Picture> Looks = [];    // of what was chosen last
    readonly Bin Bin;
    readonly Beacon Beacon;

    public Decorating(DonutGame game) : base(game)
    {
        this.game = game;
        Donut = game.Donut;
        Bucket = new(this, 545, -235);
        Tube = new(this, Pictures.Tube, 560, -215, 180, order: 6) { Lies = Item.Lying };
        Shower = new(this, 0, 340);
        Beacon = new(Shower.Knob);
        Tabs = new(this, Sea.Kites);
        Shelves[Ring.Icing] = Tabs.Add(Sweets.DonutIcingRingPink, [.. MoreShapes.Colours.Select(Bucket.Of)], ChooseIcing, locked: 1);
        Shelves[Ring.Cream] = Tabs.Add(Pictures.CreamShell, [.. creams.Select(static colour => Pictures.Tube.Recoloured(Palette.Pink, colour))], ChooseCream, locked: 1);
        Shelves[Ring.Candy] = Tabs.Add(Sweets.CandyButtonRed, [.. Shower.Kinds.Select(static kind => kind.Look)], ChooseCandies, locked: 1);
        Bin = new(this, -770, -265, 240) { Looks = (Pictures.Clam, Pictures.ClamOpen) };
        Wait(Bucket, Tube, Shower, Bin);
    }

    Thing[] Tools => [Bucket, Tube, Shower];

    /// <summary>When nothing is at work, the chain glows.</summary>
    bool IsBusy
    {
        get;
        set => (field, Beacon.IsVisible) = (value, !value);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -520));
        Alongside(Game.Guest.SlideTo(x: 580));
        await Fetch(0, -240, scale: 0.9f);
        Alongside(Bin.Enter());
        Allow(Bin.Pressed().TakesBack(), Bin.Snap);
        Allow(OneOf(Donut.Toppings.Where(_ => !Tools.Any(static tool => tool.IsVisible))).DroppedOn(Bin).TakesBack(), TakeOff);
        Allow(OneOf(Bare).Pressed().TakesBack(), _ => ComeByItself());
        Allow(Any(OneOf(Ready(Bucket, Donut)).DroppedOn(Bucket), OneOf(Ready(Bucket, Bucket, Donut, Dish)).Pressed().TakesBack()).Saying(Voices.DipIt), Dip);
        Allow(Any(OneOf(Ready(Tube, Tube)).RubbedOn(Donut, distance: 200), OneOf(Ready(Tube, Tube, Donut, Dish)).Pressed().TakesBack()).Saying(Voices.Cream), Rub);
        Allow(OneOf(Ready(Shower, Shower.Knob, Shower, Donut, Dish)).Pressed().Saying(Voices.PullIt), Strew);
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

    /// <summary>Of which the child is to choose.</summary>
    int Latest => Shelves.Keys.Where(kind => Shelves[kind].IsVisible).Max();

    /// <summary>What a finger touches that hasn't chosen anything yet.</summary>
    IEnumerable<Thing> Bare => IsBusy || Shelves[Latest].IsUsed || Tools.Any(static tool => tool.IsVisible) ? [] : [Donut, Dish];

    /// <summary>Who rubs with a bare finger gets the first that there is.</summary>
    async Task ComeByItself()
    {
        var (kind, shelf) = (Latest, Shelves[Latest]);
        await shelf.Serve(shelf.Tray.Choices[0]);
        await (kind switch { Ring.Icing => Dip(), Ring.Cream => Rub(), _ => Strew() });
    }

    Task ChooseIcing(TrayChoice choice) => Bring(Ring.Icing, Bucket, () => Bucket.Colour = MoreShapes.Colours[choice.Index], Donut.Shape.Icings[choice.Index]);

    Task ChooseCream(TrayChoice choice) =>
        Bring(Ring.Cream, Tube, () => Tube.Picture = choice.Picture, Pictures.CreamShell.Recoloured(Palette.Pink, creams[choice.Index]));

    Task ChooseCandies(TrayChoice choice) => Bring(Ring.Candy, Shower, () => Shower.Kind = Shower.Kinds[choice.Index]);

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
        await (tool == Shower ? tool.DropIn() : tool.Enter());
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

    /// <summary>The cat heads it back to where it lay.</summary>
    Task Dip() => Work(Ring.Icing, Bucket, async layer =>
    {
        await Bucket.Dip(Donut, () => _ = new Image(layer, Looks[Ring.Icing], width: Ring.Wide));
        Donut.PutOn(this);
        Donut.Order = 7;
        await Donut.JumpTo(game.Forehead.Under(0.5f * Donut.Extent.Y), 60, 0.3f);
        game.Forehead.Bump();
        await game.LieDown(Donut);
    });

    Task Rub() => Work(Ring.Cream, Tube, async wreath =>
    {
        var (left, at, finger) = (Donut.Round(Ring.Shells, shift: 0.5f).ToList(), Game.Loop.Pointer.Place, Game.Loop.Pointer);
        for (var note = 0; left.Count > 0; note++)
        {
            // It goes round by itself, and where a finger is that rubs there, it goes along.
            var place = left.MinBy(place => Vector2.Distance(Donut.ToScene(place), at) + 0.5f * Vector2.Distance(Donut.ToScene(place), finger.Place));
            left.Remove(place);
            at = Donut.ToScene(place);
            await Squeeze(at);
            var shell = new Image(wreath, Looks[Ring.Cream], place.X, place.Y, 88) { Scale = Vector2.Zero, Turn = MathF.Atan2(place.Y, place.X) * (180 / MathF.PI) - 90 };
            Alongside(shell.ScaleTo(1, 0.3f, ease: Ease.Back));
            Game.PlayNote(Effects.Chime, note);
        }
        await Squeeze(game.Forehead.Nose);           // noses burn first
        game.Forehead.Cream(Looks[Ring.Cream]);
        Tube.Turn = 0;
    });

    Task Squeeze(Vector2 at) => Tube.Reach(at, new(0, -0.46f * Tube.Height), turn: 15, seconds: 0.16f);

    Task Strew() => Work(Ring.Candy, Shower, candies => Shower.Rain(Donut, candies, game.Forehead));

    async Task TakeOff(Thing topping)
    {
        Shelves[topping.Order].IsUsed = false;
        await Bin.Swallow(topping);
    }
}
