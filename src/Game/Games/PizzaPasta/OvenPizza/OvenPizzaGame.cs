namespace Pipkin.Games.PizzaPasta.OvenPizza;

/// <summary>The oven is a rocket, and the pizza is its crew.</summary>
public sealed class OvenPizzaGame : Game
{
    internal static readonly Spray Exhaust = Sprays.Steam with
    {
        Width = (70, 220), Speed = (40, 150), Life = (0.5f, 0.8f), Direction = -90, Spread = 170, Gravity = -60, Rate = 40,
    };
    internal static readonly Spray Splash = Sprays.Spatter(Interface.OilDrop.Recoloured(Palette.Honey, Palette.Red)) with
    {
        Width = (60, 30), Speed = (400, 900), Life = (0.6f, 1),
    };
    static readonly Spray hiss = Sprays.Cloud(Interface.SteamPuff) with { Width = (50, 110), Speed = (80, 260), Life = (0.3f, 0.7f), Gravity = 300 };
    static readonly Picture[] pizzas = [Pictures.GreatHeart, Pictures.GreatStar, Pictures.PizzaPlanet];
    readonly Particles steam;
    readonly Image helmet, tail;                     // of mission control
    Label? digit;
    Ship? ship;

    public OvenPizzaGame(App app) : base(app, Backgrounds.DeepSpace, Faces.Monkey, Pictures.LandingPad, 820)
    {
        _ = new Onlooker(Wall!, Pictures.Martian, 150, 40, 110, Effects.Bubble);
        steam = new(this, hiss, order: 2);
        Pie = new(Dish);
        Guest.Position = new(780, 150);
        tail = new(Guest, Pictures.Tail, -178, -35, 150, order: -2) { LetsPressesThrough = true };
        helmet = new(Guest, Ware.Colander.Front, 0, 96, 275, order: 1) { Turn = 180, LetsPressesThrough = true };
    }

    internal Pie Pie { get; }
    /// <summary>An astronaut, with his visor up for tasting.</summary>
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.White);
    protected internal override Picture? Herald => Pictures.Martian;
    public override string EventName => "Pizza";
    protected override Palette? Crumb => Palette.Butter;
    protected override Picture PartyPlace => Pictures.OpenSpace;
    protected override Panel[] LayTables() =>
        [new Kneading(this), new Simmering(this), new Slicing(this), new Shaping(this), new Covering(this), new Launching(this)];

    /// <summary>A hatch hisses open in the table, and up it comes in a white cloud, as high as it likes. The monkey wags his tail.</summary>
    protected override async Task Bring(Thing thing)
    {
        const float back = -200, front = -395;       // of the table, where a hatch has room
        var foot = new Vector2(thing.Position.X, Math.Clamp(thing.Position.Y - 0.8f * thing.Extent.Y, front, back));
        var hatch = new Image(thing.Parent!, Pictures.HatchOpen, foot.X, foot.Y, 250) { LetsPressesThrough = true };
        steam.Burst(3, hatch.Place);
        Play(Effects.Sigh);
        tail.Wobble(14, 0.8f);
        await thing.JumpOut(hatch.Place, height: 190);
        Play(Effects.Switch);
        Alongside(hatch.ScaleTo(0, 0.15f).AndGone());
    }

    protected override Task Finale() => ((Wheel)Treat!).Come(Friends);

    protected override Tasting Taste(Thing treat)
    {
        Pie.FallApart();
        return new Spinning((Wheel)treat, base.Taste(treat)!, Friends) { Emptied = Exchange };
    }

    protected override IEnumerable<Thing> Food => Treat!.Children.Where(static part => part is ISlice);

    /// <summary>Weightless, it turns over and over on its way.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        mouthful.TurnTo(mouthful.Turn + 360, 0.7f, ease: Ease.Linear);
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 200, 0.7f);
    }

    /// <summary>The empty saucer flies off, and at once there is another one.</summary>
    Task Exchange()
    {
        ship = new(this);
        return Task.WhenAll(((Wheel)Treat!).FlyOff(), ship.Land());
    }

    /// <summary>It wants its crew.</summary>
    protected internal override async Task LastBite()
    {
        await Until(() => ship is { HasLanded: true });
        await InARow(Friends, 0.2f, ship!.Board);
        ship.TakeOff();
    }

    /// <summary>It has beamed up the largest pizza in space, and a stowaway. There are also some like stars, and a planet with a ring.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        var pizza = Serve(pizzas.InTurn(time), 0, 0, 960, order: -1);
        _ = new Onlooker(pizza, Pictures.Martian, 0, 0, 260, Effects.Bubble) { Order = -1 };
        ship!.Carry(pizza);
        return pizza;
    }

    /// <summary>Whatever flies, both look after it.</summary>
    internal void Watch(Vector2 place)
    {
        Pipkin.Glance(place);
        Guest.Glance(place);
    }

    /// <summary>The monkey counts, louder than anybody, and knocks on his helmet.</summary>
    internal async Task Count(int number, float x, float y, float size = 1)
    {
        digit?.Remove();
        var mine = digit = new(this, number.ToString(), x, y, 260, new(0xFFFFD447), new(0xFF7D1730), Layers.Controls) { Scale = Vector2.Zero, LetsPressesThrough = true };
        Guest.OpenMouth(0.4f);
        Alongside(Knock());
        this.PlayNote(Effects.La, Math.Max(0, 5 - number));
        await mine.ScaleTo(1.2f * size, 0.2f, ease: Ease.Back);
        await After(0.15f);
        await mine.ScaleTo(0, 0.15f).AndGone();

        async Task Knock()
        {
            await Guest.Right.Raise(120, 170, 0.08f);
            Play(Effects.Castanet);
            helmet.Squash(0.2f, 0.25f);
            await Guest.Right.DrawBack(0.15f);
        }
    }
}
