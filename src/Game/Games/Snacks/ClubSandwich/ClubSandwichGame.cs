namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A mountain of a sandwich, and a penguin who wants to plant his flag on it.</summary>
public sealed class ClubSandwichGame : Game
{
    /// <summary>Of Pipkin: white, steep, and full of snow.</summary>
    internal static readonly Vector2 HatTop = new(12, 250);
    static readonly Vector2 feather = new(112, 200);             // where others wear one in their hats
    readonly Image flag;

    public ClubSandwichGame(App app) : base(app, Backgrounds.AlpineSummit, Faces.Penguin, Pictures.Sledge, 660)
    {
        (flag, Alps) = (new(Guest, Sweets.FlagRed, 120, -60, 130) { IsVisible = false, LetsPressesThrough = true }, new(Wall!));
        _ = new Onlooker(Wall!, Pictures.CableCar, 200, 321, 165, Effects.OvenDing) { Order = 2 };
    }

    internal Alps Alps { get; }
    /// <summary>From so far away that somebody may become a mountain.</summary>
    protected override View PartyView => new(Tabletop.Back, Vector2.One, 0.7f);
    public override string EventName => "Club Sandwich";
    protected override Panel[] LayTables() => [new Slicing(this), new Stacking(this)];

    /// <summary>The penguin hauls it up on his rope.</summary>
    protected override async Task Bring(Thing thing)
    {
        Play(Effects.Squeak);
        Guest.Squash(0.12f, 0.5f);
        await thing.SwingIn(new Rope(this, Palette.Red));
        Play(Effects.DropSoft);
    }

    /// <summary>The knot slips open.</summary>
    protected override void Taken(Thing thing) => Play(Effects.WhooshOut);

    /// <summary>Over the summit it falls like a stone, and all of the mountain feels it.</summary>
    protected internal override async Task Pile(Image layer, Vector2 place, float size)
    {
        layer.ScaleTo(size, 0.15f);
        layer.TurnTo(0, 0.15f);
        await layer.MoveTo(place + new Vector2(0, 260), 0.2f);
        await layer.MoveTo(place, 0.2f, ease: Ease.In);
        Play(Effects.KnockOnce, speed: 0.7f);
        Dish.Squash(0.05f, 0.3f);
    }

    /// <summary>Somebody has been up here.</summary>
    internal async Task PlantFlag(Thing on, Vector2 at)
    {
        flag.FadeTo(1, 0.1f);                        // at the party it has fallen
        flag.PutOn(on);
        (flag.IsVisible, flag.Turn, flag.Order) = (true, 0, Layers.Surface);
        await flag.JumpTo(at, 130, 0.35f);
        Play(Effects.KnockOnce);
        flag.Wobble(16, 0.7f);
    }

    /// <summary>The less there is of the mountain, the more there is of those who eat it.</summary>
    protected internal override async Task HandOver(Thing mouthful, Character friend)
    {
        const float most = 0.98f;
        await base.HandOver(mouthful, friend);
        if (friend.Scale.Y > most) return;
        Play(Effects.Boing, speed: 1.6f - 0.6f * friend.Scale.Y);
        friend.GrowTo(1.2f * friend.Scale.Y, 0.3f);
    }

    /// <summary>Somebody is eating the summit! The penguin saves his flag, and now is the highest mountain himself.</summary>
    protected internal override Task FirstBite() => PlantFlag(Guest, feather);

    protected internal override Picture[] Refills => [Pictures.Triangle];

    /// <summary>This mountain is gone. But up here it snows, and soon there is a whole range of them, of toast, with a snowball before the highest.</summary>
    protected internal override async Task LastBite()
    {
        (float X, float Y, float Width, int Order)[] peaks = [(0, 205, 500, 2), (-205, 95, 310, 4), (205, 85, 290, 5)];
        _ = new Particles(this, Sprays.Falling(Interface.Snowflake) with { Width = (50, 25) }, Dish.Place.X, 560, Layers.Friends) { Flows = true };
        await InARow(peaks, 0.25f, peak =>
            new Image(Dish, Pictures.Triangle, peak.X, peak.Y, peak.Width, peak.Order) { IsVisible = false }.PlumpIn(Effects.ButterPlop, speed: 0.7f + 0.1f * peak.Order));
        await new Image(Dish, Sweets.IceCreamScoopVanilla, 15, 30, 170, order: 6) { IsVisible = false }.PlumpIn(Effects.ButterPlop);
        await PlantFlag(Dish, new(5, 455));
        Guest.Cheer(3);
    }
}
