namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The apple is needed for a pie, so its worm moves house. The rabbit carries his suitcase, and is paid in pie.</summary>
public sealed class ApplePieGame : Game
{
    /// <summary>It matches the suitcase.</summary>
    internal static Ware TravelBowl { get; } = Ware.Bowl(Palette.Crust, Pictures.TravelBowlFront);
    /// <summary>Where the rabbit has the suitcase.</summary>
    internal static readonly Vector2 AtHerSide = new(-185, -165);
    static readonly Picture[] luggage = [Pictures.Toothbrush, Pictures.Suitcase, Sweets.GingerbreadDecorated];

    public ApplePieGame(App app) : base(app, Backgrounds.WinterKitchen, Faces.Rabbit, Vessels.PlateBlue, 780)
    {
        Pie = new(this) { IsVisible = false };
        Suitcase = new(this, Pictures.Suitcase, width: 130, order: 2) { IsVisible = false };
        Wages = new(this);
    }

    internal Pie Pie { get; }
    internal Image Suitcase { get; }
    internal Wages Wages { get; }
    protected override Picture Lid { get; } = new Collage("shut case", new(600, 370),
        (Pictures.CaseFront, 0, -67, 600), (Pictures.CaseLid, 0, 105, 600), (Pictures.Clasp, -160, 33, 96), (Pictures.Clasp, 160, 33, 96));
    public override string EventName => "Pie";
    protected internal override Picture[] Wrapping => [Pictures.Dish, Pictures.DishWall];

    protected override Panel[] LayTables()
    {
        Worm? lodger = null;
        var payment = new Payment(this, Faces.Fox, luggage[^1]) { Taking = (_, taken) => lodger!.Unpack(luggage[taken]) };
        lodger = new(new Thing(payment, 725, 81, order: 5) { Scale = new(0.85f) }, 0, 0) { IsOut = true };      // in the window of the till
        return
        [
            new Kneading(this), new Lining(this) { IsFollowedByBreak = false }, new Moving(this),
            new Filling(this) { IsFollowedByBreak = false }, new Latticing(this) { IsFollowedByBreak = false },
            new Baking(this), new Eating(this) { IsFollowedByBreak = false }, payment,
        ];
    }

    /// <summary>Whose is that, so large? It goes by itself, with heavy steps.</summary>
    protected internal override async Task Uncover(Image cover)
    {
        for (var step = 1; step <= 3; step++)
        {
            await cover.JumpTo(cover.Position + new Vector2(step * 250, -step * 350), 60, 0.3f);
            Play(Effects.Squeak, speed: 0.6f);
        }
    }

    /// <summary>The dish is free again, and the worm knows what for.</summary>
    protected internal override async Task LastBite()
    {
        await new Bath(Dish) { Position = new(0, 70) }.PopUpAnew();
        Play(Effects.Splash);
        await After(1);
    }

    /// <summary>She is the porter, and sets it down. Her wages are due later, in pie.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>It creaks like a full suitcase.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak, speed: 0.6f);
}
