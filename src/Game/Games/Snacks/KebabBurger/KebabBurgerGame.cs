namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A burger with five kebabs in it, and a lion who is suddenly missing.</summary>
public sealed class KebabBurgerGame : Game
{
    /// <summary>With as many lamps as a merry-go-round.</summary>
    internal static Ware FairBowl { get; } = Ware.Bowl(Palette.Honey, Pictures.FairBowlFront);
    /// <summary>What there is below the counter, too.</summary>
    internal static Picture[] Finds { get; } = [Sweets.Pineapple, Vegetables.Carrot, Vessels.RollingPin, Sweets.CandyCane, Sweets.Melon, Vessels.Whisk];
    static readonly Picture[] great = [Pictures.GreatKebab, Pictures.KebabCarousel, Pictures.TargetBurger];
    readonly Cannonade cannonade;
    int searches;

    public KebabBurgerGame(App app) : base(app, Backgrounds.CircusRing, Faces.Lion, Vessels.PlateBlue, 700)
    {
        Hideout = new(this);
        Kebabs = KebabTable.Lay(Dish);
        foreach (var kebab in Kebabs) kebab.Width = 330;
        Burger = new(this);
        Treat = cannonade = new(this);
        StandIn = new(this);
        _ = new Onlooker(Wall!, Pictures.AcrobatMouse, 262, 395, 120, Effects.Squeak);
    }

    internal Hideout Hideout { get; }
    internal Food[] Kebabs { get; }
    internal Burger Burger { get; }
    internal StandIn StandIn { get; }

    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red, Palette.Butter);
    protected internal override Picture? Herald => Pictures.ClownMouse;
    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() =>
    [
        new Grinding(this), new Spicing(this), new Spooning(this), new Rolling(this), new Frying(this), new Building(this), new Eating(this),
    ];

    /// <summary>The lion has found it somewhere down there, and puts it up from under the counter.</summary>
    protected override async Task Bring(Thing thing)
    {
        if (thing.Parent is Spicing && thing is Portion) Alongside(Search());
        await thing.JumpOut(new(thing.Place.X, Tabletop.Back), height: 60);
        Play(Effects.DropSoft);
        if (thing is Sprayer) Alongside(Pipkin.Says(Mains.KebabRollFried, Voices.FryIt));
    }

    /// <summary>In a circus it goes round a loop first.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        const float wide = 120;
        Play(Effects.Whee, speed: 1.2f);
        layer.ScaleTo(size, 0.2f);
        layer.TurnTo(360, 0.5f, ease: Ease.Linear);
        await layer.MoveAlong([.. new Vector2[] { new(wide, wide), new(0, 2 * wide), new(-wide, wide), default }.Select(way => place + way)], 0.5f);
        layer.Turn = 0;
    }

    /// <summary>It stands on end behind his ears, as soon as it is large enough.</summary>
    internal Image Mane(Palette colour) =>
        new(Guest, Pictures.SingedMane.Recoloured(Palette.Iron, colour), 0, 20, 470, order: -1) { Scale = new(0.6f), LetsPressesThrough = true };

    /// <summary>What fire does to a mane: pouf!</summary>
    internal Image[] Singe()
    {
        var mane = Mane(Palette.Iron);
        mane.ScaleTo(1, 0.4f, ease: Ease.Back);
        return [mane, new(Guest, Pictures.Soot, 0, 95, 330, order: 3) { LetsPressesThrough = true }];
    }

    /// <summary>He dives for it, and throws out whatever else is down there. First his paw comes up again, then he himself, each time a little later.</summary>
    async Task Search()
    {
        Alongside(Hideout.Hide(Guest, deep: 85, seconds: 1.1f + 0.5f * ++searches));
        Alongside(InARow(Finds.Take(2 * searches), 0.18f, ThrowOut));
        await Guest.Right.Raise(190, 90, 0.2f);
        await After(0.6f);
        await Guest.Right.DrawBack();
    }

    /// <summary>Up it flies beside him, over and over, and falls behind the counter again.</summary>
    async Task ThrowOut(Picture find)
    {
        var (side, low) = (Loop.Random.Next(2) * 2 - 1, Hideout.Height(520));
        var x = Guest.Position.X + 215 * side;
        var thing = new Image(Hideout, find, x, low, find.WidthIn(170)) { LetsPressesThrough = true };
        Play(Effects.Pop, speed: 0.9f + 0.2f * Loop.Random.NextSingle());
        thing.TurnTo(540, 0.9f, ease: Ease.Linear);
        await thing.JumpTo(new(x + side * Loop.Random.Next(0, 190), low), 740, 0.9f).AndGone();
    }

    /// <summary>Something clatters where he looks for the next one.</summary>
    protected override void Taken(Thing thing) => Play(Effects.DropPlate, speed: 0.75f);

    /// <summary>The burger is eaten. But this is a circus, and there is one for everybody.</summary>
    protected override async Task Finale()
    {
        StandIn.IsVisible = false;
        Play(Effects.DrumRoll);
        await cannonade.Begin();
    }

    /// <summary>From the ring.</summary>
    protected override View PartyView { get; } = new(-330, new(1.45f), 1);
    protected override Tasting Taste(Thing treat) => new Cannonade.Aiming(cannonade);
    /// <summary>Again nobody asks where the lion is.</summary>
    protected internal override Task LastBite() => cannonade.Misfire(StandIn);

    /// <summary>
    /// What came down last was only the top: below that bun there is a burger as high as the tent. On the next one horses of kebab go round, and the third is what every cannon
    /// aims at.
    /// </summary>
    protected internal override Thing ServeAfters(int time) => cannonade.Uncover(great.InTurn(time));
}
