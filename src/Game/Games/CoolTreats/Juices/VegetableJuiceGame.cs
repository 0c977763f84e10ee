namespace Pipkin.Games.CoolTreats.Juices;

/// <summary>
/// Juice that crunches, and makes muscles: a rabbit can't carry her pumpkin home, and Pipkin drinks up the last drops. Whatever gets some of it grows, moles
/// and vegetables, too.
/// </summary>
public sealed class VegetableJuiceGame : JuiceGame
{
    const float RabbitSize = 0.75f, UnderRabbit = 477;
    const float Round = 150, Low = -365;             // her paws lie there on her pumpkin
    // A plank lies behind the beds: somebody's paws need something to rest on.
    static readonly Picture garden = new Collage("vegetable garden", new(1920, 1080), (Backgrounds.VegetableGarden, 0, 0, 1920), (Pictures.Beds, 0, 0, 1920));
    static readonly (Juice Juice, float Turn)[] vegetables =
    [
        (new(Vegetables.Carrot, Palette.Orange), -90), (new(Vegetables.Celery, Palette.Lettuce), -90), (new(Vegetables.Beetroot, Palette.Berry), -90),
        (new(Vegetables.Tomato, Palette.Red), 0), (new(Vegetables.Spinach, Palette.Leaf), 0), (new(Vegetables.CapsicumYellow, Palette.Honey), 0),
    ];
    /// <summary>There is as much below the meadow as above it.</summary>
    static readonly View meadow = new(40, Vector2.One, 0.66f);
    const float Growing = 1.2f, Largest = 1.4f;      // each time that one has been pulled out, and in the end
    static readonly Ware jug = Ware.Glass with { Back = Pictures.JugBack, Front = Pictures.JugFront };
    readonly Muscle muscle;
    readonly Image pumpkin;
    Item? mushroom, carrot;
    readonly Character[] neighbours;
    Valley? valley;

    public VegetableJuiceGame(App app) : base(app, garden, Faces.Rabbit, jug, isThick: true)
    {
        _ = new Image(Glass, Pictures.JugHandle, 115, -14, 77, order: -2);
        var (half, high) = (Glass.Extent.X, Glass.Extent.Y);
        Finery[Trimming.Straw] = new(Glass, -0.4f * half, 0.31f * high, 2.2f * high, order: -1) { Turn = 9 };
        Finery[Trimming.Slice] = new(new Afloat(Glass, order: -1), 0, high, 1.4f * high) { Sheds = old => Guest.Swallow(old) };
        Finery[Trimming.Top] = new(new Afloat(Glass, 0.6f * half, order: -1), 0, 0.75f * high, high) { Turn = -20 };
        pumpkin = new(Guest, Vegetables.Pumpkin, 0, -316, 410, order: 1);       // her paws are before it, and her coat ends above it
        (Guest.Scale, Guest.Position) = (new(RabbitSize), new(680, -60 + RabbitSize * UnderRabbit));
        muscle = new(Pipkin);
        neighbours = [.. new[] { Faces.Hedgehog, Faces.Raccoon }.Select(face => new Character(this, face, 0, 0, 330, Layers.Friends) { IsVisible = false })];
        Soil = new(this, Sprays.Chips(Pictures.Earth), order: Layers.Controls - 2);
        Barbell = new(Guest);
        Guest.Left.Bend = Guest.Right.Bend = Arm.Free;      // no counter hides her sleeves
        Guest.Left.Lift(-Round, Low);
        Guest.Right.Lift(Round, Low);
    }

    protected override Outfit Outfit { get; } = new(Juices.Pictures.MinerClothes, Juices.Pictures.MinerHat, Palette.Butter, Palette.Orange);
    protected internal override Picture Herald => Juices.Pictures.Mole;
    public override string EventName => "Vegetable Juice";
    protected internal override Picture[] Ornaments => [jug.Back, jug.Front, Pictures.JugHandle];
    internal override JuiceMachine MachineOn(Panel panel) => new Treading(panel, this);
    internal override float Lookout => -560;
    internal Barbell Barbell { get; }
    /// <summary>Flies wherever something is pulled out of the ground.</summary>
    internal Particles Soil { get; }
    protected override Panel[] LayTables() => [new Pressing(this), new Plucking(this)];

    internal override View Outlook => meadow;

    /// <summary>The earth is cut open: they have their leaves in the sun, and their roots in the ceiling of the moles.</summary>
    internal override (Image, Juice)[] LayOut(Panel panel)
    {
        _ = new Image(panel, Juices.Pictures.MoleHall, width: 1920, order: -9) { IsFixed = true };
        (mushroom, carrot) = (new(panel, Vegetables.Mushroom, -395, 82, 80), new(panel, Vegetables.Carrot, -300, 74, 130));
        return [.. vegetables.Select((vegetable, i) => ((Image)new Item(panel, vegetable.Juice.Whole, (i < 3 ? -1 : 1) * (365 + i % 3 * 185), -40,
            vegetable.Turn == 0 ? 150 : 225) { HasShadow = false, Turn = vegetable.Turn }, vegetable.Juice))];
    }

    /// <summary>Out of the ceiling with it, and earth comes down, too.</summary>
    internal override Invitation<Image> Taken(Choice<Image> things) => things.Flung(new(0, -140));

    internal override void PutBack(Image thing)
    {
        if (thing.Home is not var (ceiling, place)) return;
        Play(Effects.Pop);
        thing.PutOn(ceiling, place.X, place.Y);
        thing.Home = null;
        thing.Scale = new(MathF.Min(Largest, Growing * thing.FullScale.X));        // it has had some, too
        Soil.Burst(10, thing.Place);
    }

    /// <summary>He licks up the last drops. A mushroom, a carrot, and then the pumpkin, rabbit and all!</summary>
    internal override async Task Celebrate(Juice juice)
    {
        Alongside(Tug());
        Pipkin.GrowTo(meadow.Friend * (1 + 0.06f * Stripes.Count));
        await Lick(Interface.JuiceDrop.Recoloured(Palette.Berry, juice.Colour));
        if (Stripes.Count == 1) await muscle.Lift(mushroom!, new(0, 23), Effects.Tick);
        else if (Stripes.Count == 2) await muscle.Lift(carrot!, new(0, 32), Effects.DropSoft);
        else await LiftRabbit(isThrown: Stripes.Count > 3);
    }

    Task LiftRabbit(bool isThrown) => muscle.Lift(Guest, Guest.Scale * new Vector2(93, UnderRabbit - 113), Effects.DropPlate, isThrown);

    async Task Lick(Picture look)
    {
        for (var i = 0; i < 2; i++)
        {
            var from = Glass.ToScene(0, Glass.Extent.Y) + new Vector2(0, 20);
            await Pipkin.Swallow(new Image(this, look, from.X, from.Y, 44, Layers.Controls), 15, 0.19f);
        }
    }

    /// <summary>For once she puts her pumpkin down, and everybody is off into a hole of his own.</summary>
    protected override async Task Finale()
    {
        Barbell.PutDown();
        pumpkin.FadeTo(0, 0.2f);
        Guest.Left.Bend = Guest.Right.Bend = Arm.Usual;
        Guest.LayDownPaws(0);
        valley = new(this, Friends);
        Treat = valley.Ground;
        Treat.Position = new(0, -1100);
        Play(Effects.WhooshIn);
        await Treat.MoveTo(0, 0, 0.5f, ease: Ease.Out);
    }

    protected override Picture PartyPlace => Juices.Pictures.Valley;
    protected override Character[] Friends => [Pipkin, Guest, .. neighbours];
    protected internal override Spot PlaceAtParty(int friend) => valley!.PlaceOf(friend);
    protected override Tasting Taste(Thing treat)
    {
        valley!.ShowRoots();
        return valley;
    }

    /// <summary>She strains at her pumpkin, which doesn't move.</summary>
    async Task Tug()
    {
        Play(Effects.Squeak);
        await pumpkin.Wobble(5, 0.5f);
        Play(Effects.DropPlate);
    }

    internal Task Hold() => Task.WhenAll(Guest.Left.Raise(-Round, Low), Guest.Right.Raise(Round, Low));

    /// <summary>They are giants now, and carry the meadow. With each touch they toss it, and jug and moles fly up.</summary>
    protected internal override async Task LastBite()
    {
        Glass.Empty();
        Stripes.IsVisible = false;
        await valley!.BurstOut();
        foreach (var thing in (Thing[])[valley.Ground, .. Friends]) thing.WhenTouched = valley.Toss;
        valley.Toss();
        await After(0.8f);
    }

    protected internal override Thing ServeAfters(int time) => valley!.Serve(time);
    protected internal override void ShareAfters(Bites rest, int mouthful) => valley!.Lighten(rest, mouthful);
}
