namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Napkin, bowl and chopsticks are chosen, the rice slides in, and good things go on top.</summary>
sealed class Laying : Panel
{
    static readonly Palette[] colours = [Palette.Coral, Palette.Teal, Palette.Plum, Palette.Leaf];
    static readonly Ware[] wares = [Ware.SmallBowlTeal, Ware.SmallBowlCoral, Ware.SmallBowlYellow, Ware.SmallBowlWhite];
    static readonly Picture[] toppings =
        [Vegetables.AvocadoChopped, Mains.ShrimpCooked, Vegetables.CucumberSlice, Vegetables.CornKernels, Pantry.EggBoiledHalf, Vegetables.CarrotSticks, Vegetables.Peas,
            Sweets.MangoChopped.Recoloured(Palette.Orange, Palette.Butter)];

    static readonly TabsLook beach = new(Pictures.BeachBall, 138, new(870, 0), new(1100, 0), [new(0, 405), new(0, 255), new(0, 105)],
        static count => Surfboard(count, 215, 145)) { Noise = Effects.Boing };

    readonly PokeBowlGame game;
    readonly Layer napkin, chopsticks;
    readonly Vessel bowl, pot;
    readonly Content rice;
    readonly Tabs tabs;
    readonly Tray toppingTray;
    readonly Sticks sticks;

    public Laying(PokeBowlGame game) : base(game)
    {
        this.game = game;
        napkin = new(new Thing(Dish, 0, 4) { Scale = new(1, 1.3f) }, 0, 0, 760);
        game.Bowl = bowl = new(Dish, wares[0], -40, 190, 560, order: 3) { IsVisible = false };
        rice = bowl.Piece(Pantry.RiceHeapCooked, 440, new(0, 34));
        game.Chopsticks = chopsticks = new(new Thing(Dish, 0, -50, order: 5) { Turn = 88, Scale = new(0.7f, 1) }, 0, 0, 400);
        sticks = new(game.Guest);
        tabs = new(this, beach);
        tabs.Add(Vessels.Tablecloth, Dyed(Vessels.Tablecloth), Slide).Unfold();
        tabs.Add(wares[1].Whole, [.. wares.Select(ware => ware.Whole)], Choose);
        tabs.Add(Vessels.Chopsticks, Dyed(Vessels.Chopsticks), Try);
        pot = new(this, PokeBowlGame.Coconut, -660, -200, 520);
        pot.Heap(Pantry.RiceHeapCooked, 1).Stand();
        toppingTray = new(this, toppings, Surfboard(toppings.Length, 116, 106));
        ComeLater(pot);
    }

    static TrayLook Surfboard(int count, float apart, float size) =>
        new(Pictures.Surfboard, 1180, new(-60, 465), new(-60, 900), size, TrayLook.Row(count, apart, y: -22)) { Sway = 0.7f };

    static Picture[] Dyed(Drawing picture) => [.. colours.Select(colour => picture.Recoloured(Palette.Coral, colour))];

    protected override async Task Steps()
    {
        Serve(110, -290, scale: 0.9f);
        Stand(pipkin: -740, guest: 560);
        await tabs.Decorate(kinds: 3);
        await Next();
        await CloseOffers();                         // the rice is for this bowl
        await tabs.Hide();
        await pot.Enter();
        await pot.DroppedOn(bowl).Saying(Voices.Rice);
        await pot.PourInto(bowl, new Powder(Pantry.RiceGrains), rice, seconds: 1);
        pot.Leave();
        await Dish.Done();
        var (x, y) = (bowl.Middle.X, bowl.Middle.Y);
        var bits = new Garnish(bowl, 140,                            // one for each topping
            (x, y + 136), (x - 134, y + 80), (x - 62, y + 102), (x + 62, y + 102), (x + 134, y + 80), (x - 108, y + 36), (x, y + 32), (x + 108, y + 36))
        {
            Ground = (new(x, y + 84), new(150, 66)),                 // up on the rice
            Lands = static bit => bit.Order = 500 - (int)bit.Position.Y,
        };
        await toppingTray.Decorate(bits, enough: 3);
        await Next(withCamera: true);
        await sticks.PickUp((Image)bits.Bits.Last());
    }

    /// <summary>The tray hops, and all that is on it, and there is another cloth in it.</summary>
    async Task Slide(TrayChoice choice)
    {
        Play(Effects.WhooshIn);
        Dish.Hop(90);
        napkin.Wear(choice.Picture);
        await After(0.45f);
        Play(Effects.DropPlate);
    }

    Task Choose(TrayChoice choice)
    {
        Game.Stored.Set("selectedBowl", choice.Index);
        (bowl.Ware, bowl.IsVisible) = (wares[choice.Index], true);
        Play(Effects.Pop);
        return bowl.Squash(0.25f);
    }

    async Task Try(TrayChoice choice)
    {
        var look = game.Stick = Pictures.Stick.Recoloured(Palette.Coral, colours[choice.Index]);
        Alongside(sticks.Try(choice.Index, look));
        await choice.FlyTo(chopsticks);
    }
}
