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
    static readonly View burrow = new(-190, Vector2.One, 1);
    /// <summary>Where moles come up, one for each stripe.</summary>
    static readonly Vector2[] holes = [new(-745, -420), new(745, -430), new(-590, -290), new(850, -310), new(-880, -290)];
    /// <summary>There is one more light for each, of its colour.</summary>
    static readonly Vector2[] lamps = [new(-412, 60), new(425, 75), new(-300, 205), new(320, 215), new(-500, 190)];
    const float Growing = 1.25f, Largest = 1.5f;      // each time that one has been pulled out, and in the end
    static readonly Ware jug = Ware.Glass with { Back = Pictures.JugBack, Front = Pictures.JugFront };
    readonly Muscle muscle;
    readonly Image pumpkin;
    readonly Image[] vines;                          // up the walls of the burrow
    Panel? table;
    Item? mushroom, carrot;
    readonly Character[] neighbours;
    Valley? valley;

    public VegetableJuiceGame(App app) : base(app, garden, Faces.Rabbit, jug, isThick: true)
    {
        _ = new Image(Glass, Pictures.JugHandle, 115, -14, 77, order: -2);
        Lights = new(Wall!);
        vines = [.. new[] { -1, 1 }.Select(side => new Image(Lights, Juices.Pictures.Vine, 820 * side, 170, 330) { Scale = new(-side, 1), FillFrom = FillFrom.Bottom, Fill = 0 })];
        var (half, high) = (Glass.Extent.X, Glass.Extent.Y);
        Finery[Trimming.Straw] = new(Glass, -0.4f * half, 0.31f * high, 2.2f * high, order: -1) { Turn = 9 };
        Finery[Trimming.Slice] = new(new Afloat(Glass, order: -1), 0, high, 1.4f * high) { Sheds = old => Guest.Swallow(old) };
        Finery[Trimming.Top] = new(new Afloat(Glass, 0.6f * half, order: -1), 0, 0.75f * high, high) { Turn = -20 };
        pumpkin = new(Guest, Vegetables.Pumpkin, 0, -316, 410, order: 1);       // her paws are before it, and her coat ends above it
        (Guest.Scale, Guest.Position) = (new(RabbitSize), new(680, -60 + RabbitSize * UnderRabbit));
        muscle = new(Pipkin);
        neighbours = [.. new[] { Faces.Fox, Faces.Piglet }.Select(face => new Character(this, face, 0, 0, 330, Layers.Friends) { IsVisible = false })];
        Soil = new(this, Sprays.Chips(Pictures.Earth), order: Layers.Controls - 2);
        Barbell = new(Guest);
        Guest.Left.Bend = Guest.Right.Bend = Arm.Free;      // no counter hides her sleeves
        Guest.Left.Lift(-Round, Low);
        Guest.Right.Lift(Round, Low);
    }

    public override string EventName => "Vegetable Juice";
    protected internal override Picture[] Ornaments => [jug.Back, jug.Front, Pictures.JugHandle];
    internal override JuiceMachine MachineOn(Panel panel) => new Cruncher(panel, 0);
    internal override float Lookout => -765;
    internal Barbell Barbell { get; }
    /// <summary>In the burrow.</summary>
    Thing Lights { get; }
    /// <summary>Out of it, into the sun.</summary>
    internal void GoOut()
    {
        Backdrop = garden;
        Lights.IsVisible = false;
    }
    /// <summary>Flies wherever something is pulled out of the ground.</summary>
    internal Particles Soil { get; }
    protected override Panel[] LayTables() => [new Pressing(this), new Plucking(this)];

    internal override View Outlook => burrow;

    /// <summary>This is the rabbit's burrow: they still stick in its ceiling, with their leaves in the sun.</summary>
    internal override (Image, Juice)[] LayOut(Panel panel)
    {
        (Backdrop, table) = (Pictures.Burrow, panel);
        _ = new Image(panel, Vessels.Tablecloth.Recoloured(Palette.Coral, Palette.Lettuce), 0, -405, 1060, order: -1) { IsFixed = true, Scale = new(1, 1.1f) };
        (mushroom, carrot) = (new(panel, Vegetables.Mushroom, -470, -150, 80), new(panel, Vegetables.Carrot, -335, -156, 130));
        return [.. vegetables.Select((vegetable, i) => ((Image)new Item(panel, vegetable.Juice.Whole, (i < 3 ? -1 : 1) * (305 + i % 3 * 148), 340,
            vegetable.Turn == 0 ? 170 : 290) { HasShadow = false, Turn = vegetable.Turn }, vegetable.Juice))];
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
        var (hole, lamp) = (holes[Stripes.Count - 1], lamps[Stripes.Count - 1]);
        Alongside(new Mole(table!, hole.X, hole.Y, 230 + 45 * Stripes.Count) { IsVisible = false }.Dig());
        var light = new Thing(Lights, lamp.X, lamp.Y) { IsVisible = false };
        _ = new Image(light, Interface.Glow, 0, -20, 480) { LetsPressesThrough = true };
        _ = new Image(light, Juices.Pictures.Lantern.Recoloured(Palette.Sky, juice.Colour), 0, 170, 170, order: 1);
        Alongside(light.PopUp());
        foreach (var vine in vines) vine.FillTo(Stripes.Count / 3f, 1);
        Alongside(Tug());
        Pipkin.GrowTo(1 + 0.05f * Stripes.Count);
        await Lick(Interface.JuiceDrop.Recoloured(Palette.Berry, juice.Colour));
        if (Stripes.Count == 1) await muscle.Lift(mushroom!, new(0, 23), Effects.Tick);
        else if (Stripes.Count == 2) await muscle.Lift(carrot!, new(0, 32), Effects.DropSoft);
        else await LiftRabbit(isThrown: Stripes.Count > 3);
    }

    Task LiftRabbit(bool isThrown) => muscle.Lift(Guest, new(70, RabbitSize * UnderRabbit - 85), Effects.DropPlate, isThrown);

    async Task Lick(Picture look)
    {
        for (var i = 0; i < 2; i++)
        {
            var from = Glass.ToScene(0, Glass.Extent.Y) + new Vector2(0, 20);
            await Pipkin.Swallow(new Image(this, look, from.X, from.Y, 44, Layers.Controls), 15, 0.35f);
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
    protected override Tasting Taste(Thing treat) => valley!;

    /// <summary>She strains at her pumpkin, which doesn't move.</summary>
    async Task Tug()
    {
        Play(Effects.Squeak);
        await pumpkin.Wobble(5, 0.5f);
        Play(Effects.DropPlate);
    }

    internal Task Hold() => Task.WhenAll(Guest.Left.Raise(-Round, Low), Guest.Right.Raise(Round, Low));

    /// <summary>They are giants now, and carry the meadow. The jug on it is full again, of carrots, and a carrot stirs that.</summary>
    protected internal override async Task LastBite()
    {
        Glass.Empty();
        Stripes.IsVisible = false;
        await valley!.BurstOut();
        var juice = new Stripes(Glass, isThick: true);
        for (var i = 0; i < 3; i++) Alongside(juice.Add(Palette.Orange));
        var spoon = new Image(Glass, Vegetables.Carrot, -22, 75, 330, order: -1) { Turn = -78, IsVisible = false };
        await spoon.PopUp();
        foreach (var mole in valley.Moles) mole.Cheer();
        await spoon.Wobble(9, 0.8f);
    }
}
