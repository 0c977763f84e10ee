namespace Pipkin.Games.Desserts.Cake;

/// <summary>A birthday cake. The frog mustn't see it: it is for him.</summary>
public sealed class CakeGame : Game
{
    static readonly Picture chocolate = Pictures.GreatCake.Recoloured(Palette.Pink, Palette.Chocolate).Recoloured(Palette.Crust, Palette.Brownie);

    public CakeGame(App app) : base(app, Backgrounds.PartyRoom, Faces.Frog, Vessels.PlateWhite, 700)
    {
        Wall!.Picture = Pictures.RaspberryRoom;       // what is made here is pale itself
        Cake = new(Dish, 0, 165);
        Blindfold = new(Guest);
        Piglet = new(this, Faces.Piglet, 0, 150, 330, Layers.Friends) { IsVisible = false };
        Hats = new(Guest);
        horn = new(Pipkin, Pictures.PartyHorn, 78, -72, 150, order: 8) { IsVisible = false, LetsPressesThrough = true };
        (Pipkin.Position, Guest.Position) = (new(-770, 150), new(745, 150));      // beside every tray
    }

    /// <summary>What the batter is made in: it looks like one of the presents.</summary>
    internal static Ware HatBox { get; } = Ware.BowlYellow with { Back = Pictures.HatBoxBack, Front = Pictures.HatBoxFront };
    internal IcedCake Cake { get; }
    internal Blindfold Blindfold { get; }
    internal Fruit Fruit { get; set; } = Fruit.All[0];
    internal Character Piglet { get; }
    internal HatTower Hats { get; }
    readonly Image horn;                             // in Pipkin's mouth
    int touched;
    Night? night;
    Image? floor;                                    // to dance on

    protected override Character[] Friends => [Pipkin, Guest, Piglet];
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plum);
    protected internal override Picture? Herald => Pictures.GuessOctopus;
    protected override Tasting Taste(Thing treat) => night!;
    protected override Panel[] LayTables() =>
    [
        new Stirring(this), new Baking(this) { IsFollowedByBreak = false }, new Simmering(this), new Spreading(this) { IsFollowedByBreak = false },
        new Decorating(this) { IsFollowedByBreak = false }, new Eating(this),
    ];

    /// <summary>He has heard something! The band stops, all stand quite still, and Pipkin looks at the ceiling. Touched, he feels caught.</summary>
    internal Task Peep(Vector2 place) => ListenTo(async () =>
    {
        Pipkin.Stares = new(-200, 900);
        await Blindfold.Slip(place);
        var enough = Clock.Now + 1.1f;
        using (Allow(OneOf<Thing>([Blindfold, Guest]).Pressed().TakesBack(), () => enough = 0)) await Until(() => Clock.Now >= enough);
        await Blindfold.Cover();
        Pipkin.Stares = null;
    });

    /// <summary>And this time he looks until the child has pulled it up again. Whoever it touches does that.</summary>
    internal Task Catch(Vector2 place, IEnumerable<Thing> others) => ListenTo(async () =>
    {
        await Blindfold.Slip(place);
        var beacon = new Beacon(Guest) { Scale = new(0.75f) };
        Play(Effects.Spray);                                                      // psst!
        Alongside(Pipkin.PointAt(Guest.Place));
        await OneOf<Thing>([Blindfold, Guest]).Pressed().OrPressed(OneOf([.. others, Pipkin])).Saying(Voices.PullIt).ShownAtOnce();
        beacon.Remove();
        Toot();                                                                   // caught!
        Alongside(Guest.Jump());
        Celebration.Burst(Guest.Place, 30);
        await Blindfold.Cover();
    });

    /// <summary>Everybody is as quiet as a mouse. Only Pipkin has a party horn in his mouth, and forgets that again and again.</summary>
    protected override void Taken(Thing thing)
    {
        if (++touched % 3 == 0) Toot();
    }

    void Toot()
    {
        Play(Effects.RudeSqueaky);
        (horn.IsVisible, horn.Opacity, horn.Scale) = (true, 1, new(0.15f, 1));
        horn.ScaleTo(1, 0.2f, ease: Ease.Back);
        horn.FadeTo(0, 0.15f, delay: 0.7f);
        Pipkin.OpenMouth(0.7f);
        Guest.Wobble(6, 0.6f);
    }

    /// <summary>It tiptoes past him, and he pricks up his ears.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 6, height: 34, each: _ => Play(Effects.Tick));
        Guest.Wobble(4, 0.5f);
    }

    /// <summary>What sticks to its page is a rubber band: it stretches, and snaps onto the cake.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        piece.Grow(0.3f, 0.35f);
        await piece.MoveTo(piece.Position + 0.15f * (piece.Position - place), 0.2f);
        Play(Effects.Twang);
        await piece.MoveTo(place, 0.15f, ease: Ease.In);
    }

    /// <summary>
    /// Whoever has birthday jumps out of a cake, as wide as the table. The next one is a dance floor. And there was an elephant after all, as he has always said.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        const int order = 4;                         // before him and his box
        if (time == 0) night!.SpringOut(Guest);
        floor = null;
        switch (time % 3)
        {
            case 0: return ServeCake(time % 2 == 0 ? Pictures.GreatCake.Recoloured(Palette.Pink, Fruit.Colour) : chocolate, order);
            case 1:
                var dish = Serve(Pictures.FloorCake, 0, -262, 1640, order);
                floor = (Image)dish.Children[0];
                return dish;
            default:
                Play(Effects.RudeTrumpet);
                return Serve(Pictures.ElephantCake, 0, -250, 1500, order);
        }
    }

    /// <summary>At a birthday nobody waits to be asked. On a dance floor each bite switches on other lights, and on we dance.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        foreach (var friend in (Character[])[Pipkin, Piglet])
        {
            rest.Nibble(friend.Place);
            friend.Squash(0.08f, 0.3f);
        }
        if (floor is null) return;
        floor.Picture = mouthful % 2 == 0 ? Pictures.FloorCake : Pictures.FloorCakeLit;
        this.PlayNote(Effects.Chime, mouthful);
        foreach (var friend in Friends) friend.Wobble(mouthful % 2 == 0 ? 10 : -10, 0.5f);
    }

    Thing ServeCake(Picture look, int order)
    {
        var cake = Serve(look, 0, -250, 1606, order);
        foreach (var (number, x) in new[] { -748, -304, -216, 216, 304, 748 }.Index())
        {
            var candle = IcedCake.Candles.InTurn(number);
            _ = new Flame(new Image(cake, candle, x, 292 - MathF.Abs(x) / 27f, candle.WidthIn(170), order: -1));
        }
        return cake;
    }

    protected override Task Finale()
    {
        Stored.Set("LevelUnlock", Stored.Get("LevelUnlock", 0, 0, int.MaxValue - 1) + 1);
        night = new(this);
        Treat = night.Room;
        return night.Begin(Friends);
    }

    /// <summary>Surprise! There was one more cake, and presents come by air.</summary>
    protected internal override async Task LastBite()
    {
        await night!.End(Guest, Pipkin, Piglet);
        foreach (var x in new[] { -330, 370 }) Alongside(new FlyingGift(this, x, 390).Come());         // above neither dish nor heads
        foreach (var friend in (Character[])[Pipkin, Piglet]) Alongside(friend.Clap());
        await After(0.8f);
    }
}
