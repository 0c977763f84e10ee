namespace Pipkin.Games.Desserts.Donut;

/// <summary>Icing from a machine, a wreath of cream from a bag, and candies from where candies come from.</summary>
sealed class Decorating : Panel
{
    static readonly Palette[] icings = [Palette.White, Palette.Pink, Palette.Sky, Palette.Chocolate, Palette.Butter];
    static readonly Palette[] creams = [Palette.White, Palette.Pink, Palette.Chocolate, Palette.Butter, Palette.Teal];
    readonly Ring Donut;
    readonly Dispenser Machine;
    readonly Item Bag;
    readonly CandyMachine Candies;
    readonly Tray IcingTray, CreamTray, CandyTray;
    readonly Bin Bin;

    public Decorating(DonutGame game) : base(game)
    {
        Donut = game.Donut;
        Machine = new(this, 0, 260, order: 6);
        Bag = new(this, Vessels.PipingBagPink, 560, -170, 200, order: 6) { Lies = Item.Lying };
        Candies = new(this, 0, 275);
        IcingTray = new(this, [.. icings.Select(Dispenser.Tank)]) { StepsAside = true };
        CreamTray = new(this, [.. creams.Select(static colour => Vessels.PipingBagPink.Recoloured(Palette.Pink, colour))]) { StepsAside = true };
        CandyTray = new(this, [.. CandyMachine.Kinds.Select(static kind => kind.Look)]) { StepsAside = true };
        foreach (var tray in new[] { IcingTray, CreamTray, CandyTray }) tray.Lock(last: 1);
        Bin = new(this, -780, -330);
        Wait(Machine, Bag, Candies, Bin);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Fetch(0, -325);
        Alongside(Bin.Enter());
        Allow(OneOf(Donut.Toppings).DroppedOn(Bin).TakesBack(), Bin.Swallow);
        await using (await IcingTray.TryOn(Glaze)) await Tick();
        await using (await CreamTray.TryOn(Pipe)) await Tick();
        await using (await CandyTray.TryOn(Strew)) await Tick();
        await Bin.Leave();
        await Next(withCamera: true);
    }

    async Task Glaze(TrayChoice icing)
    {
        Machine.Colour = icings[icing.Index];
        await Machine.DropIn();
        await Machine.Switch.Pressed().Saying(Voices.PullIt);
        Donut.Clear(Ring.Icing);
        var layer = new Image(Donut, Donut.Shape.Icings[icing.Index], width: Ring.Wide, order: Ring.Icing) { Fill = 0, FillFrom = FillFrom.Top };
        await Machine.Pipe(layer);
        await Machine.Leave();
        Cheer(Donut);
    }

    async Task Pipe(TrayChoice bag)
    {
        Bag.Picture = bag.Picture;
        await Bag.Enter();
        await Bag.DroppedOn(Donut).Saying(Voices.Cream);
        Donut.Clear(Ring.Cream);
        var note = 0;
        foreach (var place in Ring.Round(8, shift: 0.5f))
        {
            await Bag.Reach(Donut.ToScene(place), new(0, -0.48f * Bag.Height), turn: 15, seconds: 0.14f);
            var rose = new Image(Donut, Sweets.CreamRosettePink.Recoloured(Palette.Pink, creams[bag.Index]), place.X, place.Y, 82, Ring.Cream) { Scale = Vector2.Zero };
            Alongside(rose.ScaleTo(1, 0.3f, ease: Ease.Back));
            Game.PlayNote(Effects.Chime, note++);
        }
        await Bag.Leave();
        Bag.Turn = 0;
        Cheer(Donut);
    }

    async Task Strew(TrayChoice candies)
    {
        Candies.Kind = CandyMachine.Kinds[candies.Index];
        await Candies.DropIn();
        await Candies.Turned();
        Donut.Clear(Ring.Candy);
        await Candies.Rain(Donut);
        await Candies.Leave();
        Cheer(Donut);
    }
}
