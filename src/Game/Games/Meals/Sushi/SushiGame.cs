namespace Pipkin.Games.Meals.Sushi;

/// <summary>Sushi is rolled, and the panda rolls himself up too.</summary>
public sealed class SushiGame : Game
{
    LuckyCat? cat;                                   // on the counter from the till on

    public SushiGame(App app) : base(app, Backgrounds.SushiBar, Faces.Panda, Vessels.PlateLongTeal, 1000)
    {
        PandaRoll = new(Guest);
        Pieces = [.. Enumerable.Range(0, 4).Select(_ => new Piece(this) { IsVisible = false })];
        Belt = new(this);
        _ = new Onlooker(Wall!, Pictures.Crane, 330, 30, 130, Effects.Whistle);
    }

    static readonly Picture[] afters =
    [
        Great(Pictures.GreatRoll, Vegetables.CucumberSlice, Mains.ShrimpCooked, Vegetables.CarrotSlice, Pantry.EggBoiledHalf, Pictures.Roe),
        Pictures.GreatFish, Pictures.Pagoda,
    ];
    internal PandaRoll PandaRoll { get; }
    internal Belt Belt { get; }
    internal Piece[] Pieces { get; }
    public override string EventName => "Sushi";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Plumage);
    protected internal override Picture? Herald => Pictures.LuckyCat;

    protected override Panel[] LayTables()
    {
        var payment = new Payment(this, Faces.Penguin, Sweets.Plum) { Money = Pictures.FishNote, Taking = (_, _) => cat!.Lean() };
        cat = new(payment, this);
        return
        [
            new Cooking(this), new Cutting(this), new Rolling(this),
            new Slicing(this) { IsFollowedByBreak = false }, new Decorating(this) { IsFollowedByBreak = false }, new PlateChoice(this),
            new Eating(this) { IsFollowedByBreak = false }, payment,
        ];
    }

    /// <summary>The rolled bamboo mat carries it in.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Shuffle);
        await thing.RideIn(Pictures.MatRolled, width: 360);
    }

    protected override void Taken(Thing thing) => Play(Effects.Page);

    /// <summary>It comes in its boat, down the waterfall.</summary>
    protected internal override async Task Deliver(Bit piece, Vector2 place, float seconds)
    {
        await piece.RideTo(place, Pictures.Boat, 1.3f * piece.Width, above: -0.35f * piece.Width, high: 0, seconds);
        Play(Effects.Splash, volume: 0.5f);
    }

    /// <summary>From above, on both belts.</summary>
    protected override View PartyView { get; } = new(165, new(1, 1.6f), 0.8f);

    /// <summary>Who is as round as that wants more. A small golden roll comes along with it, and has the ears of a cat.</summary>
    protected override async Task Finale()
    {
        Alongside(Guest.Says(Mains.SushiMaki, Voices.MorePlease));
        Belt.IsVisible = true;
        await cat!.RollIn();
    }

    protected override Tasting Taste(Thing treat) => Belt.Tasted();

    /// <summary>A roll as high as the sky, a fish of waffle that has swallowed an ice cream, a temple of cake: who lives there asks who has bitten in a door.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float width = 930;
        var roll = Serve(afters.InTurn(time), 40, 112, width);
        _ = new Image(roll, Pictures.LuckyCat, -60, -190, 300, order: -1);
        roll.PutOn(Belt);
        roll.Order = 2;                              // between the belts: who lies on a plate goes by before it
        Play(Effects.Gong, speed: 0.7f);
        Celebration.Burst(roll.Place, 50);
        return roll;
    }

    protected internal override Picture[] Wrapping => [Pictures.LuckyCat];

    static Picture Great(Picture roll, params Picture[] filling)
    {
        const float far = 170, size = 235;
        return new Collage($"great roll with {filling[0].Name}", roll.Size, [(roll, 0, 0, roll.Size.X), .. filling.Select((piece, i) =>
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / filling.Length + 0.3f);
            return (piece, far * cos - 75, far * sin, piece.WidthIn(size));
        })]);
    }

    /// <summary>Who has sold all that comes and looks: this sushi smiles.</summary>
    protected internal override async Task LastBite()
    {
        Belt.Refill();
        await new Volunteers(this).LieDown();
        var cashier = new Character(this, Faces.Penguin, -640, 0, 330, Layers.Friends) { Scale = new(View.Friend) };
        cashier.Position = new(-640, cashier.HeightAt(View, View.Friend));
        await cashier.PopUp();
        cashier.OpenMouth(0.8f);
        await After(0.8f);
        cashier.Cheer();
    }
}
