namespace Pipkin.Games.Meals.ChristmasHam;

/// <summary>A ham is glazed, baked while a snowman thaws beside the oven, and carved.</summary>
public sealed class ChristmasHamGame : Game
{
    static readonly Picture[] loads =
    [
        Pictures.Pudding, Pictures.ChristmasLog, Pictures.GingerbreadHouse, Pictures.SingingTree,
    ];
    Descent? descent;
    Tower? tower;
    int bumps;

    public ChristmasHamGame(App app) : base(app, Backgrounds.ChristmasMountain, Faces.Sheep, Vessels.PlateLongCoral.Recoloured(Palette.Coral, Palette.Leaf), 800)
    {
        Ham = new(Dish, Mains.HamJoint, 10, 130, 580, order: 5);
        _ = new Onlooker(Wall!, Pictures.Hare, -40, 5, 125, Effects.Squeak);
    }

    internal Food Ham { get; }
    /// <summary>It is Pipkin's turn: snow falls off the firs, and always onto him.</summary>
    internal Snowman? Drift { get; set; }
    /// <summary>What the child has chosen: what runs over the ham, and what swims in it.</summary>
    internal (Palette Sauce, Palette Pieces) Glaze { get; set; } = (Palette.Honey, Palette.Cream);
    /// <summary>That is seen on it until the last bite.</summary>
    internal Drawing Glazed(Drawing ham) => ham.Recoloured(Palette.Berry, Glaze.Pieces).Recoloured(Palette.Honey, Glaze.Sauce);

    public override string EventName => "Christmas Hum";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Fir;
    protected internal override Picture[] Ornaments => [Pictures.Holly];
    /// <summary>Who has a face rides along.</summary>
    protected internal override Picture[] Wrapping => [Sweets.GingerbreadDecorated, Pictures.HareInside];
    protected override Picture PartyPlace => Pictures.Slope;
    protected override Tasting Taste(Thing treat) => new Seesaw(this, descent!, base.Taste(Dish)!);
    protected override Panel[] LayTables() =>
        [new Baking(this) { IsFollowedByBreak = false }, new Carving(this)];

    /// <summary>Who has a hill and a ham needs but a sledge for them all.</summary>
    protected override Task Finale()
    {
        Treat = descent = new(this);
        descent.Jump(120);
        Alongside(Drift!.ShakeOff(onto: Guest));
        return Task.CompletedTask;
    }

    /// <summary>Up it flies, and the wind does the rest.</summary>
    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        descent!.Jump(50 + 10 * (++bumps % 6));
        return mouthful.JumpTo(friend.ToLocal(friend.Mouth), 230, 0.5f, turn: mouthful.Turn + 360);
    }

    /// <summary>Nobody eats holly. On a hat it looks as good as on a ham.</summary>
    protected internal override Task FirstBite() => InARow(Dish.AllVisible().OfType<Bit>().Where(static bit => bit.Picture == Pictures.Holly).ToArray(), 0.1f, holly =>
    {
        holly.PutOn(Pipkin);
        holly.Order = 5;
        holly.JumpTo(new(60, 190), 150, 0.5f);
    });

    /// <summary>One fir hasn't ducked in time. Its load falls onto the empty plate: a snowman, and one more on his head.</summary>
    protected internal override async Task LastBite()
    {
        foreach (var friend in Friends) friend.Duck();
        Play(Effects.Gong);
        descent!.Jump(200);
        tower = new(Dish);
        await InARow(Enumerable.Range(0, 2), 0.5f, _ => tower.Add());
        Play(Effects.Carol);
    }

    /// <summary>Something hot drops onto the sledge, and the snowmen leave it in a hurry: a pudding, and after that a house. It was warm in there, the hare says.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float high = 730;
        if (time == 0)
        {
            tower!.RollAway();
            foreach (var left in Dish.AllVisible().OfType<Bit>().ToArray()) Follow(left);
        }
        var dish = ServeHot(loads.InTurn(time), 0, 0, high);
        _ = new Image(dish, Pictures.HareInside, 0, -73, 300, order: -1);
        descent!.Load(dish, high);
        return dish;
    }

    // A gingerbread man isn't sat on by a pudding.
    void Follow(Bit bit)
    {
        bit.PutOn(Dish);
        bit.TurnTo(-540, 1, ease: Ease.In);
        Alongside(bit.JumpTo(bit.Position + new Vector2(1300, -300), 350, 1).AndGone());
    }

    /// <summary>Thud! All of them fly.</summary>
    protected internal override async Task ShowAfters(Thing dish)
    {
        dish.IsVisible = false;
        await dish.PlumpIn(Effects.DropSoft);
        descent!.Jump(200);
    }
}
