namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Napkin, bowl and chopsticks are chosen, the rice slides in, and good things go on top.</summary>
sealed class Laying : Panel
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Teal, Palette.Plum, Palette.Leaf];
    static readonly Ware[] wares = [Ware.SmallBowlTeal, Ware.SmallBowlCoral, Ware.SmallBowlYellow, Ware.SmallBowlWhite];
    static readonly Picture[] toppings =
        [Vegetables.AvocadoChopped, Mains.ShrimpCooked, Vegetables.CucumberSlice, Vegetables.CornKernels, Pantry.EggBoiledHalf, Vegetables.Peas, Vegetables.CarrotSticks,
            Sweets.MangoChopped];

    static readonly TabsLook beach = new(Pictures.BeachBall, 138, new(870, 0), new(1100, 0), [new(0, 405), new(0, 255), new(0, 105)],
        static count => Surfboard(count, 215, 145)) { Noise = Effects.Boing };

    readonly PokeBowlGame game;
    readonly Layer Napkin, Chopsticks;
    readonly Vessel Bowl, Pot;
    readonly Content Rice;
    readonly Tabs Tabs;
    readonly Tray Toppings;
    readonly Sticks Sticks;

    public Laying(PokeBowlGame game) : base(game)
    {
        this.game = game;
        Napkin = new(new Thing(Dish, 0, 4) { Scale = new(1, 1.3f) }, 0, 0, 760);
        Bowl = new(Dish, wares[0], -40, 190, 560, order: 3) { IsVisible = false };
        Rice = Bowl.Holds(Pantry.RiceHeapCooked, 440, new(0, 34));
        Chopsticks = new(new Thing(Dish, 0, -50, order: 5) { Turn = 88, Scale = new(0.7f, 1) }, 0, 0, 400);
        Sticks = new(game.Guest);
        Tabs = new(this, beach);
        Tabs.Add(Vessels.Tablecloth, Dyed(Vessels.Tablecloth), Slide).Unfold();
        Tabs.Add(wares[1].Whole, [.. wares.Select(ware => ware.Whole)], Choose);
        Tabs.Add(Vessels.Chopsticks, Dyed(Vessels.Chopsticks), Try);
        Pot = new(this, Ware.Pot, -660, -200, 520);
        Pot.Holds(Pantry.RiceHeapCooked, 1).Stand();
        Toppings = new(this, toppings, Surfboard(toppings.Length, 116, 106));
        ComeLater(Pot);
    }

    static TrayLook Surfboard(int count, float apart, float size) =>
        new(Pictures.Surfboard, 1180, new(-60, 465), new(-60, 900), size, TrayLook.Row(count, apart, y: -22)) { Sway = 0.7f };

    static Picture[] Dyed(Drawing picture) => [.. colours.Select(colour => picture.Recoloured(Palette.Coral, colour))];

    protected override async Task Steps()
    {
        Serve(110, -290, scale: 0.9f);
        Stand(pipkin: -740, guest: 560);
        await Tabs.Decorate(kinds: 3);
        await Next();
        await CloseOffers();                         // the rice is for this bowl
        await Tabs.Hide();
        await Pot.Enter();
        await Pot.DroppedOn(Bowl).Saying(Voices.Rice);
        await Pot.PourInto(Bowl, new Powder(Pantry.RiceGrains), Rice, seconds: 1);
        Pot.Leave();
        await Dish.Done();
        var (x, y) = (Bowl.Middle.X, Bowl.Middle.Y);
        var bits = new Garnish(Bowl, 140,                            // one for each topping
            (x, y + 100), (x - 150, y + 48), (x - 62, y + 66), (x + 62, y + 66), (x + 150, y + 48), (x - 108, y), (x, y - 4), (x + 108, y));
        await Toppings.Decorate(bits, enough: 3);
        await Next(withCamera: true);
        await Sticks.PickUp((Image)bits.Bits.Last());
    }

    /// <summary>The tray hops, and all that is on it, and there is another cloth in it.</summary>
    async Task Slide(TrayChoice choice)
    {
        Game.Play(Effects.WhooshIn);
        Dish.Hop(90);
        Napkin.Wear(choice.Picture);
        await After(0.45f);
        Game.Play(Effects.DropPlate);
    }

    Task Choose(TrayChoice choice)
    {
        Game.Stored.Set("selectedBowl", choice.Index);
        (Bowl.Ware, Bowl.IsVisible) = (wares[choice.Index], true);
        Game.Play(Effects.Pop);
        return Bowl.Squash(0.25f);
    }

    async Task Try(TrayChoice choice)
    {
        var look = game.Stick = Pictures.Stick.Recoloured(Palette.Coral, colours[choice.Index]);
        Alongside(Sticks.Try(choice.Index, look));
        await choice.FlyTo(Chopsticks);
    }
}
