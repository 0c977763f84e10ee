namespace Pipkin.Games.Desserts.Cupcake;

/// <summary>
/// One of them is the star, on a stage of its own. Icing is blown out of a trombone, cream is wound out of a bag, and what comes on top bounces off the
/// drum: up to three things. All of it can go into the bin again.
/// </summary>
sealed class Decorating : Panel<CupcakeGame>
{
    readonly Dictionary<Decoration, Image> piped = [];
    readonly OrderedDictionary<Image, int> toppings = [];      // left (-1), in the middle or right, and the oldest first
    readonly Dictionary<Decoration, Tab> bars = [];
    readonly Trombone trombone;
    readonly PipingBag bag;
    readonly Tabs tabs;
    readonly Bin bin;
    Image? layer;                                    // what is being piped
    bool isBusy;

    public Decorating(CupcakeGame game) : base(game, Pictures.Stage)
    {
        (trombone, bag) = (new(this), new(this));
        bin = new(this, -790, -230, 215);
        tabs = new(this, SongSheet.Drums);
        bars[Decoration.Icing] = tabs.Add(Pictures.Icing, [.. Decoration.Flavours.Select(Trombone.Look)], choice => Bring(trombone, Decoration.Icing, choice), locked: 1);
        bars[Decoration.Cream] = tabs.Add(Sweets.CreamSwirlPink, [.. Decoration.Flavours.Select(PipingBag.Look)], choice => Bring(bag, Decoration.Cream, choice), locked: 1);
        bars[Decoration.Topping] = tabs.Add(Sweets.Cherry, Decoration.Toppings.Chunk(5), Lay);
        bars[Decoration.Topping].Trays[^1].Lock(last: 2);
        bars[Decoration.Topping].IsCalled = true;
        foreach (var drum in bars.Values)
        {
            foreach (var bar in drum.Trays) SongSheet.Tune(bar, Game.Conductor);
            _ = new Image(drum, Interface.Shadow, 0, -100, 225, order: -2) { LetsPressesThrough = true };
        }
        ComeLater(bin);
    }

    Cup Cupcake => Game.Chosen;
    /// <summary>Nothing hangs over the cupcake.</summary>
    bool IsFree => !isBusy && !bag.IsVisible && !trombone.IsVisible;
    /// <summary>It has come, and means whatever is below it, too.</summary>
    Choice<Thing> Ready(Piper piper) => OneOf(new Thing[] { piper, Cupcake, Game.Plate }.Where(_ => piper.IsVisible && !isBusy));

    protected override async Task Steps()
    {
        foreach (var friend in new[] { Game.Pipkin, Game.Guest }) friend.Resize(new(0.88f));
        Stand(pipkin: -790, guest: 790);             // the trombone comes down between them
        Alongside(Game.Conductor.Breathe());
        foreach (var bar in bars.Values.SelectMany(static drum => drum.Trays)) Alongside(SongSheet.Play(bar));
        await Choose();
        Alongside(bin.Enter());
        Allow(bin.Pressed().TakesBack(), bin.Snap);
        Allow(OneOf(piped.Values.Concat(toppings.Keys).Where(_ => IsFree)).DroppedOn(bin).TakesBack(), TakeOff);
        Allow(OneOf(new[] { Cupcake }.Where(_ => IsFree)).Pressed().TakesBack(), () => Cupcake.Sing(0.6f));
        Allow(OneOf(new[] { trombone }.Where(_ => trombone.IsVisible && !isBusy)).RubbedOn(trombone, 450, filling: part => Pipe(trombone, Decoration.Icing, part), doing: Blow)
            .Saying(Voices.PullIt).ShownFirst(() => trombone.IsVisible), () => End(trombone, Decoration.Icing));
        Allow(Ready(trombone).Pressed().TakesBack(), () => End(trombone, Decoration.Icing));
        // A tap is a part of a coil, and a finger that stays winds on.
        Allow(Ready(bag).HeldFor(1.5f, filling: part => Pipe(bag, Decoration.Cream, part), round: new(70, 25))
            .Saying(Voices.Cream).ShownFirst(() => bag.IsVisible), () => End(bag, Decoration.Cream));
        Alongside(EndInTurn());
        await tabs.DecorateInTurn();
        OfferAnother();
        await Next(withCamera: true);
        await CloseOffers();
        await PutAway();

        void Blow(bool isOn)
        {
            if (!isOn) Alongside(trombone.Stop());
        }
    }

    /// <summary>One of the eight wants to be it.</summary>
    async Task Choose()
    {
        Game.Plate.PutOn(this, 0, -175);
        Game.Plate.Scale = new(1.4f);                // behind the xylophone
        Game.Chosen = Game.Cups[Game.Loop.Random.Next(Game.Cups.Count)];
        Game.Stored.Set("Cake", 1);
        Cupcake.StandOn(Game.Plate);
        Game.Plate.IsVisible = true;
        Game.Treat = Game.Plate;                     // in the photo
        Cupcake.Ring();
        await Cupcake.Squash();
    }

    /// <summary>One after the other. Its shelf has its tick when it is done.</summary>
    async Task Bring(Piper piper, Decoration kind, TrayChoice choice)
    {
        bars[kind].IsUsed = piped.ContainsKey(kind);
        await PutAway(except: piper);
        (isBusy, layer) = (true, null);
        await piper.Come(Decoration.Flavours[choice.Index], Cupcake.ToScene(0, kind.Foot));
        isBusy = false;
    }

    /// <summary>The cupcake sings a little higher with each note.</summary>
    void Pipe(Piper piper, Decoration kind, float part)
    {
        layer ??= Wear(kind, piper.Colour);
        if (piper.Pipe(layer, part)) Alongside(Cupcake.Sing(0.3f, (int)(6 * part), isSeen: false));
    }

    /// <summary>What the child has begun, or only wished for, is ended by itself. It may already be content.</summary>
    async Task End(Piper piper, Decoration kind)
    {
        const float step = 0.125f;
        isBusy = true;
        Game.Stored.Set(kind.Key, 1);
        bars[kind].IsUsed = true;
        while (layer is not { Fill: >= 1 })
        {
            Pipe(piper, kind, MathF.Min(1, (layer?.Fill ?? 0) + step));
            await After(0.1f);
        }
        Cheer(Cupcake);
        await piper.Go();
        isBusy = false;
    }

    /// <summary>Who goes on to the next kind has all of the last one.</summary>
    async Task EndInTurn()
    {
        while (true)
        {
            var last = tabs.Opened;
            await Until(() => tabs.Opened != last);
            await PutAway(except: tabs.Opened == bars[Decoration.Icing] ? trombone : tabs.Opened == bars[Decoration.Cream] ? bag : null);
        }
    }

    /// <summary>What was only chosen goes again.</summary>
    async Task PutAway(Piper? except = null)
    {
        while (isBusy) await Until(() => !isBusy);
        foreach (var (piper, kind) in new (Piper, Decoration)[] { (trombone, Decoration.Icing), (bag, Decoration.Cream) })
        {
            if (piper == except || !piper.IsVisible) continue;
            isBusy = true;
            await (layer is null ? piper.Go() : End(piper, kind));
            isBusy = false;
        }
    }

    /// <summary>Nothing of it is there yet, and what was there before is gone.</summary>
    Image Wear(Decoration kind, Palette colour)
    {
        if (piped.Remove(kind, out var old)) old.Remove();
        var layer = new Image(Cupcake, kind.Look!.Recoloured(Palette.Pink, colour), 0, kind.Y, kind.Width, kind.Order) { FillFrom = kind.From, Fill = 0, IsSoft = true };
        piped[kind] = layer;
        Game.Piped[kind] = colour;
        Settle();
        return layer;
    }

    /// <summary>It stays at the side where it was dropped, or takes a free one. Who makes room for it hops into the singer's mouth.</summary>
    async Task Lay(TrayChoice choice)
    {
        await PutAway();
        var kind = Decoration.Of(choice.Picture);
        int? wanted = choice.Picture == Pictures.Cap ? 0 : choice.Dropped is { } place ? Math.Clamp((int)MathF.Round(Cupcake.ToLocal(place).X / 40), -1, 1) : null;
        var drum = bars[Decoration.Topping];
        var topping = await choice.FlyTo(drum, new(0, 60), kind.Width, order: 5);
        Play(Effects.Drum);
        drum.Squash(0.2f);
        topping.PutOn(Cupcake);
        topping.Order = kind.Order;
        topping.ScaleTo(1, 0.35f);
        await topping.JumpTo(new(0, Height + kind.Y), 90, 0.35f, turn: 360);
        topping.Turn = 0;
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

    /// <summary>The others wear the same.</summary>
    protected internal override void TidyUp()
    {
        Cup[] choir = [.. Game.Cups.Where(cup => cup != Cupcake)];
        foreach (var cup in choir) cup.Wear([.. piped.Values, .. toppings.Keys]);
        Game.Toppings = [.. toppings.Select(static topping => (topping.Key.Picture, topping.Value))];
        Game.Organ.Load(choir);
        Game.Treat = Game.Organ.Front;
    }
}
