namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// Patty, ketchup, a cheese that melts, three vegetables, and the top of the bun. All that is round rolls in a diner, like a wheel: so this burger lies on its
/// side, and gets longer and longer, until it tips up.
/// </summary>
sealed class Building : Panel<CheeseBurgerGame>
{
    const float Start = -170;                        // from where all rolls that doesn't stand in a sleeve
    static readonly Palette[] cheeses = [Palette.Honey, Palette.Orange, Palette.Cream];
    static readonly (Cuttable Kind, Picture Layer)[] vegetables =
        [(Cuttable.Tomato, Mains.LayerTomato), (Cuttable.Onion, Mains.LayerOnion), (Cuttable.Cucumber, Mains.LayerCucumber)];
    readonly Stack burger;
    readonly Thing side;                             // on which it lies
    readonly Shadow shadow;
    int stretched;

    public Building(CheeseBurgerGame game) : base(game)
    {
        burger = game.Burger;
        side = new(this, 260, -85) { Turn = 90, Scale = new(1.9f) };
        shadow = new(side);
    }

    protected override async Task Steps()
    {
        var cheeseTray = new Tray(this, [.. cheeses.Select(static colour => Pantry.CheeseSlice.Recoloured(Palette.Honey, colour))], CheeseBurgerGame.Records(x: -250));
        cheeseTray.Lock(last: 1);
        var patty = new Item(this, Game.Patty.Cooked, Start, -330, 420);
        var bunTop = new Item(this, Mains.BunTop, -560, -290, 520);
        Vessel[] sleeves = [.. vegetables.Select((_, i) => new Vessel(this, CheeseBurgerGame.Sleeves[(i + 2) % 3], 200 * i - 850, -250, 200))];     // as they were filled
        var records = vegetables.Zip(sleeves).ToDictionary(static one => new Image(one.Second.Inside, one.First.Kind.Slice, 0, 0, 172) { IsLoose = true }, static one => one.First);
        ComeLater([patty, bunTop, .. sleeves]);
        Stand(pipkin: -610, guest: 620);
        Game.OfferCherries();
        burger.ServeOn(side, 0);
        await burger.Begin(Mains.BunBottom);
        // So that patty and bun, both brown, are two.
        Alongside(new Image(burger.Layers[0], Mains.LayerLettuce, 0, 38, 1.05f * burger.Width, order: 1) { LetsPressesThrough = true }.PopUp());
        Alongside(Enter(sleeves));
        await patty.Enter();
        await patty.DroppedOn(burger).Saying(Voices.Meat);
        var rolling = Roll(patty, Game.Patty.Edge, 0.15f);
        await TakeKetchup(rolling);
        var trying = await cheeseTray.TryOn(LayCheese, Voices.Cheese);
        // Who taps a sleeve means what is in it.
        await Each(records.Keys, left => Any([OneOf(left).DroppedOn(burger), .. left.Select(static record => record.Parent!.Parent!.PressedFor(() => record).TakesBack())])
            .Saying(records[left[0]].Kind.Name), async record =>
        {
            await trying.End();
            await Roll(record, records[record].Layer, 0.08f);
        }, inTurn: true);
        Leave(sleeves);
        await bunTop.Enter();
        await bunTop.DroppedOn(burger).Saying(Voices.Bun);
        await Roll(bunTop, Mains.BunTop, 0.3f);
        await TipUp();
        await Next(withCamera: true);
    }

    /// <summary>On its edge it comes, and bump! It leans against the others.</summary>
    async Task Roll(Image wheel, Picture layer, float thick)
    {
        wheel.PutOn(this);
        Play(Effects.Thwip);
        wheel.TurnTo(wheel.Turn - 360, 0.25f, ease: Ease.Linear);
        await wheel.MoveToPlace(burger.ToScene(0, burger.High + wheel.Extent.X), 0.25f, ease: Ease.In);
        await burger.LayAs(layer, wheel, thick);
        Stretch();
    }

    /// <summary>It has to squirt sideways.</summary>
    async Task TakeKetchup(Task rolling)
    {
        var ketchup = new Item(this, Sauce.Savoury[0].Bottle, Start, -230, 260) { IsVisible = false };
        await ketchup.Enter();
        await ketchup.DroppedOn(burger).Saying(Voices.Ketchup);
        await rolling;
        await burger.Take(Mains.LayerSauce, 0.05f, Squirt);
        ketchup.Leave();
        Stretch();

        async Task Squirt(Image layer)
        {
            ketchup.TurnTo(-90, 0.2f);
            await ketchup.MoveToPlace(burger.ToScene(0, burger.High + 260), 0.25f);
            Play(Effects.SqueezeBottle);
            ketchup.Squash(0.2f);
            (layer.Position, layer.IsVisible, layer.Scale) = (layer.Position - new Vector2(0, 0.06f * burger.Width), true, new(0.1f));      // it sinks in
            await layer.ScaleTo(1, 0.35f, ease: Ease.Back);
        }
    }

    /// <summary>The penguin makes room for what is coming: with each layer he is wider by as much.</summary>
    void Stretch()
    {
        stretched++;
        Game.Guest.Resize(new(1 + 0.05f * stretched, 1 - 0.015f * stretched));
        Game.Guest.Squash(0.07f, 0.6f);
        Game.Guest.Glance(burger.Place, 1.5f);
        Play(Effects.Boing, speed: 0.8f + 0.08f * stretched);
    }

    /// <summary>Up it stands, on a plate, and the penguin has made room in the wrong direction.</summary>
    async Task TipUp()
    {
        Alongside(Fetch(0, -330, scale: 1.2f));
        await After(0.2f);
        side.IsVisible = false;
        burger.PutOn(Dish);
        burger.TurnTo(0, 0.5f);
        burger.ScaleTo(1);
        await burger.JumpTo(new(0, 20), 160, 0.5f);
        burger.Squash();
        Play(Effects.Squeak);
        Game.Guest.Resize(new(0.92f, 1.3f));
        Game.Guest.Squash(-0.15f, 0.8f);
        Cheer(burger);
        Alongside(Dish.CircledByStar(from: 300, to: 220, high: burger.High));
    }

    protected override void Advance(float seconds) => shadow.Foot = (-burger.High / 2, -burger.Width / 2, burger.High);

    protected internal override void TidyUp() => Game.Guest.Resize(Vector2.One);

    async Task LayCheese(TrayChoice choice)
    {
        var cheese = new Cheese(burger, cheeses[choice.Index], burger.Width) { Position = burger.ToLocal(choice.Start), IsOnTop = true };
        await burger.TryOn(() => burger.Lay(cheese, 0.11f));
        Alongside(cheese.Droop());
        Cheer(burger);
    }
}
