namespace Pipkin.Games.Desserts.ApplePie;

/// <summary>The apple is needed for a pie, so its worm moves house. A hedgehog carries his suitcase, and is paid in pie.</summary>
public sealed class ApplePieGame : Game
{
    /// <summary>Whoever arrives up here has come in it.</summary>
    internal static Ware Gondola { get; } = Ware.Bowl(Palette.Crust, Pictures.GondolaFront);
    /// <summary>The worm lends his hat for the apples.</summary>
    internal static Ware Hat { get; } = Ware.Bowl(Palette.Chocolate, Pictures.HatBowlFront) with { Fill = Pictures.HatFill };
    /// <summary>Where the hedgehog has the suitcase.</summary>
    internal static readonly Vector2 AtHisSide = new(-185, -165);
    /// <summary>All that the worm has.</summary>
    internal static readonly Picture[] Belongings = [Pictures.Toothbrush, Pictures.Suitcase, Sweets.GingerbreadDecorated];
    readonly Inside inside;

    public ApplePieGame(App app) : base(app, Pictures.MountainStation, Faces.Hedgehog, Vessels.PlateBlue, 780)
    {
        Pie = new(this) { IsVisible = false };
        Suitcase = new(this, Pictures.Suitcase, width: 130, order: 2) { IsVisible = false };
        inside = new(this);
        _ = new Onlooker(Wall!, Pictures.Owl, -150, 262, 104, Effects.Yawn);
        var house = new Collage("apple house", Sweets.AppleRed.Size, [(Sweets.AppleRed, 0, 0, Sweets.AppleRed.Size.X), (Pictures.AppleHouse, 0, 0, Sweets.AppleRed.Size.X)]);
        House = new(Wall!, house, 30, 50, 170, Effects.Squeak);
    }

    /// <summary>The apple, as it is seen from afar: in its windows there is light.</summary>
    internal Onlooker House { get; }
    internal Pie Pie { get; }
    internal Image Suitcase { get; }
    protected override bool IsSecondHelping => true;
    protected internal override Picture[] Wrapping => [Pictures.GreatDish];
    protected internal override Picture? Herald => Pictures.Worm;
    public override string EventName => "Pie";
    protected override Outfit Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Crust);
    protected override Tasting Taste(Thing treat) => inside;
    protected override Panel[] LayTables()
    {
        Worm? lodger = null;
        var payment = new Payment(this, Faces.Fox, Belongings[^1])
            { Backdrop = Pictures.Morning, Money = Pictures.Stamp, Taking = (_, taken) => lodger!.Unpack(Belongings[taken]) };
        lodger = new(new Thing(payment, 725, 81, order: 5) { Scale = new(0.85f) }, 0, 0) { IsOut = true };      // in the window of the till
        return
        [
            new Kneading(this), new Lining(this) { IsFollowedByBreak = false }, new Moving(this),
            new Filling(this) { IsFollowedByBreak = false }, new Latticing(this) { IsFollowedByBreak = false },
            new Baking(this), new Eating(this) { IsFollowedByBreak = false }, payment,
        ];
    }

    /// <summary>It smells so good that they jump right into it.</summary>
    protected override async Task Finale()
    {
        await InARow(Friends, 0.15f, async friend =>
        {
            friend.IsOnItsFeet = false;
            friend.ScaleTo(0.15f, 0.5f);
            await friend.JumpTo(Pie.Place, 300, 0.5f);
            friend.IsVisible = false;
            Play(Effects.ButterPlop);
            Pie.Squash(0.1f);
        });
        Wall!.Picture = Pictures.Morning;
        Dish.ScaleTo(3.5f * Dish.Scale, 0.35f, ease: Ease.In);
        await After(0.35f);
        Dish.IsVisible = false;
        Treat = inside.Pie;
        inside.Pie.IsVisible = true;
        await Task.WhenAll(Friends.Index().Select(friend => inside.Enter(friend.Item, friend.Index)));
    }

    protected internal override Task LastBite() => inside.GetThrough();

    /// <summary>Who lives there has just baked, too. In his pie somebody takes a bath. Then there are baked apples, and the mountain with its station, all of cake.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        const float wide = 1080, high = -258;
        if (time == 0) inside.MeetLandlord();
        var dish = Serve(Pictures.GreatDish.Recoloured(Palette.Coral, Pie.Colour), 0, high, wide, order: 2);
        var (food, y) = (time % 3) switch { 0 => (Pictures.GreatPie, 0), 1 => (Pictures.GreatApples, 57), _ => (Pictures.GreatMountain, 94) };
        _ = new Image(dish, food, 0, y, wide, order: 1);
        dish.WhenTouched = inside.Unpack;
        return dish;
    }

    /// <summary>He is the porter, and sets it down. His wages are due later, in pie.</summary>
    protected override Task Bring(Thing thing) => Guest.ArmTowards(thing.Place).Bring(thing);

    /// <summary>It creaks like a full suitcase.</summary>
    protected override void Taken(Thing thing) => Play(Effects.Squeak, speed: 0.6f);
}
