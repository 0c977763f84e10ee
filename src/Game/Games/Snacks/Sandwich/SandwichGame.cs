namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>The thickest sandwich in the world, a toaster that won't shut, and somebody very small who has an idea.</summary>
public sealed class SandwichGame : Game
{
    /// <summary>Under which the last choice is kept.</summary>
    internal const string BreadKey = "Sprite";
    /// <summary>Where a ladybird sits, if somebody has a flower on his head.</summary>
    internal static readonly Vector2 InDaisy = new(8, 168);
    static readonly Palette?[] cheeses = [null, Palette.Orange, Palette.Honey];     // at first the child's own
    /// <summary>What ants carry home, each larger than the one before, and who dines on its top.</summary>
    static readonly (Drawing Look, float Width, Picture First, Picture Others)[] great =
    [
        (Pictures.GreatSandwich, 1360, Pictures.LadybirdAsleep, Pictures.AntDiner), (Pictures.CreamSandwich, 1580, Pictures.CreamCaterpillar, Pictures.AntDiner),
        (Pictures.IceSandwich, 1560, Pictures.LadybirdAsleep, Pictures.AntFrozen),
    ];
    readonly Picnic picnic;

    public SandwichGame(App app) : base(app, Backgrounds.LadybirdMeadow, Faces.Dog, Pictures.DaisyPlate, 640)
    {
        (Sandwich, Top, Ladybird) = (new(Dish, 0, 5, 380), new(this) { IsVisible = false }, new(Pipkin, InDaisy.X, InDaisy.Y));
        Treat = picnic = new(this);
        _ = new Onlooker(Wall!, Pictures.Caterpillar, 10, 378, 190, Effects.Giggle);
    }

    /// <summary>On a leaf, lettuce is hard to see.</summary>
    internal static void SpreadCloth(Panel leaf) => _ = new Image(leaf, Interface.CheckedCloth, 0, -200, 1800, order: -2) { Scale = new(1, 0.64f), LetsPressesThrough = true };

    internal Stack Sandwich { get; }
    /// <summary>Closes it.</summary>
    internal UpperSlice Top { get; }
    internal Ladybird Ladybird { get; }
    internal Palette Cheese { get; set; } = Palette.Butter;
    internal Bread Bread => Bread.Kinds[Stored.Choice(BreadKey, Bread.Kinds.Length)];

    /// <summary>As an ant sees it.</summary>
    protected override View PartyView { get; } = new(-340, new(1.5f), 1);
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Leaf);
    protected internal override Picture? Herald => Pictures.AntChief;
    public override string EventName => "Sandwich";
    protected override Panel[] LayTables() =>
    [
        new Slicing(this), new Heaping(this) { IsFollowedByBreak = false }, new Salting(this), new Saucing(this),
        new Buttering(this) { IsFollowedByBreak = false }, new Toasting(this), new Eating(this) { IsFollowedByBreak = false },
        new Payment(this, Faces.Cashier, Sweets.MarshmallowPink)
        {
            Money = Pictures.LeafNote,
            Till = (Pictures.LadybirdTill, Pictures.LadybirdTillOpen),
            Keys = [(Pictures.SpotStar, -98, -40), (Pictures.SpotSquare, 0, 5), (Pictures.SpotCircle, 98, -40)],
            Taking = (cashier, taken) => Ladybird.Roll(cashier.Parent!, taken),
        },
    ];

    /// <summary>It rolls in all by itself. No: behind it a ladybird is pushing, and she turns a somersault when it stands.</summary>
    protected override async Task Bring(Thing thing)
    {
        var side = thing.Place.X < 0 ? -1 : 1;
        var behind = thing.Place + new Vector2(side * (thing.Extent.X + 30), 30 - thing.Extent.Y);
        var pusher = new Image(this, Pictures.Ladybird, behind.X, behind.Y, 84) { IsVisible = false, LetsPressesThrough = true };
        Alongside(Push());
        await thing.RollIn(turns: 1);
        Play(Effects.DropSoft);

        async Task Push()
        {
            await pusher.SlideIn(0.6f);
            pusher.TurnTo(-360 * side, 0.5f);
            await pusher.JumpTo(behind + new Vector2(60 * side, 0), 90, 0.5f);
            await pusher.FadeTo(0, 0.2f).AndGone();
        }
    }

    /// <summary>One more, and this one is for everybody. Ants bring it, and nobody walks who can ride.</summary>
    protected override async Task Finale()
    {
        picnic.Load(Sandwich, Cheese);
        (picnic.IsVisible, picnic.Position) = (true, new(1950, 0));
        Play(Effects.Whee);
        Alongside(InARow(Friends, 0.3f, friend => picnic.TakeOn(friend, friend == Pipkin ? -1 : 1)));
        await picnic.MoveTo(0, 0, 0.9f);
    }

    protected override Tasting Taste(Thing treat) => new Squeezing(picnic, new Nibbling(treat, picnic.Heaps, Crumb, mouthful: 115));

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        const float seconds = 0.5f;
        picnic.Hurry();
        mouthful.TurnTo(friend == Pipkin ? 360 : -360, seconds);
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 100, seconds);
    }

    protected internal override int AtOnce => 2;
    protected internal override Task LastBite() => picnic.Swap(Ladybird);

    /// <summary>
    /// Whoever carries so much gets the thickest sandwich in the world, with the child's own bread and cheese. Then there is one in which a whole bed of flowers stands in
    /// cream, and one full of ice cream, for which ants put on their hats.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        var round = time / great.Length;
        var (look, width, first, others) = great.InTurn(time);
        if (look == Pictures.GreatSandwich)
            look = look.Recoloured(Palette.Crust, Bread.Kinds.InTurn(Stored.Choice(BreadKey, Bread.Kinds.Length) + round).Crisp)
                .Recoloured(Palette.Honey, cheeses.InTurn(round) ?? Cheese);
        return picnic.Carry(Serve(look, 0, 0, width), first, others);
    }

    protected internal override Picture[] Ornaments => [Pictures.AntDiner, Pictures.AntFrozen, Pictures.LadybirdAsleep, Pictures.CreamCaterpillar];

    /// <summary>By ladybird, which flies below everybody's chin, and no two layers lie quite alike.</summary>
    protected internal override Task Pile(Image layer, Vector2 place, float size)
    {
        Play(Effects.Hum, speed: 1.8f);
        layer.TurnTo(0, 0.25f);
        layer.ScaleTo(size * (1 + 0.04f * MathF.Cos(2 * place.Y)), 0.25f);
        return layer.RideTo(place + new Vector2(16 * MathF.Sin(place.Y), 0), Pictures.Ladybird, 120, above: 50, high: 25, seconds: 0.4f);
    }
}
