namespace Pipkin.Games.Meals.PokeBowl;

/// <summary>Rice in a bowl at the beach, and a hippo who has never seen chopsticks.</summary>
public sealed class PokeBowlGame : Game
{
    readonly Sun sun;
    int puffs;
    Breaker? breaker;

    public PokeBowlGame(App app) : base(app, Backgrounds.VolcanoBeach, Faces.Hippo, Vessels.Tray, 1000)
    {
        sun = new(this);
        _ = new Onlooker(Wall!, Pictures.Crab, 250, 0, 125, Effects.Castanet);
    }

    /// <summary>At the beach half a coconut is a pot.</summary>
    internal static readonly Ware Coconut = Ware.Pot with { Back = Pictures.CoconutBack, Front = Pictures.CoconutFront };
    internal static readonly Picture[] Toppings =
    [
        Vegetables.AvocadoChopped, Mains.ShrimpCooked, Vegetables.CucumberSlice, Vegetables.CornKernels, Pantry.EggBoiledHalf, Vegetables.CarrotSticks, Vegetables.Peas,
        Sweets.MangoChopped.Recoloured(Palette.Orange, Palette.Butter),
    ];
    static readonly Picture[] islands =
    [
        Island(Pictures.RiceVolcano, Mains.ShrimpCooked, Vegetables.CucumberSlice, Pantry.EggBoiledHalf, Toppings[^1], Vegetables.AvocadoChopped),
        Pictures.SandCastle, Pictures.PineappleShip,
    ];
    public override string EventName => "Poke Bowl";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Crust);
    protected internal override Picture? Herald => Pictures.Crab;
    /// <summary>Nobody needs gas where there is a volcano, and the sun lights it.</summary>
    protected internal override Hearth Hearth =>
        new(Pictures.Volcano, Pictures.VolcanoGlowing) { Knob = Pictures.Hole, On = 0, Fire = Palette.Butter, Lit = sun.Lights, PutOut = _ => sun.Rises() };
    protected internal override bool IsFedByHand => true;
    protected override Panel[] LayTables() => [new Rice(this), new Laying(this)];

    /// <summary>The hippo took it for a hat. Oh, that is needed?</summary>
    protected override async Task Bring(Thing thing)
    {
        await Until(() => !Guest.IsJumping);
        await thing.JumpOut(Guest.ToScene(0, 210), height: 90);
        Play(Effects.DropSoft);
    }

    /// <summary>He misses it.</summary>
    protected override void Taken(Thing thing)
    {
        Play(Effects.Pop);
        Guest.Glance(new(480, 700));
    }

    protected override Picture PartyPlace => Pictures.OpenSea;
    protected override Tasting Taste(Thing treat) => Tasting.Of(Bowl, Crumb);

    /// <summary>The tide has come in, and here is the wave of the year.</summary>
    protected override Task Finale()
    {
        sun.IsVisible = false;                       // it is out there, too, and in nobody's way
        Fill();
        Treat = breaker = new(this);
        Play(Effects.Splash, speed: 0.6f);
        return Task.CompletedTask;
    }

    /// <summary>The wave has stirred it: in the rice, too, there is some of all that the child has taken.</summary>
    void Fill()
    {
        const float small = 74;
        Picture[] kinds = [.. Bowl.Inside.Children.OfType<Bit>().Select(static bit => bit.Picture).Distinct()];
        if (kinds.Length == 0) return;
        (float X, float Y)[] places = [(-95, 42), (0, 62), (95, 40), (-140, -8), (-48, 8), (48, 4), (140, -10), (-100, -50), (0, -46), (100, -52)];
        Rice.Picture = new Collage($"rice with {string.Join(", ", kinds.Select(static kind => kind.Name))}", Rice.Picture.Size,
            [(Rice.Picture, 0, 0, Rice.Picture.Size.X), .. places.Select((place, i) => (kinds.InTurn(i), place.X, place.Y, kinds.InTurn(i).WidthIn(small)))]);
    }

    /// <summary>Off his tongue it is puffed up high, and dives head first into the rice.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        const float half = 0.3f;
        var (turn, fall) = (piece.Turn, MathF.Max(330, (piece.Position.Y - place.Y) * 0.8f));
        Play(Effects.RudeLittle, volume: 0.6f, speed: 1 + 0.1f * (++puffs % 5));
        await piece.JumpTo(place + new Vector2(0, fall), 60, half, turn: turn + 180);
        await piece.MoveTo(place, half, ease: Ease.In);
        piece.Turn = turn;
        Play(Effects.ButterPlop, volume: 0.5f);
    }

    /// <summary>The chopsticks come from the side, so that all eyes are seen.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        Bowl.Wobble(6, 0.8f);
        var side = friend == Pipkin ? -1 : 1;
        var sticks = new Image(mouthful, Chopsticks.Picture, 95 * side, -16, 90, order: 1) { Turn = -100 * side, LetsPressesThrough = true };
        mouthful.IsOnTop = true;
        await mouthful.JumpTo(friend.ToLocal(friend.Mouth), 0, 0.6f, turn: 0);
        mouthful.IsOnTop = false;
        sticks.Remove();
    }

    /// <summary>The child's bowl.</summary>
    internal Vessel Bowl { get; set; } = null!;
    internal Image Rice { private get; set; } = null!;
    internal Image Chopsticks { private get; set; } = null!;

    /// <summary>So great a wave? It is a whale, and he was hungry, too. He blows the bowl off his head, onto another one: that it is a hat the hippo has always said.</summary>
    protected internal override async Task LastBite()
    {
        await breaker!.Surface();
        Play(Effects.Whee);
        Bowl.PutOn(Guest);
        Bowl.Order = 6;
        Bowl.TurnTo(540, 0.7f);
        Bowl.ScaleTo(0.5f, 0.7f);
        await Bowl.JumpTo(new(0, 215), 500, 0.7f);
        Play(Effects.DropPlate);
        Guest.SquashDown(0.25f, 0.5f);
    }

    /// <summary>And dinner is an island: a volcano of rice with mango sauce, then a castle of cake, and a pineapple under sail. Somebody lives in it.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float width = 1040;
        var island = Serve(islands.InTurn(time), 0, Breaker.Peak + 0.27f * width, width, order: 5);
        _ = new Image(island, Pictures.Crab, 0, -225, 230, order: -1);
        _ = new Image(island, Pictures.Leaf, 0, -0.32f * width, 1.1f * width, order: -2);          // wider than a whale's head
        _ = new Particles(island, Sprays.Steam, y: 0.29f * width) { Flows = true };
        breaker!.Blow();
        return island;
    }

    protected internal override Picture[] Wrapping => [Pictures.Crab, Pictures.Leaf];

    static Picture Island(Picture mountain, params Picture[] toppings)
    {
        (float X, float Y)[] places = [(-215, 10), (228, 0), (-330, -110), (318, -118), (-150, -150), (140, -140), (-420, -215), (-270, -232), (0, -222), (-130, -250),
            (130, -246), (270, -230), (415, -212)];
        return new Collage($"island with {toppings[0].Name}", mountain.Size,
            [(mountain, 0, 0, mountain.Size.X), .. places.Select((place, i) => (toppings[i % toppings.Length], place.X, place.Y, toppings[i % toppings.Length].WidthIn(165)))]);
    }
}
