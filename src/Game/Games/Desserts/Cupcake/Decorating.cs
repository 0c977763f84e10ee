namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// Icing runs from a machine, cream is wound out of a bag, and a beat on the third drum brings what comes on top: up to three things. All of it
/// can go into the bin again.
/// </summary>
sealed class Decorating : Panel<CupcakeGame>
{
    readonly Dictionary<Decoration, Image> Piped = [];
    readonly List<Image> Toppings = [];              // in the middle, left, right
    readonly Dictionary<Decoration, Tab> Bars = [];
    readonly Dispenser Machine;
    readonly PipingBag Bag;
    readonly Tabs Tabs;
    readonly Bin Bin;
    Image? Swirl;                                    // what the bag is at
    bool IsBusy;

    public Decorating(CupcakeGame game) : base(game)
    {
        Machine = new(this, 0, 0, Layers.Controls);
        Bag = new(this);
        Bin = new(this, -830, -270, 140);
        Tabs = new(this, SongSheet.Drums);
        Bars[Decoration.Icing] = Tabs.Add(Pictures.Icing, [.. Decoration.Flavours.Select(Dispenser.Tank)], BringMachine, locked: 1);
        Bars[Decoration.Cream] = Tabs.Add(Sweets.CreamSwirlPink, [.. Decoration.Flavours.Select(PipingBag.Look)], BringBag, locked: 1);
        Bars[Decoration.Topping] = Tabs.Add(Sweets.Cherry, Decoration.Toppings.Chunk(5), Lay);
        Bars[Decoration.Topping].Trays[^1].Lock(last: 2);
        Bars[Decoration.Topping].IsCalled = true;
        foreach (var drum in Bars.Values)
        {
            foreach (var bar in drum.Trays) SongSheet.Write(bar, Game.Conductor);
            _ = new Image(drum, Interface.Shadow, 0, -78, 170, order: -2) { LetsPressesThrough = true };
        }
        ComeLater(Machine, Bin);
    }

    Cup Cupcake => Game.Chosen;
    /// <summary>Nothing hangs over the cupcake.</summary>
    bool IsFree => !IsBusy && !Bag.IsVisible && !Machine.IsVisible;
    IEnumerable<Thing> Lever => new[] { Machine.Switch, Machine }.Where(_ => Machine.IsVisible && !IsBusy);

    protected override async Task Steps()
    {
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Resize(new(0.88f));
        Stand(pipkin: -790, guest: 790);             // the song hangs between them
        Alongside(Game.Conductor.Nibble());
        foreach (var bar in Bars.Values.SelectMany(static drum => drum.Trays)) Alongside(SongSheet.Play(bar));
        await Choose();
        Alongside(Bin.Enter());
        Allow(Bin.Pressed().TakesBack(), Bin.Snap);
        Allow(OneOf(Piped.Values.Concat(Toppings).Where(_ => IsFree)).DroppedOn(Bin).TakesBack(), TakeOff);
        Allow(OneOf(new[] { Cupcake }.Where(_ => IsFree)).Pressed().TakesBack(), () => Cupcake.Sing(0.6f));
        // The bag, or what is below it. A tap is a part of a coil, and a finger that stays winds on.
        Allow(OneOf(new Thing[] { Bag, Cupcake, Game.Plate }.Where(_ => Bag.IsVisible && !IsBusy)).HeldFor(1.5f, filling: Wind, round: new(70, 25))
            .Saying(Voices.Cream).ShownFirst(() => Bag.IsVisible), EndSwirl);
        Allow(OneOf(Lever).Pressed().Saying(Voices.PullIt).ShownFirst(() => Lever.Any()), Pipe);
        await Tabs.DecorateInTurn();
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
        Machine.Colour = Decoration.Flavours[choice.Index];
        if (!Machine.IsVisible) (Machine.IsVisible, Machine.Position) = (true, new(0, 700));
        Game.Play(Effects.WhooshIn);
        await Machine.MoveTo(0, 165, 0.35f, ease: Ease.Back);
        IsBusy = false;
    }

    /// <summary>The cupcake sings up the scale meanwhile, and the child may already be content.</summary>
    async Task Pipe()
    {
        IsBusy = true;
        End(Decoration.Icing);
        await Machine.Pipe(Wear(Decoration.Icing, Machine.Colour), note => Alongside(Cupcake.Sing(0.2f, note)), seconds: 1.6f);
        await LiftMachine();
        IsBusy = false;
    }

    async Task LiftMachine()
    {
        Game.Play(Effects.WhooshOut);
        await Machine.MoveTo(0, 700, 0.3f, ease: Ease.In);
        Machine.IsVisible = false;
    }

    async Task BringBag(TrayChoice choice)
    {
        await Begin(Decoration.Cream);
        Swirl = null;
        await Bag.Come(Decoration.Flavours[choice.Index], Cupcake.ToScene(0, Decoration.Cream.Y - 45));
        IsBusy = false;
    }

    /// <summary>Each coil is sung a little higher.</summary>
    void Wind(float part)
    {
        Swirl ??= Wear(Decoration.Cream, Bag.Colour);
        if (Bag.Wind(Swirl, part)) Alongside(Cupcake.Sing(0.4f, (int)(6 * part)));
    }

    async Task EndSwirl()
    {
        IsBusy = true;
        Swirl!.FillTo(1, 0.3f);
        End(Decoration.Cream);
        await Bag.Go();
        IsBusy = false;
    }

    /// <summary>One after the other. Its shelf has its tick when it is done.</summary>
    async Task Begin(Decoration kind)
    {
        Bars[kind].IsUsed = Piped.ContainsKey(kind);
        await PutAway(except: kind);
        IsBusy = true;
    }

    /// <summary>What was only chosen goes again. The bag ends by itself what the child has begun.</summary>
    async Task PutAway(Decoration? except = null)
    {
        while (IsBusy) await Until(() => !IsBusy);
        IsBusy = true;
        if (except != Decoration.Icing && Machine.IsVisible) await LiftMachine();
        if (except != Decoration.Cream && Bag.IsVisible) await (Swirl is null ? Bag.Go() : EndSwirl());
        IsBusy = false;
    }

    void End(Decoration kind)
    {
        Game.Stored.Set(kind.Key, 1);
        Bars[kind].IsUsed = true;
        Cheer(Cupcake);
    }

    /// <summary>Nothing of it is there yet, and what was there before is gone.</summary>
    Image Wear(Decoration kind, Palette colour)
    {
        if (Piped.Remove(kind, out var old)) old.Remove();
        var layer = new Image(Cupcake, kind.Look!.Recoloured(Palette.Pink, colour), 0, kind.Y, kind.Width, kind.Order) { FillFrom = kind.From, Fill = 0, IsSoft = true };
        Piped[kind] = layer;
        Settle();
        return layer;
    }

    /// <summary>Where there is no room left, the one that has been there longest hops into the customer's mouth.</summary>
    async Task Lay(TrayChoice choice)
    {
        await PutAway();
        var kind = Decoration.Of(choice.Picture);
        Toppings.Add(await choice.FlyTo(Cupcake, new(0, Height + kind.Y), kind.Width, kind.Order));
        if (Toppings.Count > 3)
        {
            Alongside(Game.Guest.Taste(Toppings[0]));
            Toppings.RemoveAt(0);
        }
        Settle();
        Cupcake.Ring();
    }

    /// <summary>How much lower toppings are without cream.</summary>
    float Height => Piped.ContainsKey(Decoration.Cream) ? 0 : -66;

    async Task TakeOff(Image thing)
    {
        if (!Toppings.Remove(thing)) Piped.Remove(Piped.First(piped => piped.Value == thing).Key);
        foreach (var (kind, drum) in Bars) drum.IsUsed = kind == Decoration.Topping ? Toppings.Count > 0 : Piped.ContainsKey(kind);
        await Bin.Swallow(thing);
        Settle();
    }

    /// <summary>Toppings come down, or up, with what they stand on. Those at the sides lean out.</summary>
    void Settle()
    {
        foreach (var (i, topping) in Toppings.Index())
        {
            var (kind, side) = (Decoration.Of(topping.Picture), i switch { 1 => -1, 2 => 1, _ => 0 });
            topping.TurnTo(-25 * side, 0.3f);
            topping.MoveTo(38 * side, kind.Y + Height - 40 * Math.Abs(side), 0.3f, ease: Ease.Bounce);
        }
    }

    /// <summary>The others stand in two rows, and wear the same.</summary>
    protected internal override void TidyUp()
    {
        Image[] worn = [.. Piped.Values, .. Toppings];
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
