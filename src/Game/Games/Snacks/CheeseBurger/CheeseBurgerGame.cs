namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>A burger that drips with cheese, for a penguin who has never chewed in his life.</summary>
public sealed class CheeseBurgerGame : Game
{
    public CheeseBurgerGame(App app) : base(app, Backgrounds.ChromeDiner, Faces.Penguin, Vessels.PlateWhite, 560) =>
        (Gullet, Burger) = (new(Guest), new(Dish, 0, 20, 380));

    internal static Ware SundaeDish { get; } = Ware.Small(Palette.Pink, Pictures.SundaeDishFront);
    internal Gullet Gullet { get; }
    internal Stack Burger { get; }
    /// <summary>What the child chose.</summary>
    internal Patty Patty { get; set; } = Patty.All[0];

    public override string EventName => "Cheese Burger";
    protected override Panel[] LayTables() => [new Frying(this), new Slicing(this), new Building(this), new Feeding(this)];

    /// <summary>The penguin can't wait. He drums on the counter, and with every beat it hops nearer.</summary>
    protected override Task Bring(Thing thing) => thing.HopIn(hops: 4, height: 55, each: _ =>
    {
        Play(Effects.KnockOnce);
        Alongside(Guest.Hop(14, 0.14f));
    });

    /// <summary>It still trembles.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Shudder);

    protected override async Task Finale()
    {
        Stored.Set("Level", 1);
        await Gullet.Digest();
    }
}
