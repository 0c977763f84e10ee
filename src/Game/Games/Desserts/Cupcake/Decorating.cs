namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// Icing runs from a machine, cream is wound out of a bag, and a beat on the third drum brings what comes on top: up to three things. All of it
/// can go into the bin again.
/// </summary>
sealed class Decorating : Panel<CupcakeGame>
{
    readonly Dictionary<Decoration, Image> piped = [];
    readonly OrderedDictionary<Image, int> toppings = [];      // left (-1), in the middle or right, and the oldest first
    readonly Dictionary<Decoration, Tab> bars = [];
    readonly Dispenser machine;
    readonly PipingBag bag;
    readonly Tabs tabs;
    readonly Bin bin;
    Image? swirl;                                    // what the bag is at
    bool isBusy;

    public Decorating(CupcakeGame game) : base(game)
    {
        machine = new(this, 0, 0, Layers.Controls);
        bag = new(this);
        bin = new(this, -830, -270, 140);
        tabs = new(this, SongSheet.Drums);
        bars[Decoration.Icing] = tabs.Add(Pictures.Icing, [.. Decoration.Flavours.Select(Dispenser.Tank)], BringMachine, locked: 1);
        bars[Decoration.Cream] = tabs.Add(Sweets.CreamSwirlPink, [.. Decoration.Flavours.Select(PipingBag.Look)], BringBag, locked: 1);
        bars[Decoration.Topping] = tabs.Add(Sweets.Cherry, Decoration.Toppings.Chunk(5), Lay);
        bars[Decoration.Topping].Trays[^1].Lock(last: 2);
        bars[Decoration.Topping].IsCalled = true;
        foreach (var drum in bars.Values)
        {
            foreach (var bar in drum.Trays) SongSheet.Write(bar, Game.Conductor);
            _ = new Image(drum, Interface.Shadow, 0, -78, 170, order: -2) { LetsPressesThrough = true };
        }
        ComeLater(machine, bin);
    }

    Cup Cupcake => Game.Chosen;
    /// <summary>Nothing hangs over the cupcake.</summary>
    bool IsFree => !isBusy && !bag.IsVisible && !machine.IsVisible;
    IEnumerable<Thing> Lever => new[] { machine.Switch, machine }.Where(_ => machine.IsVisible && !isBusy);

    protected override async Task Steps()
    {
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Resize(new(0.88f));
        Stand(pipkin: -790, guest: 790);             // the song hangs between them
        Alongside(Game.Conductor.Nibble());
        foreach (var bar in bars.Values.SelectMany(static drum => drum.Trays)) Alongside(SongSheet.Play(bar));
        await Choose();
        Alongside(bin.Enter());
        Allow(bin.Pressed().TakesBack(), bin.Snap);
        Allow(OneOf(piped.Values.Concat(toppings.Keys).Where(_ => IsFree)).DroppedOn(bin).TakesBack(), TakeOff);
        Allow(OneOf(new[] { Cupcake }.Where(_ => IsFree)).Pressed().TakesBack(), () => Cupcake.Sing(0.6f));
        // The bag, or what is below it. A tap is a part of a coil, and a finger that stays winds on.
        Allow(OneOf(new Thing[] { bag, Cupcake, Game.Plate }.Where(_ => bag.IsVisible && !isBusy)).HeldFor(1.5f, filling: Wind, round: new(70, 25))
            .Saying(Voices.Cream).ShownFirst(() => bag.IsVisible), EndSwirl);
        Allow(OneOf(Lever).Pressed().Saying(Voices.PullIt).ShownFirst(() => Lever.Any()), Pipe);
        await tabs.DecorateInTurn();
        OfferAnother();
        await Next(withCamera: true);
        await CloseOffers();
        await PutAway();
    }

    /// <summary>One of the eight wants to be it.</summary>
    async Task Choose()
    {
        Game.Plate.PutOn(this, 0, -370);
        Game.Chosen = Game.Cups[Game.Loop.Random.Next(Game.Cups.Count)];
        Game.Stored.Set("Cake", 1);
        Cupcake.StandOn(Game.Plate);
        Game.Plate.IsVisible = true;
        Cupcake.Ring();
        await Cupcake.Squash();
    }

    /// <summary>The machine comes down, full of what was chosen.</summary>
    async Task BringMachine(TrayChoice choice)
    {
        await Begin(Decoration.Icing);
        machine.Colour = Decoration.Flavours[choice.Index];
        if (!machine.IsVisible) (machine.IsVisible, machine.Position) = (true, new(0, 700));
        Play(Effects.WhooshIn);
        await machine.MoveTo(0, 165, 0.35f, ease: Ease.Back);
        isBusy = false;
    }

    /// <summary>The cupcake sings up the scale meanwhile, and the child may already be content.</summary>
    async Task Pipe()
    {
        isBusy = true;
        End(Decoration.Icing);
        await machine.Pipe(Wear(Decoration.Icing, machine.Colour), note => Alongside(Cupcake.Sing(0.2f, note)), seconds: 1.6f);
        await LiftMachine();
        isBusy = false;
    }

    async Task LiftMachine()
    {
        Play(Effects.WhooshOut);
        await machine.MoveTo(0, 700, 0.3f, ease: Ease.In);
        machine.IsVisible = false;
    }

    async Task BringBag(TrayChoice choice)
    {
        await Begin(Decoration.Cream);
        swirl = null;
        await bag.Come(Decoration.Flavours[choice.Index], Cupcake.ToScene(0, Decoration.Cream.Y - 45));
        isBusy = false;
    }

    /// <summary>Each coil is sung a little higher.</summary>
    void Wind(float part)
    {
        swirl ??= Wear(Decoration.Cream, bag.Colour);
        if (bag.Wind(swirl, part)) Alongside(Cupcake.Sing(0.4f, (int)(6 * part)));
    }

    async Task EndSwirl()
    {
        isBusy = true;
        swirl!.FillTo(1, 0.3f);
        End(Decoration.Cream);
        await bag.Go();
        isBusy = false;
    }

    /// <summary>One after the other. Its shelf has its tick when it is done.</summary>
    async Task Begin(Decoration kind)
    {
        bars[kind].IsUsed = piped.ContainsKey(kind);
        await PutAway(except: kind);
        isBusy = true;
    }

    /// <summary>What was only chosen goes again. The bag ends by itself what the child has begun.</summary>
    async Task PutAway(Decoration? except = null)
    {
        while (isBusy) await Until(() => !isBusy);
        isBusy = true;
        if (except != Decoration.Icing && machine.IsVisible) await LiftMachine();
        if (except != Decoration.Cream && bag.IsVisible) await (swirl is null ? bag.Go() : EndSwirl());
        isBusy = false;
    }

    void End(Decoration kind)
    {
        Game.Stored.Set(kind.Key, 1);
        bars[kind].IsUsed = true;
        Cheer(Cupcake);
    }

    /// <summary>Nothing of it is there yet, and what was there before is gone.</summary>
    Image Wear(Decoration kind, Palette colour)
    {
        if (piped.Remove(kind, out var old)) old.Remove();
        var layer = new Image(Cupcake, kind.Look!.Recoloured(Palette.Pink, colour), 0, kind.Y, kind.Width, kind.Order) { FillFrom = kind.From, Fill = 0, IsSoft = true };
        piped[kind] = layer;
        Settle();
        return layer;
    }

    /// <summary>It stays at the side where it was dropped, or takes a free one. Who makes room for it hops into the customer's mouth.</summary>
    async Task Lay(TrayChoice choice)
    {
        await PutAway();
        var kind = Decoration.Of(choice.Picture);
        int? wanted = choice.Dropped is { } place ? Math.Clamp((int)MathF.Round(Cupcake.ToLocal(place).X / 40), -1, 1) : null;
        var topping = await choice.FlyTo(Cupcake, new(0, Height + kind.Y), kind.Width, kind.Order);
        var side = wanted ?? new[] { 0, -1, 1 }.MinBy(toppings.Values.ToList().IndexOf);
        if (toppings.FirstOrDefault(other => other.Value == side).Key is { } old && toppings.Remove(old)) Alongside(Game.Guest.Taste(old));
        toppings.Add(topping, side);
        Settle();
        Cupcake.Ring();
    }

    /// <summary>How much lower toppings are without cream.</summary>
    float Height => piped.ContainsKey(Decoration.Cream) ? 0 : -66;

    async Task TakeOff(Image thing)
    {
        if (!toppings.Remove(thing)) piped.Remove(piped.First(piped => piped.Value == thing).Key);
        foreach (var (kind, drum) in bars) drum.IsUsed = kind == Decoration.Topping ? toppings.Count > 0 : piped.ContainsKey(kind);
        await bin.Swallow(thing);
        Settle();
    }

    /// <summary>Toppings come down, or up, with what they stand on. Those at the sides lean out.</summary>
    void Settle()
    {
        foreach (var (topping, side) in toppings)
        {
            var kind = Decoration.Of(topping.Picture);
            topping.TurnTo(-25 * side, 0.3f);
            topping.MoveTo(38 * side, kind.Y + Height - 40 * Math.Abs(side), 0.3f, ease: Ease.Bounce);
        }
    }

    /// <summary>The others stand in two rows, and wear the same.</summary>
    protected internal override void TidyUp()
    {
        Image[] worn = [.. piped.Values, .. toppings.Keys];
        Image[] hollows = [.. Dish.Children.OfType<Image>().Where(static part => part.Picture == Pictures.Place)];
        hollows[^1].IsVisible = false;
        foreach (var (i, cup) in Game.Cups.Where(cup => cup != Cupcake).Index())
        {
            (cup.Position, cup.Order) = i < 3 ? (new Vector2((i - 1) * 178, 145), 1) : (new Vector2((i - 4.5f) * 178, -12), 2);
            hollows[i].Position = cup.Position - new Vector2(0, 45);
            foreach (var part in worn) _ = new Image(cup, part.Picture, part.Position.X, part.Position.Y, part.Width, part.Order) { Turn = part.Turn };
        }
    }
}
