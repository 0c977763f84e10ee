namespace Pipkin.Games.Snacks.ClubSandwich;

/// <summary>A mountain of a sandwich, and a cow who wants to plant her flag on it.</summary>
public sealed class ClubSandwichGame : Game
{
    /// <summary>Of Pipkin: white, steep, and full of snow.</summary>
    internal static readonly Vector2 HatTop = new(12, 250);
    static readonly Vector2 deep = new(10, -560);    // in the snow
    static readonly Picture rye = Pictures.Peak.Recoloured(Palette.Crust, Palette.Brownie).Recoloured(Palette.Butter, Palette.Vanilla);
    static readonly Picture[] afters = [Range("range", Pictures.Peak, rye), Pictures.Chalet, Pictures.IceCreamMountain];
    static readonly Collage marmot = new("warm marmot", Pictures.Marmot, Pictures.Blanket);
    readonly Image flag;
    readonly Onlooker cabin;
    Mountain? mountain;
    Thing? burrow;                                   // who lives in what they eat

    public ClubSandwichGame(App app) : base(app, Backgrounds.AlpineSummit, Faces.Cow, Pictures.Sledge, 660)
    {
        (flag, Alps) = (new(Guest, Sweets.FlagRed, 120, -60, 130) { IsVisible = false, LetsPressesThrough = true }, new(Wall!));
        cabin = new(Wall!, Pictures.CableCar, 200, 321, 165, Effects.OvenDing) { Order = 2 };
    }

    /// <summary>A great mountain between two smaller ones.</summary>
    static Collage Range(string name, Picture peak, Picture other) => new(name, new(1900, 870), (peak, 0, 0, 1010), (other, -640, -160, 620), (other, 620, -175, 600));

    internal Alps Alps { get; }
    /// <summary>From so far away that something may be a mountain.</summary>
    protected override View PartyView => new(-300, new(1.45f), 0.74f);
    protected internal override Spot PlaceAtParty(int friend) => new((2 * friend - 1) * Mountain.Beside, Mountain.Start);
    protected override Outfit? Outfit => new(Pictures.PipkinClothes, Pictures.PipkinHat, Palette.Butter);
    protected internal override Picture? Herald => Pictures.Marmot;
    public override string EventName => "Club Sandwich";
    protected override Panel[] LayTables() => [new Slicing(this), new Stacking(this)];

    /// <summary>The cow hauls it up on her rope.</summary>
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

    /// <summary>It needs no sledge now. Whoever wants to eat it has to climb.</summary>
    protected override async Task Finale()
    {
        var sandwich = Dish.Children.OfType<Stack>().First();
        mountain = new(this, sandwich);
        Treat = mountain.Rock;
        Dish.IsVisible = cabin.IsVisible = false;    // there is no room for three gondolas
        Play(Effects.KnockOnce, speed: 0.6f);
        mountain.Rock.Position = new(0, -1000);
        Alongside(mountain.Rock.MoveTo(0, 0, 0.6f, ease: Ease.Back));
        mountain.HangUp(Pipkin, Palette.Leaf);
        mountain.HangUp(Guest, Palette.Red);
        await After(0.4f);
    }

    protected override Tasting Taste(Thing treat) => mountain!;

    /// <summary>This mountain is gone, and up here it snows.</summary>
    protected internal override async Task LastBite()
    {
        await PlantFlag(Guest, new(200, -40));       // she saves it
        await mountain!.Topple();
        _ = new Particles(this, Sprays.Falling(Interface.Snowflake) with { Width = (50, 25) }, 0, 560, Layers.Friends) { Flows = true };
        Guest.Cheer(3);
    }

    /// <summary>Snow? It is cheese, and it melts on a whole range of toast, and then on a chalet. The highest mountain is the sweetest.</summary>
    protected internal override Thing ServeAfters(int time)
    {
        Play(Effects.KnockOnce, speed: 0.6f);
        burrow?.MoveTo(deep, 0.3f);
        return Serve(afters.InTurn(time), 30, -85, 1900, Layers.Friends - 1);
    }

    /// <summary>Who gnaws at a mountain finds who lives in it, and has just got up, with a blanket of cheese.</summary>
    protected internal override void ShareAfters(Bites rest, int mouthful)
    {
        const float step = 48;
        const int up = 11;
        if (burrow is null)
        {
            burrow = new(this, deep.X, deep.Y, Layers.Friends - 2);
            _ = new Onlooker(burrow, marmot, 0, 0, 520, Effects.Squeak);
        }
        burrow.MoveTo(deep + new Vector2(0, step * Math.Min(mouthful, up)), 0.4f, ease: Ease.Back);
    }
}
