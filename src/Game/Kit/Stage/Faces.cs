using static Pipkin.Art.Characters;
namespace Pipkin.Kit;

/// <summary>How somebody looks: two faces whose eyes can move, and some for a moment.</summary>
public sealed record Faces(Picture Idle, Picture IdleGaze, Picture Hungry, Picture HungryGaze, Picture Blink, Picture Happy, Picture Chewing, Picture Chewing2)
{
    public static readonly Faces Pipkin = new(ChefIdleBlank, ChefIdleGaze, ChefOpenMouthBlank, ChefOpenMouthGaze,
        ChefBlink, ChefHappy, ChefChewing, ChefChewing2);
    public static readonly Faces Rabbit = new(RabbitIdleBlank, RabbitIdleGaze, RabbitOpenMouthBlank, RabbitOpenMouthGaze,
        RabbitBlink, RabbitHappy, RabbitChewing, RabbitChewing2);
    public static readonly Faces Cat = new(CatIdleBlank, CatIdleGaze, CatOpenMouthBlank, CatOpenMouthGaze,
        CatBlink, CatHappy, CatChewing, CatChewing2);
    public static readonly Faces Fox = new(FoxIdleBlank, FoxIdleGaze, FoxOpenMouthBlank, FoxOpenMouthGaze,
        FoxBlink, FoxHappy, FoxChewing, FoxChewing2);
    public static readonly Faces Panda = new(PandaIdleBlank, PandaIdleGaze, PandaOpenMouthBlank, PandaOpenMouthGaze,
        PandaBlink, PandaHappy, PandaChewing, PandaChewing2);
    public static readonly Faces Piglet = new(PigletIdleBlank, PigletIdleGaze, PigletOpenMouthBlank, PigletOpenMouthGaze,
        PigletBlink, PigletHappy, PigletChewing, PigletChewing2);
    public static readonly Faces Frog = new(FrogIdleBlank, FrogIdleGaze, FrogOpenMouthBlank, FrogOpenMouthGaze,
        FrogBlink, FrogHappy, FrogChewing, FrogChewing2);
    public static readonly Faces Penguin = new(PenguinIdleBlank, PenguinIdleGaze, PenguinOpenMouthBlank, PenguinOpenMouthGaze,
        PenguinBlink, PenguinHappy, PenguinChewing, PenguinChewing2);
    public static readonly Faces Cashier = new(CashierIdleBlank, CashierIdleGaze, CashierOpenMouthBlank, CashierOpenMouthGaze,
        CashierBlink, CashierHappy, CashierChewing, CashierChewing2);
    public static readonly Faces Customer = new(CustomerIdleBlank, CustomerIdleGaze, CustomerOpenMouthBlank, CustomerOpenMouthGaze,
        CustomerBlink, CustomerHappy, CustomerChewing, CustomerChewing2);
}
