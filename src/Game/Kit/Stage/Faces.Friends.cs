/*
 * Builds the ready-made looks of everybody who cooks and eats, each a value created once with the
 * type and shared from then on. Each passes eight pictures by position: idle and open-mouthed
 * faces, both followed by the gaze that goes with them, then blink, happy and two for chewing. All
 * eight have the same type, so the compiler won't notice two that are swapped. Fur and Cloth then
 * tint the hands, where Crust and Teal are the colours replaced, while Hands, Rings and Mouth are
 * set only where their defaults don't fit.
 */
using static Pipkin.Art.Characters;
namespace Pipkin.Kit;

// Everybody who comes to cook and to eat.
public sealed partial record Faces
{
    /// <summary>
    /// PipkinIn reads no other static field of this type, so it can be called here while the type
    /// is still being initialised.
    /// </summary>
    public static readonly Faces Pipkin = PipkinIn(Outfit.Chef);
    /// <summary>
    /// Each call builds a new value. The outfit is put on the six faces but not on the two gazes,
    /// which are laid over them. Fur is Crust, the very colour that gets replaced, so the paws stay
    /// as drawn.
    /// </summary>
    public static Faces PipkinIn(Outfit outfit) => new(outfit.On(PipkinIdleBlank), PipkinIdleGaze, outfit.On(PipkinOpenMouthBlank), PipkinOpenMouthGaze,
        outfit.On(PipkinBlink), outfit.On(PipkinHappy), outfit.On(PipkinChewing), outfit.On(PipkinChewing2))
        { Fur = Palette.Crust, Cloth = outfit.Cloth, Rings = outfit.Rings, Manners = Manners.Hamster };

    /// <summary>
    /// Hands is left out, so the common paws are used: their Crust turns White, and in the reaching
    /// and closed ones Teal turns Pink.
    /// </summary>
    public static readonly Faces Rabbit = new(RabbitIdleBlank, RabbitIdleGaze, RabbitOpenMouthBlank, RabbitOpenMouthGaze,
        RabbitBlink, RabbitHappy, RabbitChewing, RabbitChewing2)
        { Fur = Palette.White, Cloth = Palette.Pink, Manners = Manners.Rabbit };
    /// <summary>
    /// A copy made with Dyed changes the faces only. Fur stays Steel, so the paws keep their colour
    /// unless Fur is changed as well.
    /// </summary>
    public static readonly Faces Cat = new(CatIdleBlank, CatIdleGaze, CatOpenMouthBlank, CatOpenMouthGaze,
        CatBlink, CatHappy, CatChewing, CatChewing2)
        { Fur = Palette.Steel, Cloth = Palette.White, Rings = Palette.Red, Manners = Manners.Cat };
    public static readonly Faces Fox = new(FoxIdleBlank, FoxIdleGaze, FoxOpenMouthBlank, FoxOpenMouthGaze,
        FoxBlink, FoxHappy, FoxChewing, FoxChewing2)
        { Fur = Palette.Chocolate, Cloth = Palette.Plum, Manners = Manners.Fox };
    public static readonly Faces Panda = new(PandaIdleBlank, PandaIdleGaze, PandaOpenMouthBlank, PandaOpenMouthGaze,
        PandaBlink, PandaHappy, PandaChewing, PandaChewing2)
        { Fur = Palette.Iron, Cloth = Palette.Leaf, Manners = Manners.Panda };
    public static readonly Faces Piglet = new(PigletIdleBlank, PigletIdleGaze, PigletOpenMouthBlank, PigletOpenMouthGaze,
        PigletBlink, PigletHappy, PigletChewing, PigletChewing2)
        { Fur = Palette.Pink, Cloth = Palette.White, Manners = Manners.Piglet };
    /// <summary>
    /// It has its own lying and open hands, but grips with the common PawClosed, which turns from
    /// Crust to Leaf through Fur.
    /// </summary>
    public static readonly Faces Frog = new(FrogIdleBlank, FrogIdleGaze, FrogOpenMouthBlank, FrogOpenMouthGaze,
        FrogBlink, FrogHappy, FrogChewing, FrogChewing2)
        { Hands = (FrogHand, FrogHandOpen, PawClosed), Fur = Palette.Leaf, Cloth = Palette.Butter, Manners = Manners.Frog };
    /// <summary>
    /// A wing doesn't close round a handle, so WingOpen stands in both places and OpenPaw and
    /// ClosedPaw look the same. Fur and Cloth are equal, so no sleeve stands out.
    /// </summary>
    public static readonly Faces Penguin = new(PenguinIdleBlank, PenguinIdleGaze, PenguinOpenMouthBlank, PenguinOpenMouthGaze,
        PenguinBlink, PenguinHappy, PenguinChewing, PenguinChewing2)
        { Hands = (Wing, WingOpen, WingOpen), Fur = Palette.Plumage, Cloth = Palette.Plumage, Manners = Manners.Penguin };
    /// <summary>
    /// Colours, rings and manners repeat those of Cat but are not linked to them: a change there
    /// has to be made here too.
    /// </summary>
    public static readonly Faces Cashier = new(CashierIdleBlank, CashierIdleGaze, CashierOpenMouthBlank, CashierOpenMouthGaze,
        CashierBlink, CashierHappy, CashierChewing, CashierChewing2)
        { Fur = Palette.Steel, Cloth = Palette.White, Rings = Palette.Red, Manners = Manners.Cat };
    public static readonly Faces Lion = new(LionIdleBlank, LionIdleGaze, LionOpenMouthBlank, LionOpenMouthGaze,
        LionBlink, LionHappy, LionChewing, LionChewing2)
        { Fur = Palette.Butter, Cloth = Palette.Butter, Manners = Manners.Lion };
    public static readonly Faces Elephant = new(ElephantIdleBlank, ElephantIdleGaze, ElephantOpenMouthBlank, ElephantOpenMouthGaze,
        ElephantBlink, ElephantHappy, ElephantChewing, ElephantChewing2)
        { Fur = Palette.Lilac, Cloth = Palette.Butter, Manners = Manners.Elephant };
    public static readonly Faces Crocodile = new(CrocodileIdleBlank, CrocodileIdleGaze, CrocodileOpenMouthBlank, CrocodileOpenMouthGaze,
        CrocodileBlink, CrocodileHappy, CrocodileChewing, CrocodileChewing2)
        { Fur = Palette.Teal, Cloth = Palette.Red, Manners = Manners.Crocodile };
    public static readonly Faces Hedgehog = new(HedgehogIdleBlank, HedgehogIdleGaze, HedgehogOpenMouthBlank, HedgehogOpenMouthGaze,
        HedgehogBlink, HedgehogHappy, HedgehogChewing, HedgehogChewing2)
        { Fur = Palette.Shell, Cloth = Palette.Butter, Manners = Manners.Hedgehog };
    /// <summary>
    /// Fur tints the hands and not the face, so it need not match the wool in the pictures.
    /// </summary>
    public static readonly Faces Sheep = new(SheepIdleBlank, SheepIdleGaze, SheepOpenMouthBlank, SheepOpenMouthGaze,
        SheepBlink, SheepHappy, SheepChewing, SheepChewing2)
        { Fur = Palette.Chocolate, Cloth = Palette.White, Manners = Manners.Sheep };
    /// <summary>
    /// Mouth counts from the middle in widths of the face: at a width of 400 it lies about 45
    /// above, where the usual -0.2 would put it 80 below. Neck needs no value, as it follows from
    /// the proportions of the idle picture.
    /// </summary>
    public static readonly Faces Giraffe = new(GiraffeIdleBlank, GiraffeIdleGaze, GiraffeOpenMouthBlank, GiraffeOpenMouthGaze,
        GiraffeBlink, GiraffeHappy, GiraffeChewing, GiraffeChewing2)
        { Fur = Palette.Butter, Cloth = Palette.Butter, Mouth = 0.113f, Manners = Manners.Giraffe };
    public static readonly Faces Monkey = new(MonkeyIdleBlank, MonkeyIdleGaze, MonkeyOpenMouthBlank, MonkeyOpenMouthGaze,
        MonkeyBlink, MonkeyHappy, MonkeyChewing, MonkeyChewing2)
        { Fur = Palette.Chocolate, Cloth = Palette.White, Manners = Manners.Monkey };
    public static readonly Faces Dragon = new(DragonIdleBlank, DragonIdleGaze, DragonOpenMouthBlank, DragonOpenMouthGaze,
        DragonBlink, DragonHappy, DragonChewing, DragonChewing2)
        { Fur = Palette.Coral, Cloth = Palette.Plum, Manners = Manners.Dragon };
    /// <summary>
    /// Cloth differs from Fur here, but it reaches only the open wing: LyingPaw is tinted with Fur
    /// alone.
    /// </summary>
    public static readonly Faces Toucan = new(ToucanIdleBlank, ToucanIdleGaze, ToucanOpenMouthBlank, ToucanOpenMouthGaze,
        ToucanBlink, ToucanHappy, ToucanChewing, ToucanChewing2)
        { Hands = (ToucanWing, ToucanWingOpen, ToucanWingOpen), Fur = Palette.Iron, Cloth = Palette.Leaf, Manners = Manners.Toucan };
    /// <summary>
    /// Teal is the colour that Cloth replaces, so these sleeves stay as they are drawn.
    /// </summary>
    public static readonly Faces Hippo = new(HippoIdleBlank, HippoIdleGaze, HippoOpenMouthBlank, HippoOpenMouthGaze,
        HippoBlink, HippoHappy, HippoChewing, HippoChewing2)
        { Fur = Palette.Mauve, Cloth = Palette.Teal, Manners = Manners.Hippo };
    public static readonly Faces Duck = new(DuckIdleBlank, DuckIdleGaze, DuckOpenMouthBlank, DuckOpenMouthGaze,
        DuckBlink, DuckHappy, DuckChewing, DuckChewing2)
        { Hands = (DuckWing, DuckWingOpen, DuckWingOpen), Fur = Palette.Butter, Cloth = Palette.Butter, Manners = Manners.Duck };
    public static readonly Faces Cow = new(CowIdleBlank, CowIdleGaze, CowOpenMouthBlank, CowOpenMouthGaze,
        CowBlink, CowHappy, CowChewing, CowChewing2)
        { Fur = Palette.White, Cloth = Palette.Leaf, Manners = Manners.Cow };
    /// <summary>
    /// Rings plays no part in the paw pictures, which take only Fur and Cloth.
    /// </summary>
    public static readonly Faces Raccoon = new(RaccoonIdleBlank, RaccoonIdleGaze, RaccoonOpenMouthBlank, RaccoonOpenMouthGaze,
        RaccoonBlink, RaccoonHappy, RaccoonChewing, RaccoonChewing2)
        { Fur = Palette.Iron, Cloth = Palette.Orange, Rings = Palette.White, Manners = Manners.Raccoon };
    public static readonly Faces Dog = new(DogIdleBlank, DogIdleGaze, DogOpenMouthBlank, DogOpenMouthGaze,
        DogBlink, DogHappy, DogChewing, DogChewing2)
        { Fur = Palette.White, Cloth = Palette.White, Manners = Manners.Dog };
}
