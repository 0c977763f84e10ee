namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A burger with five kebabs in it, and a fox who is suddenly missing.</summary>
public sealed class KebabBurgerGame : Game
{
    /// <summary>With as many lamps as a merry-go-round.</summary>
    internal static Ware FairBowl { get; } = Ware.Bowl(Palette.Honey, Pictures.FairBowlFront);
    readonly SpinningPlates plates;
    int searches;

    public KebabBurgerGame(App app) : base(app, Backgrounds.FairAtDusk, Faces.Fox, Vessels.PlateBlue, 720)
    {
        Hideout = new(this);
        Kebabs = KebabTable.Lay(Dish);
        Burger = new(this);
        Treat = plates = new(this);
        StandIn = new(this);
    }

    internal Hideout Hideout { get; }
    internal Food[] Kebabs { get; }
    internal Burger Burger { get; }
    internal StandIn StandIn { get; }

    protected override bool HasBreaks => false;
    protected override Panel[] LayTables() =>
    [
        new Grinding(this), new Spicing(this), new Spooning(this), new Rolling(this), new Frying(this), new Building(this), new Eating(this),
    ];

    /// <summary>The fox has found it somewhere down there, and puts it up from under the counter.</summary>
    protected override async Task Bring(Thing thing)
    {
        if (thing.Parent is Spicing && thing is Portion) Alongside(Search());
        await thing.JumpOut(new(thing.Place.X, Tabletop.Back), height: 60);
        Play(Effects.DropSoft);
        if (thing.Name == Pantry.OilBottleOpen.Name) Alongside(Pipkin.Says(Mains.KebabRollFried, Voices.FryIt));
    }

    /// <summary>At a fair it goes round a loop first.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        const float wide = 120;
        Play(Effects.Whee, speed: 1.2f);
        layer.ScaleTo(size, 0.2f);
        layer.TurnTo(360, 0.5f, ease: Ease.Linear);
        await layer.MoveAlong([.. new Vector2[] { new(wide, wide), new(0, 2 * wide), new(-wide, wide), default }.Select(way => place + way)], 0.5f);
        layer.Turn = 0;
    }

    /// <summary>He dives for it. First his paw comes up again, then he himself, each time a little later.</summary>
    async Task Search()
    {
        Alongside(Hideout.Hide(Guest, deep: 230, seconds: 1.1f + 0.5f * ++searches));
        await Guest.Right.Raise(190, 90, 0.2f);
        await After(0.6f);
        await Guest.Right.DrawBack();
    }

    /// <summary>Something clatters where he looks for the next one.</summary>
    protected override void Taken(Thing thing) => Play(Effects.DropPlate, speed: 0.75f);

    /// <summary>One more is served, for all, and two plates spin beside it.</summary>
    protected override async Task Finale()
    {
        Burger.Stack.ServeOn(plates, 10);
        Alongside(StandIn.GoDown());
        await plates.PopUp();
        foreach (var friend in Friends) Alongside(plates.Add(friend));
    }

    protected override IEnumerable<Thing> Food => [Burger.Stack];

    protected internal override Task HandOver(Thing mouthful, Character friend)
    {
        Alongside(plates.Add(friend));
        return base.HandOver(mouthful, friend);
    }

    /// <summary>Nothing is left, and again nobody asks where the fox is. Only his plate stands there... crunch! He has eaten that, too.</summary>
    protected internal override async Task LastBite()
    {
        await plates.Tumble();
        Alongside(Hideout.Swallow(Guest, 0.25f));
        await StandIn.ComeUp(0);
        await After(0.5f);
        StandIn.LoseEar();
        Pipkin.Glance(StandIn.Place, 2);
        await After(0.8f);
        Guest.Position = Guest.Position with { X = 270 };
        await StandIn.GiveBack();
        await Guest.Munch();
        Play(Effects.Burp);
        Guest.Cheer();
    }
}
