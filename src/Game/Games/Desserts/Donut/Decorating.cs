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
    readonly Image DoneButton;

    public Decorating(DonutGame game) : base(game)
    {
        Donut = game.Donut;
        Machine = new(this, 0, 260, order: 6);
        Bag = new(this, Vessels.PipingBagPink, 560, -170, 200, order: 6) { Lies = Item.Lying };
        Candies = new(this, 0, 275);
        IcingTray = new(this, [.. icings.Select(Dispenser.Tank)]);
        CreamTray = new(this, [.. creams.Select(static colour => Vessels.PipingBagPink.Recoloured(Palette.Pink, colour))]);
        CandyTray = new(this, [.. CandyMachine.Kinds.Select(static kind => kind.Look)]);
        foreach (var tray in new[] { IcingTray, CreamTray, CandyTray }) tray.Choices[^1].Lock();
        Bin = new(this, -780, -330);
        DoneButton = new(this, Interface.ButtonYes, 830, -420, 190, Layers.Controls);
        Wait(Machine, Bag, Candies, Bin, DoneButton);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -660));
        Alongside(Game.Guest.SlideTo(x: 660));
        await Fetch(0, -325);
        Alongside(Bin.Enter());
        Allow(OneOf(Donut.Toppings).DroppedOn(Bin).TakesBack(), Bin.Swallow);
        await Decorate(IcingTray, Glaze);
        await Decorate(CreamTray, Pipe);
        await Decorate(CandyTray, Strew);
        await Bin.Leave();
        await Next(withCamera: true);
    }

    /// <summary>One kind is on when the child is content with it. Until then it may choose again.</summary>
    async Task Decorate(Tray tray, Func<int, Task> serve)
    {
        var isServed = false;
        await tray.Open();
        await using (Allow(OneOf(tray.Left).Pressed().Saying(Voices.ChooseOne), Take))
        {
            await Until(() => isServed);
            await DoneButton.PopUp();
            await DoneButton.Pressed();
        }
        Alongside(tray.Close());
        await DoneButton.ScaleTo(0, 0.2f);
        (DoneButton.IsVisible, DoneButton.Scale) = (false, Vector2.One);

        async Task Take(TrayChoice choice)
        {
            if (!await choice.Unlock(Game.App)) return;
            await tray.Close();
            await serve(choice.Index);
            Cheer(Donut);
            Alongside(tray.Open());
            isServed = true;
        }
    }

    async Task Glaze(int index)
    {
        Machine.Colour = icings[index];
        await Machine.DropIn();
        await Machine.Switch.Pressed().Saying(Voices.PullIt);
        Donut.Clear(Ring.Icing);
        var icing = new Image(Donut, Donut.Shape.Icings[index], width: Ring.Wide, order: Ring.Icing) { Fill = 0, FillFrom = FillFrom.Top };
        await Machine.Pipe(icing);
        await Machine.Leave();
    }

    async Task Pipe(int index)
    {
        Bag.Picture = CreamTray.Choices[index].Picture;
        await Bag.Enter();
        await Bag.DroppedOn(Donut).Saying(Voices.Cream);
        Donut.Clear(Ring.Cream);
        var note = 0;
        foreach (var place in Ring.Round(8, shift: 0.5f))
        {
            await Bag.Reach(Donut.ToScene(place), new(0, -0.48f * Bag.Height), turn: 15, seconds: 0.14f);
            var rose = new Image(Donut, Sweets.CreamRosettePink.Recoloured(Palette.Pink, creams[index]), place.X, place.Y, 82, Ring.Cream) { Scale = Vector2.Zero };
            Alongside(rose.ScaleTo(1, 0.3f, ease: Ease.Back));
            Game.PlayNote(Effects.Chime, note++);
        }
        await Bag.Leave();
        Bag.Turn = 0;
    }

    async Task Strew(int index)
    {
        Candies.Kind = CandyMachine.Kinds[index];
        await Candies.DropIn();
        await Candies.Turned();
        Donut.Clear(Ring.Candy);
        await Candies.Rain(Donut);
        await Candies.Leave();
    }
}
