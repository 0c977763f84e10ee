namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Chicken in a fiery marinade, grilled between the tents, for a panda who says that nothing is too hot for him.</summary>
public sealed class BarbecueGame : Game
{
    internal static readonly Palette Fiery = Palette.Orange;
    /// <summary>With a branch for a handle.</summary>
    internal static readonly Ware Jar = new(Appliances.BlenderJarBack, Appliances.BlenderJarFront.Recoloured(Palette.Plum, Palette.Crust), Appliances.BlenderFill);
    // A leaf looks out on every side of the chicken.
    static readonly (float X, float Y, float Turn)[] bed = [(0, 110, 0), (-265, 85, 65), (265, 85, -65), (-110, 20, 140), (130, 20, -140)];

    readonly Campfire campfire;

    public BarbecueGame(App app) : base(app, Backgrounds.ForestClearing, Faces.Panda, Vessels.PlatterTeal, 860)
    {
        Treat = campfire = new(this) { IsVisible = false };
        foreach (var (x, y, turn) in bed) _ = new Image(Dish, Vegetables.LettuceLeaf, x, y, 240) { Turn = turn, Scale = new(1, 0.8f), LetsPressesThrough = true };
        Breasts = [new(Dish), new(Dish)];
    }

    internal Breast[] Breasts { get; }
    /// <summary>The marinade, and later the chicken in it.</summary>
    internal Vessel Bowl { get; set; } = null!;
    /// <summary>What the child chose to drink.</summary>
    internal Vessel Glass { get; set; } = null!;
    /// <summary>In the glass: one for each drink that the child has tried.</summary>
    internal List<Image> Straws { get; } = [];

    /// <summary>Who camps here has brought one, and it cuts a neat pattern.</summary>
    protected internal override Craft Blade { get; } = Craft.Cutting with { Picture = Pictures.Racket, Width = 200, Noise = Effects.Twang };

    public override string EventName => "Bar BQ";
    protected override Panel[] LayTables() => [new Blending(this), new Marinating(this), new Grilling(this), new Serving(this), new Eating(this)];

    /// <summary>It skips in as if the table were red-hot. Not hot at all, says the panda.</summary>
    protected override async Task Bring(Thing thing)
    {
        await thing.HopIn(hops: 4, height: 80, each: _ => Play(Effects.Squeak));
        Guest.ShakeHead();
    }

    protected override void Taken(Thing thing) => Play(Effects.Sigh);

    protected internal override Picture[] Refills => [Pictures.ToastedMarshmallow];

    /// <summary>Its lantern comes down with it, and goes up again.</summary>
    protected internal override Task Deliver(Bit piece, Vector2 place, float seconds) => piece.RideTo(place, Pictures.Lantern, 190, above: 0, high: 40, seconds);

    /// <summary>Nobody is too full for a marshmallow, as long as there are any.</summary>
    protected override Tasting Taste(Thing treat) => new Encore(campfire.Marshmallows, friend => campfire.Toast(friend, needsNone: friend == Guest));

    protected override async Task Finale()
    {
        Pipkin.SlideTo(-620, 0.3f);
        await campfire.DropIn();
        campfire.Light();
    }

    /// <summary>Not hot at all, says the panda, and then he has to burp.</summary>
    protected internal override async Task LastBite()
    {
        Guest.HoldBreath(0.7f);
        Guest.Shake(10, 0.7f);
        Play(Effects.Kettle);
        await After(0.7f);
        Play(Effects.Burp);
        Guest.OpenMouth(0.9f);
        var flame = new Image(this, Interface.Flame, width: 150, order: Layers.Controls - 2) { Position = Guest.Mouth, Turn = -75, Scale = new(0.2f), LetsPressesThrough = true };
        flame.ScaleTo(2.2f, 0.5f);
        Alongside(Pipkin.Duck());
        await flame.MoveTo(Guest.Mouth - new Vector2(250, 20), 0.5f);
        await flame.ScaleTo(0, 0.3f).AndGone();
        Alongside(Guest.Left.Raise(-20, -70));
        await Guest.Right.Raise(20, -70);
        await After(0.5f);
        Guest.LayDownPaws();
        await campfire.GoOut();
        Pipkin.Cheer(2);
    }
}
