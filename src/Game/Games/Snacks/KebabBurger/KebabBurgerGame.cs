namespace Pipkin.Games.Snacks.KebabBurger;

/// <summary>A burger with five kebabs in it, and a fox who is suddenly missing.</summary>
public sealed class KebabBurgerGame : Game
{
    /// <summary>With as many lamps as a merry-go-round.</summary>
    internal static Ware FairBowl { get; } = Ware.Bowl(Palette.Honey, Pictures.FairBowlFront);
    int searches;
    Task masquerade = Task.CompletedTask;

    public KebabBurgerGame(App app) : base(app, Backgrounds.FairAtDusk, Faces.Fox, Vessels.PlateBlue, 720)
    {
        Hideout = new(this);
        Kebabs = KebabTable.Lay(Dish);
        Treat = Burger = new(this);
        StandIn = new(this);
    }

    internal Hideout Hideout { get; }
    internal Food[] Kebabs { get; }
    internal Burger Burger { get; }
    internal StandIn StandIn { get; }

    protected override bool HasBreaks => false;
    protected internal override bool IsSecondHelping => true;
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

    /// <summary>There is another burger, and he looks out from behind it: this one, too? Then he sits down to it.</summary>
    protected override async Task Finale()
    {
        Alongside(StandIn.GoDown());
        Guest.PutOn(Burger);
        Guest.Order = 0;
        Play(Effects.Burp);
        Guest.Cheer(3);
        Burger.ScaleTo(1, 0.5f);          // what is bitten off is measured by that
        await Guest.MoveTo(90, Burger.Stack.High + 110, 0.5f, ease: Ease.Back);
        Guest.PutOn(this);
        Guest.Order = Layers.Friends;
    }

    /// <summary>Now there are two foxes, and one of them wears a chef's hat.</summary>
    protected internal override Task FirstBite()
    {
        return masquerade = DressUp();

        async Task DressUp()
        {
            await StandIn.ComeUp(Pipkin.Position.X);
            Guest.Cheer();
            await After(2);
            await StandIn.GoDown();
        }
    }

    /// <summary>Nothing is left, and again nobody asks where the fox is. Only his plate stands there... crunch! He has eaten that, too.</summary>
    protected internal override async Task LastBite()
    {
        await masquerade;                            // who is quick has eaten up by then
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
