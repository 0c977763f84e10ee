using static Pipkin.Art.Characters;
namespace Pipkin.Kit;

/// <summary>How somebody looks: two faces whose eyes can move, and some for a moment.</summary>
public sealed record Faces(Picture Idle, Picture IdleGaze, Picture Hungry, Picture HungryGaze, Picture Blink, Picture Happy, Picture Chewing, Picture Chewing2)
{
    /// <summary>A raised arm to wave with, in register with the faces.</summary>
    public Picture? Paw { get; init; }

    public static readonly Faces Pipkin = new(ChefIdleBlank, ChefIdleGaze, ChefOpenMouthBlank, ChefOpenMouthGaze,
        ChefBlink, ChefHappy, ChefChewing, ChefChewing2) { Paw = ChefPawLeft };
    public static readonly Faces Rabbit = new(RabbitIdleBlank, RabbitIdleGaze, RabbitOpenMouthBlank, RabbitOpenMouthGaze,
        RabbitBlink, RabbitHappy, RabbitChewing, RabbitChewing2) { Paw = RabbitPawLeft };
    public static readonly Faces Cat = new(CatIdleBlank, CatIdleGaze, CatOpenMouthBlank, CatOpenMouthGaze,
        CatBlink, CatHappy, CatChewing, CatChewing2) { Paw = CatPawLeft };
    public static readonly Faces Fox = new(FoxIdleBlank, FoxIdleGaze, FoxOpenMouthBlank, FoxOpenMouthGaze,
        FoxBlink, FoxHappy, FoxChewing, FoxChewing2) { Paw = FoxPawLeft };
    public static readonly Faces Panda = new(PandaIdleBlank, PandaIdleGaze, PandaOpenMouthBlank, PandaOpenMouthGaze,
        PandaBlink, PandaHappy, PandaChewing, PandaChewing2) { Paw = PandaPawLeft };
    public static readonly Faces Piglet = new(PigletIdleBlank, PigletIdleGaze, PigletOpenMouthBlank, PigletOpenMouthGaze,
        PigletBlink, PigletHappy, PigletChewing, PigletChewing2) { Paw = PigletPawLeft };
    public static readonly Faces Frog = new(FrogIdleBlank, FrogIdleGaze, FrogOpenMouthBlank, FrogOpenMouthGaze,
        FrogBlink, FrogHappy, FrogChewing, FrogChewing2) { Paw = FrogPawLeft };
    public static readonly Faces Penguin = new(PenguinIdleBlank, PenguinIdleGaze, PenguinOpenMouthBlank, PenguinOpenMouthGaze,
        PenguinBlink, PenguinHappy, PenguinChewing, PenguinChewing2) { Paw = PenguinPawLeft };
    public static readonly Faces Cashier = new(CashierIdleBlank, CashierIdleGaze, CashierOpenMouthBlank, CashierOpenMouthGaze,
        CashierBlink, CashierHappy, CashierChewing, CashierChewing2);
    public static readonly Faces Customer = new(CustomerIdleBlank, CustomerIdleGaze, CustomerOpenMouthBlank, CustomerOpenMouthGaze,
        CustomerBlink, CustomerHappy, CustomerChewing, CustomerChewing2);
}
