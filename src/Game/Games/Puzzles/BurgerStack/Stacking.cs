namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>Up to ten layers from three boards, and the top of the bun as a hat.</summary>
sealed class Stacking : Panel
{
    const int Highest = 10;
    const float Slot = 142;
    readonly Burger Burger;
    readonly Thing LeftBoard, UpperBoard, RightBoard;
    readonly Supply[] Supplies;
    readonly Image Hat, EnoughButton;

    public Stacking(BurgerStackGame game) : base(game)
    {
        (LeftBoard, UpperBoard, RightBoard) = (new(this, -850, -60), new(this, 0, 460), new(this, 850, 60));
        Supplies =
        [
            .. Fill(LeftBoard, new(0, -Slot), Mains.LayerLettuce, Mains.LayerTomato, Mains.LayerCucumber, Mains.LayerOnion, Mains.LayerMushroom),
            .. Fill(UpperBoard, new(Slot, 0), Mains.LayerSauce, Mains.LayerMustard, Mains.LayerCheese, Mains.LayerEgg, Mains.LayerMayo, Mains.LayerAvocado),
            .. Fill(RightBoard, new(0, -Slot), Mains.LayerPatty, Mains.LayerPattyChicken, Mains.LayerBacon, Mains.LayerHam, Mains.LayerPattyVeggie),
        ];
        Burger = new(this, 0, -125);
        Hat = new(this, Mains.BunTop, 560, -300, 300, order: 1);
        EnoughButton = new(this, Interface.ButtonYes, 640, -430, 150, Layers.Controls);
        game.Treat = Burger;
        Wait(LeftBoard, UpperBoard, RightBoard, Burger, Hat, EnoughButton);
    }

    static Supply[] Fill(Thing board, Vector2 step, params Picture[] layers) =>
        [.. layers.Select((layer, i) => new Supply(board, layer, step.X * (i - (layers.Length - 1) / 2f), step.Y * (i - (layers.Length - 1) / 2f), Slot - 8))];

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: -430));
        Alongside(Game.Guest.Enter());
        await Burger.Enter();
        await Enter(LeftBoard, UpperBoard, RightBoard);
        await Stack();
        await Leave(EnoughButton, LeftBoard, UpperBoard, RightBoard);
        await Hat.Enter();
        await Hat.DroppedOn(Burger).Saying(Voices.Bun);
        await Burger.PutOnHat(Hat);
        Cheer(Burger);
        await Next();
    }

    async Task Stack()
    {
        while (Burger.Count < Highest)
        {
            var layer = OneOf(Supplies.Select(static supply => supply.Ready)).DroppedOn(Burger).Saying(Voices.PutItIn).Quietly();
            var taken = await Any(layer, OneOf<Image>([EnoughButton]).Pressed().Leaves());
            if (taken == EnoughButton) return;
            Supplies.Single(supply => supply.Ready == taken).Refill();
            Alongside(Burger.Carry(taken));
            if (Burger.Count == 3) Alongside(EnoughButton.PopUp());
            Game.Guest.OpenMouth(0.3f + 0.1f * Burger.Count);
        }
    }
}
