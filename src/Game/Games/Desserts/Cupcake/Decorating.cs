namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>Icing runs from a machine, cream is wound out of a bag, and something comes on the very top. What is on the cupcake can go into the bin again.</summary>
sealed class Decorating : Panel
{
    static readonly Vector2[] beside = [new(-185, 25), new(185, 25), new(-130, -30), new(130, -30), new(-45, -50), new(45, -50)];     // on the plate
    readonly CupcakeGame game;
    readonly Dictionary<Decoration, Image> Worn = [];
    readonly Dictionary<Decoration, Tab> Bars = [];
    readonly List<Image> Spare = [];                 // toppings that have been on top
    readonly Dispenser Machine;
    readonly PipingBag Bag;
    readonly Tabs Tabs;
    readonly Bin Bin;
    readonly Image ReplayButton;
    Image? Swirl;                                    // what the bag is at
    int turns;                                       // that it still has to make
    bool IsBusy;

    public Decorating(CupcakeGame game) : base(game)
    {
        this.game = game;
        Machine = new(this, 0, 0, Layers.Controls);
        Bag = new(this);
        Bin = new(this, -780, -330);
        Tabs = new(this, SongSheet.Look);
        Bars[Decoration.Icing] = Tabs.Add(Pictures.Icing, [.. Decoration.Flavours.Select(Dispenser.Tank)], Ice, locked: 1);
        Bars[Decoration.Cream] = Tabs.Add(Sweets.CreamSwirlPink, [.. Decoration.Flavours.Select(PipingBag.Look)], BringBag, locked: 1);
        Bars[Decoration.Topping] = Tabs.Add(Sweets.Cherry, Decoration.Toppings, Lay, locked: 2);
        foreach (var drum in Bars.Values)
        {
            SongSheet.Write(drum.Tray);
            _ = new Image(drum, Interface.Shadow, 0, -78, 170, order: -2) { LetsPressesThrough = true };
        }
        ReplayButton = new(this, Interface.ButtonReplay, -860, -450, 105, Layers.Controls);
        Wait(Machine, Bin, ReplayButton);
    }

    Cup Cupcake => game.Chosen;
    /// <summary>Nothing hangs over the cupcake.</summary>
    bool IsFree => !IsBusy && !Bag.IsVisible;
    /// <summary>Of all that is there.</summary>
    Vector2 Top => new(0, Worn.ContainsKey(Decoration.Cream) ? Decoration.Topping.Y : 90);

    protected override async Task Steps()
    {
        Stand(-400, 97, 0.74f);                                      // below the song
        Alongside(game.Conductor.Nibble());
        foreach (var bar in Bars.Values) Alongside(SongSheet.Play(bar.Tray));
        await Choose();
        Alongside(Bin.Enter());
        Allow(OneOf(Worn.Values.Concat(Spare).Where(_ => IsFree)).DroppedOn(Bin).TakesBack(), TakeOff);
        var spare = OneOf(Spare.Where(_ => IsFree));
        Allow(Any(spare.Pressed(), spare.DroppedOn(Cupcake)).TakesBack(), Crown);
        Allow(OneOf(new[] { Cupcake }.Where(_ => IsFree)).Pressed().TakesBack(), () => Cupcake.Sing(0.6f));
        Allow(Any(Held(Cupcake), Held(game.Plate).TakesBack()).Saying(Voices.Cream), static () => { });
        await Tabs.DecorateInTurn(Tick);
        await CloseOffers();
        await WindUp();
        await Present();
    }

    void Stand(float left, float y, float scale)
    {
        foreach (var (friend, x) in new[] { (Game.Pipkin, left), (Game.Guest, 520f) })
        {
            Alongside(friend.ScaleTo(scale));
            Alongside(friend.MoveTo(x, y));
        }
    }

    /// <summary>One of the eight wants to be it.</summary>
    async Task Choose()
    {
        game.Plate.PutOn(this, 0, -370);
        game.Chosen = game.Cups[Game.Loop.Random.Next(game.Cups.Count)];
        Game.Stored.Set("Cake", 1);
        Cupcake.PutOn(game.Plate, 0, 115);
        (Cupcake.Scale, Cupcake.Turn, game.Plate.IsVisible) = (new(1.8f), 0, true);
        Cupcake.Ring();
        await Cupcake.Squash();
    }

    /// <summary>The machine comes down, full of what was chosen, and the cupcake sings up the scale while it is piped.</summary>
    async Task Ice(TrayChoice choice)
    {
        await WindUp();
        await Begin(Decoration.Icing);
        (Machine.Colour, Machine.Position, Machine.IsVisible) = (Decoration.Flavours[choice.Index], new(0, 700), true);
        Game.Play(Effects.WhooshIn);
        await Machine.MoveTo(0, 165, 0.35f, ease: Ease.Back);
        await Machine.Pipe(Wear(Decoration.Icing, Machine.Colour), each: note => Alongside(Cupcake.Sing(0.25f, note)));
        End(Decoration.Icing);
        Game.Play(Effects.WhooshOut);
        await Machine.MoveTo(0, 700, 0.3f, ease: Ease.In);
        (Machine.IsVisible, IsBusy) = (false, false);
    }

    async Task BringBag(TrayChoice choice)
    {
        await Begin(Decoration.Cream);
        (Swirl, turns) = (null, 0);
        await Bag.Come(Decoration.Flavours[choice.Index], Cupcake.ToScene(0, Decoration.Cream.Y - 45));
        IsBusy = false;
        if (turns > 0) Alongside(Wind());            // the finger was there first
    }

    /// <summary>Below the bag. A tap is one more coil, and a finger that stays winds on.</summary>
    Invitation<Thing> Held(Thing thing) => OneOf(new[] { thing }.Where(_ => Bag.IsVisible)).HeldFor(PipingBag.Most * PipingBag.Round, doing: isHeld =>
    {
        if (!isHeld) return;
        turns++;
        if (!IsBusy) Alongside(Wind());
    });

    /// <summary>Each coil is sung a little higher.</summary>
    async Task Wind()
    {
        IsBusy = true;
        for (Swirl ??= Wear(Decoration.Cream, Bag.Colour); Bag.IsVisible && (turns > 0 || Game.Loop.Pointer.IsDown); turns = Math.Max(0, turns - 1))
        {
            Alongside(Cupcake.Sing(0.4f, 2 * Bag.Coils));
            if (!await Bag.Wind(Swirl)) continue;
            End(Decoration.Cream);
            await Bag.Go();
        }
        (turns, IsBusy) = (0, false);
    }

    /// <summary>The bag ends by itself what the child has begun.</summary>
    async Task WindUp()
    {
        while (Bag.IsVisible)
        {
            await Until(() => !IsBusy);
            turns = PipingBag.Most;
            await Wind();
        }
    }

    /// <summary>One after the other. Its shelf has its tick when it is done.</summary>
    async Task Begin(Decoration kind)
    {
        Bars[kind].IsUsed = Worn.ContainsKey(kind);
        while (IsBusy) await Until(() => !IsBusy);
        IsBusy = true;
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
        if (Worn.Remove(kind, out var old)) old.Remove();
        var layer = new Image(Cupcake, kind.Look!.Recoloured(Palette.Pink, colour), 0, kind.Y, kind.Width, kind.Order) { FillFrom = kind.From, Fill = 0, IsSoft = true };
        Worn[kind] = layer;
        Settle();
        return layer;
    }

    async Task Lay(TrayChoice choice)
    {
        await WindUp();
        MakeRoom();
        var isStick = Decoration.Sticks.ContainsKey(choice.Picture);
        Worn[Decoration.Topping] = await choice.FlyTo(Cupcake, Top + new Vector2(0, isStick ? 60 : 0), isStick ? 90 : Decoration.Topping.Width, OrderOf(choice.Picture));
        Cupcake.Ring();
        Settle();
    }

    /// <summary>One that lay on the plate comes up again.</summary>
    async Task Crown(Image topping)
    {
        Spare.Remove(topping);
        MakeRoom();
        topping.PutOn(Cupcake);
        topping.Order = OrderOf(topping.Picture);
        Worn[Decoration.Topping] = topping;
        Bars[Decoration.Topping].IsUsed = true;
        await topping.JumpTo(SpotOf(topping), 120, 0.4f);
        Cupcake.Ring();
    }

    /// <summary>Where a topping lies, or sticks.</summary>
    Vector2 SpotOf(Image topping) => Top + (Decoration.Sticks.TryGetValue(topping.Picture, out var foot) ? new(-foot * topping.Width, 10) : default);
    static int OrderOf(Picture topping) => Decoration.Sticks.ContainsKey(topping) ? Decoration.Stick : Decoration.Topping.Order;

    /// <summary>Only one stands on top. The one before hops down onto the plate.</summary>
    void MakeRoom()
    {
        if (!Worn.Remove(Decoration.Topping, out var old)) return;
        var place = beside.Except(Spare.Select(static topping => topping.Rest)).FirstOrDefault(beside[0]);
        Spare.Add(old);
        old.PutOn(game.Plate);
        old.Order = 3;
        Alongside(old.JumpTo(place, 120, 0.4f));
    }

    async Task TakeOff(Image thing)
    {
        if (!Spare.Remove(thing))
        {
            var kind = Worn.First(worn => worn.Value == thing).Key;
            Worn.Remove(kind);
            Bars[kind].IsUsed = false;
        }
        await Bin.Swallow(thing);
        Settle();
    }

    /// <summary>What stands on top comes down, or up, with what it stands on.</summary>
    void Settle()
    {
        if (Worn.TryGetValue(Decoration.Topping, out var topping)) topping.MoveTo(SpotOf(topping), 0.3f, ease: Ease.Bounce);
    }

    async Task Present()
    {
        Stand(-560, 150, 1);
        Alongside(Tabs.Hide());
        await Bin.Leave();
        Alongside(game.Plate.MoveTo(0, -350));
        await game.Plate.ScaleTo(1.2f);
        Alongside(ReplayButton.PopUp());
        Allow(ReplayButton.Pressed().Leaves(), Game.PlayAgain);
        await Next(withCamera: true);
    }

    /// <summary>The others stand in two rows, and wear the same.</summary>
    protected internal override void TidyUp()
    {
        foreach (var (i, cup) in game.Cups.Where(cup => cup != Cupcake).Index())
        {
            (cup.Position, cup.Order) = i < 3 ? (new Vector2((i - 1) * 178, 145), 1) : (new Vector2((i - 4.5f) * 178, -12), 2);
            foreach (var worn in Worn.Values) _ = new Image(cup, worn.Picture, worn.Position.X, worn.Position.Y, worn.Width, worn.Order);
        }
        foreach (var topping in Spare) topping.Remove();
    }
}
