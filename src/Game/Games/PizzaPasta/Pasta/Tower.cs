namespace Pipkin.Games.PizzaPasta.Pasta;

/// <summary>Vegetables piled up on a tin. The cat pulls at the tin.</summary>
sealed class Tower : Thing
{
    const float Pause = 6;
    readonly PastaGame game;
    readonly Character cat;
    readonly Image treat;
    readonly Vegetable hat, carrot;
    float lean;

    public Tower(PastaGame game) : base(game, 775, -105)
    {
        (this.game, cat) = (game, game.Guest);
        Tin = new(this, Pictures.PastaTin, 0, 62, 170);
        _ = new Image(Tin, Interface.Shadow, 0, -64, 210, order: -1) { LetsPressesThrough = true, Scale = new(1, 0.75f) };
        treat = new Item(game, Vegetables.CherryTomato, 0, 0, 96, order: 2) { IsVisible = false };
        var cucumber = Pile(Vegetables.Cucumber, new(0, 122, 220), new(0, 74, 200, 4));
        var tomato = Pile(Vegetables.Tomato, new(-52, 204, 100), new(0, -36, 104, 0, 3));
        var onion = Pile(Vegetables.Onion, new(52, 206, 94), new(0, -164, 124));
        carrot = Pile(Vegetables.Carrot, new(0, 282, 210), new(92, 196, 170, -128, 1));
        var yellow = Pile(Vegetables.CapsicumYellow, new(-48, 366, 94), new(-118, 146, 96, 14));
        hat = Pile(Vegetables.CapsicumRed, new(50, 366, 94), new(6, 150, 156, -7));
        var radish = Pile(Vegetables.Radish, new(0, 440, 130), new(-152, -8, 110, -90, 3));
        (Caught, Worn) = ([tomato, onion, cucumber, yellow, radish], [hat, carrot]);
    }

    /// <summary>At the very bottom, and then the cat's.</summary>
    public Image Tin { get; }
    public IReadOnlyList<Vegetable> Caught { get; }
    /// <summary>The cat's for good.</summary>
    public IReadOnlyList<Vegetable> Worn { get; }

    Vegetable Pile(Picture picture, Pose stands, Pose worn) => new(this, cat, picture, stands, worn);

    /// <summary>A touch, and something small falls down, for whoever catches it. The cat looks at the ceiling.</summary>
    void Jolt()
    {
        Wobble(8);
        game.Play(Effects.Whistle);
        cat.Glance(new(480, 900), 1.5f);
        if (treat.IsVisible) return;
        treat.PutOn(game);
        (treat.Position, treat.Scale, treat.IsVisible) = (ToScene(60, 440), Vector2.One, true);
        treat.TurnTo(treat.Turn + 360, 1);
        treat.MoveTo(890, -215, 1, ease: Ease.Bounce);
    }

    /// <summary>Again and again she reaches for the tin, and each time the tower leans further.</summary>
    public async Task Tempt()
    {
        treat.IsVisible = false;
        Allow(Pressed().TakesBack(), Jolt);
        Allow(treat.DroppedOn(game.Pipkin).TakesBack(), () => game.Pipkin.Taste(treat));
        while (true)
        {
            lean = MathF.Min(lean + 1, 9);
            Play(Effects.Squeak, speed: 0.8f + 0.05f * lean);
            TurnTo(lean, 0.5f, ease: Ease.Back);
            Wobble(2);
            await cat.PointAt(Tin.Place);
            await After(Pause);
        }
    }

    /// <summary>It stands in the middle of the table, as large as can be.</summary>
    public async Task StandIn(Panel table)
    {
        treat.IsVisible = false;                     // nothing small is left in the way
        await this.JumpOnto(table, 0, -350, scale: 1.5f);
        game.Play(Effects.DropPlate);
        await Wobble(4);
    }

    /// <summary>The child pulls the tin out from under all that, for the cat. For a moment nobody notices.</summary>
    public async Task Collapse()
    {
        var beacon = new Beacon(Tin);
        await Any(Tin.DroppedOn(cat), Tin.PulledOut()).Saying(Voices.PullIt);
        beacon.Remove();
        Tin.Order = 4;
        Alongside(Tin.JumpOnto(cat, 112, -206, scale: 0.8f, height: 0));
        cat.Cheer();
        await After(0.5f);
        game.Play(Effects.Whee);
        TurnTo(0, 0.2f);
        await InARow(Children.OfType<Vegetable>().ToArray().Index(), 0.14f, vegetable => Alongside(Bounce(vegetable.Item, vegetable.Index)));
    }

    /// <summary>Down it comes, off the table, and up out of sight. Only the pepper doesn't get past the cat.</summary>
    async Task Bounce(Vegetable vegetable, int number)
    {
        await vegetable.MoveTo(vegetable.Position.X, 50, 0.12f + 0.05f * number, ease: Ease.In);
        game.Play(Effects.ButterPlop, speed: 0.8f + 0.08f * number);
        game.Dust(vegetable.Place, 2);
        if (vegetable == hat) { await hat.Dress(); return; }
        vegetable.TurnTo(400, 0.7f, ease: Ease.Linear);
        await vegetable.MoveTo(150 * (number % 5 - 2), 900, 0.7f);
    }

    /// <summary>The last one was late.</summary>
    public Task Finish() => carrot.Dress();
}
