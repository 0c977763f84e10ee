using static Pipkin.Art.Characters;
namespace Pipkin.Kit;

/// <summary>How somebody looks: two faces whose eyes can move, and some for a moment.</summary>
public sealed record Faces(Picture Idle, Picture IdleGaze, Picture Hungry, Picture HungryGaze, Picture Blink, Picture Happy, Picture Chewing, Picture Chewing2)
{
    const float Usual = 658f / 452;                  // of a picture, from its foot to its ears

    /// <summary>Its hands: on the counter, reaching out, and round a handle. Most have paws.</summary>
    (Drawing Lying, Drawing Open, Drawing Closed) Hands { get; init; } = (Paw, PawOpen, PawClosed);
    /// <summary>At the table.</summary>
    public required Manners Manners { get; init; }
    /// <summary>Of its hands.</summary>
    public required Palette Fur { get; init; }
    /// <summary>Of its sleeves.</summary>
    public required Palette Cloth { get; init; }
    /// <summary>What is knitted into them.</summary>
    public Palette? Rings { get; init; }
    /// <summary>How high its mouth is above its middle, if it is as wide as 1.</summary>
    public float Mouth { get; init; } = -0.2f;
    /// <summary>By how much a long neck lifts the middle of its pictures.</summary>
    public float Neck => (Idle.Size.Y / Idle.Size.X - Usual) / 2;
    /// <summary>The arm on the right is taken.</summary>
    public bool HoldsBag { get; init; }

    /// <summary>The same with fur of another colour.</summary>
    public Faces Dyed(Palette from, Palette to)
    {
        return this with { Idle = Dye(Idle), Hungry = Dye(Hungry), Blink = Dye(Blink), Happy = Dye(Happy), Chewing = Dye(Chewing), Chewing2 = Dye(Chewing2) };
        Picture Dye(Picture face) => ((Drawing)face).Recoloured(from, to);
    }

    public static Faces PipkinIn(Outfit outfit) => new(outfit.On(PipkinIdleBlank), PipkinIdleGaze, outfit.On(PipkinOpenMouthBlank), PipkinOpenMouthGaze,
        outfit.On(PipkinBlink), outfit.On(PipkinHappy), outfit.On(PipkinChewing), outfit.On(PipkinChewing2)) { Manners = Manners.Hamster, Fur = Palette.Crust, Cloth = outfit.Cloth, Rings = outfit.Rings };

    /// <summary>As it lies on the counter.</summary>
    public Picture LyingPaw => Hands.Lying.Recoloured(Palette.Crust, Fur);
    /// <summary>With the end of its sleeve.</summary>
    public Picture OpenPaw => Reaching(Hands.Open);
    public Picture ClosedPaw => Reaching(Hands.Closed);
    Picture Reaching(Drawing hand) => hand.Recoloured(Palette.Crust, Fur).Recoloured(Palette.Teal, Cloth);

    /// <summary>The whole face, where it is but a picture.</summary>
    public Picture Waiting => new Collage($"{Idle.Name}-waiting", Idle, IdleGaze);

    /// <summary>Glad, with both paws before it.</summary>
    public Picture Portrait()
    {
        var paw = LyingPaw;
        return new Collage($"{Happy.Name}-portrait", Happy.Size, (Happy, 0, 0, Happy.Size.X), (paw, -137, -284, paw.Size.X), (paw, 137, -284, paw.Size.X));
    }

    public static readonly Faces Pipkin = PipkinIn(Outfit.Chef);
    public static readonly Faces Rabbit = new(RabbitIdleBlank, RabbitIdleGaze, RabbitOpenMouthBlank, RabbitOpenMouthGaze,
        RabbitBlink, RabbitHappy, RabbitChewing, RabbitChewing2) { Manners = Manners.Rabbit, Fur = Palette.White, Cloth = Palette.Pink };
    public static readonly Faces Cat = new(CatIdleBlank, CatIdleGaze, CatOpenMouthBlank, CatOpenMouthGaze,
        CatBlink, CatHappy, CatChewing, CatChewing2) { Manners = Manners.Cat, Fur = Palette.Steel, Cloth = Palette.White, Rings = Palette.Red };
    public static readonly Faces Fox = new(FoxIdleBlank, FoxIdleGaze, FoxOpenMouthBlank, FoxOpenMouthGaze,
        FoxBlink, FoxHappy, FoxChewing, FoxChewing2) { Manners = Manners.Fox, Fur = Palette.Chocolate, Cloth = Palette.Plum };
    public static readonly Faces Panda = new(PandaIdleBlank, PandaIdleGaze, PandaOpenMouthBlank, PandaOpenMouthGaze,
        PandaBlink, PandaHappy, PandaChewing, PandaChewing2) { Manners = Manners.Panda, Fur = Palette.Iron, Cloth = Palette.Leaf };
    public static readonly Faces Piglet = new(PigletIdleBlank, PigletIdleGaze, PigletOpenMouthBlank, PigletOpenMouthGaze,
        PigletBlink, PigletHappy, PigletChewing, PigletChewing2) { Manners = Manners.Piglet, Fur = Palette.Pink, Cloth = Palette.White };
    public static readonly Faces Frog = new(FrogIdleBlank, FrogIdleGaze, FrogOpenMouthBlank, FrogOpenMouthGaze,
        FrogBlink, FrogHappy, FrogChewing, FrogChewing2) { Manners = Manners.Frog, Hands = (FrogHand, FrogHandOpen, PawClosed), Fur = Palette.Leaf, Cloth = Palette.Butter };
    public static readonly Faces Penguin = new(PenguinIdleBlank, PenguinIdleGaze, PenguinOpenMouthBlank, PenguinOpenMouthGaze,
        PenguinBlink, PenguinHappy, PenguinChewing, PenguinChewing2) { Manners = Manners.Penguin, Hands = (Wing, WingOpen, WingOpen), Fur = Palette.Plumage, Cloth = Palette.Plumage };
    public static readonly Faces Cashier = new(CashierIdleBlank, CashierIdleGaze, CashierOpenMouthBlank, CashierOpenMouthGaze,
        CashierBlink, CashierHappy, CashierChewing, CashierChewing2) { Manners = Manners.Cat, Fur = Palette.Steel, Cloth = Palette.White, Rings = Palette.Red };
    public static readonly Faces Customer = new(CustomerIdleBlank, CustomerIdleGaze, CustomerOpenMouthBlank, CustomerOpenMouthGaze,
        CustomerBlink, CustomerHappy, CustomerChewing, CustomerChewing2) { Manners = Manners.Rabbit, Fur = Palette.White, Cloth = Palette.Pink, HoldsBag = true };
    public static readonly Faces Lion = new(LionIdleBlank, LionIdleGaze, LionOpenMouthBlank, LionOpenMouthGaze,
        LionBlink, LionHappy, LionChewing, LionChewing2) { Manners = Manners.Lion, Fur = Palette.Butter, Cloth = Palette.Butter };
    public static readonly Faces Elephant = new(ElephantIdleBlank, ElephantIdleGaze, ElephantOpenMouthBlank, ElephantOpenMouthGaze,
        ElephantBlink, ElephantHappy, ElephantChewing, ElephantChewing2) { Manners = Manners.Elephant, Fur = Palette.Lilac, Cloth = Palette.Butter };
    public static readonly Faces Crocodile = new(CrocodileIdleBlank, CrocodileIdleGaze, CrocodileOpenMouthBlank, CrocodileOpenMouthGaze,
        CrocodileBlink, CrocodileHappy, CrocodileChewing, CrocodileChewing2) { Manners = Manners.Crocodile, Fur = Palette.Teal, Cloth = Palette.Red };
    public static readonly Faces Hedgehog = new(HedgehogIdleBlank, HedgehogIdleGaze, HedgehogOpenMouthBlank, HedgehogOpenMouthGaze,
        HedgehogBlink, HedgehogHappy, HedgehogChewing, HedgehogChewing2) { Manners = Manners.Hedgehog, Fur = Palette.Shell, Cloth = Palette.Butter };
    public static readonly Faces Sheep = new(SheepIdleBlank, SheepIdleGaze, SheepOpenMouthBlank, SheepOpenMouthGaze,
        SheepBlink, SheepHappy, SheepChewing, SheepChewing2) { Manners = Manners.Sheep, Fur = Palette.Chocolate, Cloth = Palette.White };
    public static readonly Faces Giraffe = new(GiraffeIdleBlank, GiraffeIdleGaze, GiraffeOpenMouthBlank, GiraffeOpenMouthGaze,
        GiraffeBlink, GiraffeHappy, GiraffeChewing, GiraffeChewing2) { Manners = Manners.Giraffe, Fur = Palette.Butter, Cloth = Palette.Butter, Mouth = 0.113f };
    public static readonly Faces Monkey = new(MonkeyIdleBlank, MonkeyIdleGaze, MonkeyOpenMouthBlank, MonkeyOpenMouthGaze,
        MonkeyBlink, MonkeyHappy, MonkeyChewing, MonkeyChewing2) { Manners = Manners.Monkey, Fur = Palette.Chocolate, Cloth = Palette.White };
    public static readonly Faces Dragon = new(DragonIdleBlank, DragonIdleGaze, DragonOpenMouthBlank, DragonOpenMouthGaze,
        DragonBlink, DragonHappy, DragonChewing, DragonChewing2) { Manners = Manners.Dragon, Fur = Palette.Coral, Cloth = Palette.Plum };
    public static readonly Faces Toucan = new(ToucanIdleBlank, ToucanIdleGaze, ToucanOpenMouthBlank, ToucanOpenMouthGaze,
        ToucanBlink, ToucanHappy, ToucanChewing, ToucanChewing2) { Manners = Manners.Toucan, Hands = (ToucanWing, ToucanWingOpen, ToucanWingOpen), Fur = Palette.Iron, Cloth = Palette.Leaf };
    public static readonly Faces Hippo = new(HippoIdleBlank, HippoIdleGaze, HippoOpenMouthBlank, HippoOpenMouthGaze,
        HippoBlink, HippoHappy, HippoChewing, HippoChewing2) { Manners = Manners.Hippo, Fur = Palette.Mauve, Cloth = Palette.Teal };
    public static readonly Faces Duck = new(DuckIdleBlank, DuckIdleGaze, DuckOpenMouthBlank, DuckOpenMouthGaze,
        DuckBlink, DuckHappy, DuckChewing, DuckChewing2) { Manners = Manners.Duck, Hands = (DuckWing, DuckWingOpen, DuckWingOpen), Fur = Palette.Butter, Cloth = Palette.Butter };
    public static readonly Faces Cow = new(CowIdleBlank, CowIdleGaze, CowOpenMouthBlank, CowOpenMouthGaze,
        CowBlink, CowHappy, CowChewing, CowChewing2) { Manners = Manners.Cow, Fur = Palette.White, Cloth = Palette.Leaf };
    public static readonly Faces Raccoon = new(RaccoonIdleBlank, RaccoonIdleGaze, RaccoonOpenMouthBlank, RaccoonOpenMouthGaze,
        RaccoonBlink, RaccoonHappy, RaccoonChewing, RaccoonChewing2) { Manners = Manners.Raccoon, Fur = Palette.Iron, Cloth = Palette.Orange, Rings = Palette.White };
    public static readonly Faces Dog = new(DogIdleBlank, DogIdleGaze, DogOpenMouthBlank, DogOpenMouthGaze,
        DogBlink, DogHappy, DogChewing, DogChewing2) { Manners = Manners.Dog, Fur = Palette.White, Cloth = Palette.White };
}
