namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The apple is needed for a pie, so its worm moves house. The rabbit carries his suitcase, and is paid in pie.</summary>
public sealed class ApplePieGame : Game
{
    public ApplePieGame(App app) : base(app, Backgrounds.WinterKitchen, Faces.Rabbit, Vessels.PlateBlue, 780)
    {
        Pie = new(this) { IsVisible = false };
        Suitcase = new(this, Pictures.Suitcase, width: 130, order: 2) { IsVisible = false };
        Wages = new(this);
    }

    internal Pie Pie { get; }
    internal Image Suitcase { get; }
    internal Wages Wages { get; }
    protected internal override bool IsSecondHelping => true;
    public override string EventName => "Pie";
    protected internal override Picture[] Wrapping => [Pictures.Dish, Pictures.DishWall, Pictures.Crumbs];
    protected override Panel[] LayTables() =>
    [
        new Kneading(this), new Lining(this) { IsFollowedByBreak = false }, new Moving(this),
        new Filling(this) { IsFollowedByBreak = false }, new Latticing(this) { IsFollowedByBreak = false },
        new Baking(this), new Eating(this) { IsFollowedByBreak = false }, new Payment(this, Faces.Fox, Sweets.GingerbreadDecorated),
    ];

    /// <summary>She is the porter, and sets it down. Her wages are due later, in pie.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>It creaks like a full suitcase.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak, speed: 0.6f);
}
