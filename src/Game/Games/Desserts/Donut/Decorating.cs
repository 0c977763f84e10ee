namespace Pipkin.Games.Desserts.Donut;

/// <summary>The donut's day at the beach: it takes a dip in a bucket of icing, is rubbed with cream, and lies beside a cat who comes from a shower of candies. A clam licks off what is no longer wanted.</summary>
sealed class Decorating : Panel
{
    static readonly Palette[] creams = [Palette.Pink, Palette.White, Palette.Chocolate, Palette.Butter, Palette.Teal];
    readonly DonutGame game;
    readonly Ring Donut;
    readonly Bucket Bucket;
    readonly Item Tube;
    readonly Shower Shower;
    readonly Tabs Tabs;
    readonly Tab Icing, Cream, Candy;
    readonly Bin Bin;
    Picture shell = Pictures.CreamShell;             // of the cream that was chosen last
    bool isBusy;

    public Decorating(DonutGame game) : base(game)
    {
        this.game = game;
        Donut = game.Donut;
        Bucket = new(this, 545, -235);
        Tube = new(this, Pictures.Tube, 430, -190, 180, order: 6) { Lies = -Item.Lying };
        Shower = new(this, 600, 430);
        Tabs = new(this, Beach.Kites);
        Icing = Tabs.Add(Sweets.DonutIcingRingPink, [.. MoreShapes.Colours.Select(Bucket.Of)], Dip, locked: 1);
        Cream = Tabs.Add(Pictures.CreamShell, [.. creams.Select(static colour => Pictures.Tube.Recoloured(Palette.Pink, colour))], Open, locked: 1, Beach.Towel(creams.Length));
        Candy = Tabs.Add(Sweets.CandyButtonRed, [.. Shower.Kinds.Select(static kind => Shower.Offered(kind.Look))], Strew, locked: 1, Beach.Pipe(Shower.Kinds.Length));
        Bin = new(this, -770, -265, 240) { Looks = (Pictures.Clam, Pictures.ClamOpen) };
        ComeLater(Bucket, Tube, Shower, Bin);
    }

    /// <summary>The cream is open, and waits for a finger.</summary>
    bool IsCreamReady => Tube.IsVisible && Tabs.Opened == Cream;

    protected override async Task Steps()
    {
        Stand(pipkin: -560, guest: 600);
        Game.Guest.Resize(new(0.85f));               // there has to be room for a shower
        await Fetch(0, -240, scale: 0.9f);
        Alongside(Bin.Enter());
        Allow(Bin.Pressed().TakesBack(), Bin.Snap);
        Allow(DonutIf(() => Tabs.Opened == Icing).DroppedOn(OneOf(Icing.Tray.Left)).Saying(Voices.DipIt).ShownFirst(() => !Icing.IsUsed), taken => Tabs.Serve(taken.Target));
        Allow(DonutIf(() => IsCreamReady).RubbedOn(Donut, distance: 150).Saying(Voices.Cream).ShownAtOnce().ShownFirst(() => true), Rub);
        Allow(DonutIf(() => !IsCreamReady && Tabs.Opened is { IsUsed: false }).RubbedOn(Dish, distance: 700).TakesBack(), GiveMore);
        Allow(DonutIf(() => Tabs.Opened is not null).Pressed().TakesBack(), GiveMore);
        Allow(DonutIf(() => !IsCreamReady && Donut.Toppings.Any()).DroppedOn(Bin).TakesBack(), LickOff);
        await Tabs.DecorateInTurn();
        await Next(withCamera: true);
        await CloseOffers();
    }

    /// <summary>It can be taken while nothing is done with it.</summary>
    Choice<Ring> DonutIf(Func<bool> holds) => OneOf(new[] { Donut }.Where(_ => !isBusy && holds()));

    /// <summary>Of what was chosen last, or of the first if nothing was.</summary>
    async Task GiveMore()
    {
        if (!IsCreamReady) await Tabs.Serve();
        if (IsCreamReady) await Rub();
    }

    /// <summary>Nothing else is done with the donut meanwhile.</summary>
    async Task Work(Func<Task> work)
    {
        while (isBusy) await Until(() => !isBusy);
        isBusy = true;
        await work();
        isBusy = false;
    }

    /// <summary>The next kite waits until it is done.</summary>
    async Task Dress(Tab kite, int kind, Func<Task> work)
    {
        kite.IsUsed = Donut.Worn(kind) is not null;
        await Work(work);
        kite.IsUsed = true;
    }

    /// <summary>From where it was offered to where it is used. Cream that nobody wanted goes.</summary>
    async Task Call(Thing tool, TrayChoice choice)
    {
        const float small = 0.4f;
        if (tool != Tube) Alongside(Tube.Leave());
        await tool.Done();
        var place = tool.Rest;
        (tool.IsVisible, tool.Position, tool.Scale) = (true, ToLocal(choice.Start), new(small));
        Game.Play(Effects.WhooshIn);
        Alongside(tool.ScaleTo(1, 0.4f));
        await tool.JumpTo(place, 90, 0.4f);
    }

    /// <summary>The cat heads it back to where it lay.</summary>
    Task Dip(TrayChoice choice) => Dress(Icing, Ring.Icing, async () =>
    {
        Bucket.Colour = MoreShapes.Colours[choice.Index];
        await Call(Bucket, choice);
        await Bucket.Dip(Donut, () => _ = new Image(Donut.Wear(Ring.Icing), Donut.Shape.Icings[choice.Index], width: Ring.Wide));
        Donut.PutOn(this);
        Donut.Order = 7;
        await Donut.JumpTo(game.Forehead.Under(0.5f * Donut.Extent.Y), 60, 0.3f);
        game.Forehead.Bump();
        await Task.WhenAll(Bucket.Leave(), game.LieDown(Donut));
        Cheer(Donut);
    });

    /// <summary>A donut that is creamed already has the new colour at once.</summary>
    Task Open(TrayChoice choice)
    {
        var worn = Donut.Worn(Ring.Cream);
        Cream.IsUsed = worn is not null;
        return Work(async () =>
        {
            shell = Pictures.CreamShell.Recoloured(Palette.Pink, creams[choice.Index]);
            Tube.Picture = choice.Picture;
            if (worn is null) { await Call(Tube, choice); return; }
            foreach (var part in worn.Children.OfType<Image>()) part.Picture = shell;
            Cheer(Donut);
        });
    }

    Task Rub() => Work(async () =>
    {
        var (wreath, left, finger) = (Donut.Wear(Ring.Cream), Donut.Round(Ring.Shells, shift: 0.5f).ToList(), Game.Loop.Pointer);
        var (home, at) = (Tube.Rest, finger.Place);
        for (var note = 0; left.Count > 0; note++)
        {
            // It goes round by itself, and where a finger is that rubs there, it goes along.
            var place = left.MinBy(place => Vector2.Distance(Donut.ToScene(place), at) + 0.5f * Vector2.Distance(Donut.ToScene(place), finger.Place));
            left.Remove(place);
            at = Donut.ToScene(place);
            await Squeeze(at);
            var image = new Image(wreath, shell, place.X, place.Y, 88) { Scale = Vector2.Zero, Turn = MathF.Atan2(place.Y, place.X) * (180 / MathF.PI) - 90 };
            Alongside(image.ScaleTo(1, 0.3f, ease: Ease.Back));
            Game.PlayNote(Effects.Chime, note);
        }
        await Squeeze(game.Forehead.Nose);           // noses burn first
        game.Forehead.Cream(shell);
        Cream.IsUsed = true;
        Cheer(Donut);
        await Tube.Leave();
        await Tube.Done();
        (Tube.Position, Tube.Turn) = (home, 0);
    });

    Task Squeeze(Vector2 at) => Tube.Reach(at, new(0, -0.46f * Tube.Height), turn: 15, seconds: 0.16f);

    Task Strew(TrayChoice choice) => Dress(Candy, Ring.Candy, async () =>
    {
        Shower.Kind = Shower.Kinds[choice.Index];
        await Call(Shower, choice);
        await Shower.Rain(Game.Guest, Donut, Donut.Wear(Ring.Candy));
        Cheer(Donut);
        await Shower.Leave();
    });

    /// <summary>What lies on top.</summary>
    Task LickOff() => Work(async () =>
    {
        var topping = Donut.Toppings.MaxBy(static topping => topping.Order)!;
        (topping.Order switch { Ring.Icing => Icing, Ring.Cream => Cream, _ => Candy }).IsUsed = false;
        await Bin.Swallow(topping);
        await game.LieDown(Donut);
    });

    protected internal override void TidyUp() => game.GoBack();
}
