namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chicken in a fiery marinade, grilled over a fire in the wood, for a blue little dragon who has never spat fire, and says that nothing is too hot for him.</summary>
public sealed class BarbecueGame : Game
{
    internal static readonly Palette Fiery = Palette.Coral;
    /// <summary>Who camps eats from white enamel.</summary>
    internal static readonly Picture Plate = Vessels.PlatterTeal.Recoloured(Palette.Teal, Palette.White);
    /// <summary>With a branch for a handle.</summary>
    internal static readonly Ware Jar = new(Appliances.BlenderJarBack, Appliances.BlenderJarFront.Recoloured(Palette.Plum, Palette.Crust), Appliances.BlenderFill);
    /// <summary>A dragon before he has eaten chili.</summary>
    static readonly Faces cold = Faces.Dragon.Dyed(Palette.Coral, Palette.Sky) with { Fur = Palette.Sky };
    static readonly Picture blanket = Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Orange);
    static readonly Picture[] afters = [Popcorn.Mountain, Pictures.GreatDrumstick, Pictures.GreatSmore];
    // A leaf looks out on every side of the chicken.
    static readonly (float X, float Y, float Turn)[] bed = [(0, 110, 0), (-265, 85, 65), (265, 85, -65), (-110, 20, 140), (130, 20, -140)];

    readonly Popcorn popcorn;

    public BarbecueGame(App app) : base(app, Backgrounds.EveningWood, cold, Plate, 860)
    {
        _ = new Onlooker(Wall!, Pictures.Owl, -240, 200, 100, Effects.Hum);
        Treat = popcorn = new(this) { IsVisible = false };
        foreach (var (x, y, turn) in bed) _ = new Image(Dish, Vegetables.LettuceLeaf, x, y, 240) { Turn = turn, Scale = new(1, 0.8f), LetsPressesThrough = true };
        Breasts = [new(Dish), new(Dish)];
    }

    internal Breast[] Breasts { get; }
    /// <summary>The marinade, and later the chicken in it.</summary>
    internal Vessel Bowl { get; set; } = null!;
    /// <summary>What the child chose to drink.</summary>
    internal Vessel Glass { get; set; } = null!;
    internal Content Drink { get; set; } = null!;
    /// <summary>In the glass: one for each drink that the child has tried.</summary>
    internal List<Image> Straws { get; } = [];

    public override string EventName => "Bar BQ";
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Red);
    protected internal override Picture? Herald => Pictures.Owl;
    protected override Panel[] LayTables() => [new Blending(this), new Marinating(this), new Grilling(this), new Serving(this), new Eating(this)];

    /// <summary>What makes a meadow a table.</summary>
    internal static void Spread(Panel panel) => _ = new Image(panel, blanket, 0, -268, 1720, order: -5) { IsFixed = true, LetsPressesThrough = true };

    /// <summary>It skips in as if the table were red-hot. Not hot at all, says the dragon.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 4, height: 80, each: _ => Play(Effects.Squeak));
        Guest.ShakeHead();
    }

    protected override void Taken(Thing thing) => Play(Effects.Sigh);

    /// <summary>His first fire! It gets as far as this place.</summary>
    internal async Task SpitFire(Vector2 place, float size)
    {
        const float seconds = 0.25f;
        var way = place - Guest.Mouth;
        Play(Effects.WhooshIn, speed: 0.8f);
        Guest.OpenMouth(2 * seconds);
        var flame = new Image(this, Interface.Flame, width: 150, order: Layers.Controls - 2)
            { Position = Guest.Mouth, Turn = -float.RadiansToDegrees(MathF.Atan2(way.X, way.Y)), Scale = new(0.2f), LetsPressesThrough = true };
        flame.ScaleTo(size, seconds);
        await flame.MoveTo(Guest.Mouth + 0.7f * way, seconds);
        Alongside(flame.ScaleTo(0, seconds).AndGone());
    }

    /// <summary>As large as half of the picture, and the meadow is far below.</summary>
    protected override View PartyView { get; } = new(-380, new(1.55f), 1);
    protected internal override Spot PlaceAtParty(int friend) => new(480, 35, 1.9f);
    protected internal override Picture[] Wrapping => [Pictures.Owl];
    protected override Tasting Taste(Thing treat) => new Encore(popcorn.Cobs, popcorn.Pop);
    protected override Task Finale() => popcorn.Come();

    /// <summary>Not hot at all, says the dragon, and then he has to burp.</summary>
    protected internal override async Task LastBite()
    {
        Guest.HoldBreath(0.5f);
        Guest.Shake(10, 0.5f);
        Play(Effects.Kettle);
        await After(0.5f);
        Play(Effects.Burp);
        Alongside(Pipkin.Duck());
        await SpitFire(popcorn.Corn, 3);
        await popcorn.Overflow();
        Alongside(popcorn.Cool());
        Pipkin.Cheer(2);
    }

    /// <summary>
    /// So hot that sugar burns: it runs over a mountain of popcorn. Then there is a drumstick as large as his hunger, and marshmallow between biscuits, still on fire. Whoever
    /// gets to the middle meets the owl, who was there before.
    /// </summary>
    protected internal override Thing ServeAfters(int time)
    {
        var dish = ServeHot(afters.InTurn(time), -150, ground: -450, high: 655, order: 1);
        _ = new Image(dish, Pictures.Owl, 0, -90, 280, order: -1);
        return dish;
    }
}
