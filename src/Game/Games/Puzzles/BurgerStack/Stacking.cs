namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>Up to ten layers from three boards, and the top of the bun as a hat.</summary>
sealed class Stacking : Panel
{
    const int Highest = 10;
    const float Slot = 150;
    readonly Burger Burger;
    readonly Thing LeftBoard, UpperBoard, RightBoard;
    readonly (Slice Slice, Supply Slot)[] Supplies;
    readonly Image Hat, EnoughButton;

    public Stacking(BurgerStackGame game) : base(game)
    {
        (LeftBoard, UpperBoard, RightBoard) = (new(this, -850, -60), new(this, 0, 460), new(this, 850, 60));
        Supplies =
        [
            .. Fill(LeftBoard, new(0, -Slot), Slice.Vegetables),
            .. Fill(UpperBoard, new(Slot, 0), Slice.Soft),
            .. Fill(RightBoard, new(0, -Slot), Slice.Meat),
        ];
        Burger = new(this, 0, -125);
        Hat = new(this, Mains.BunTop, 560, -300, 300, order: 1);
        EnoughButton = new(this, Interface.ButtonYes, 640, -430, 150, Layers.Controls);
        game.Treat = Burger;
        ComeLater(LeftBoard, UpperBoard, RightBoard, Burger, Hat, EnoughButton);
    }

    static (Slice, Supply)[] Fill(Thing board, Vector2 step, Slice[] slices) =>
        [.. slices.Select((slice, i) => (slice, new Supply(board, slice.Ready, step.X * (i - (slices.Length - 1) / 2f), step.Y * (i - (slices.Length - 1) / 2f), Slot - 4)))];

    protected override async Task Steps()
    {
        Stand(pipkin: -430);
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
            var taken = await Any(OneOf(Supplies.Select(static supply => supply.Slot.Ready)).DroppedOn(Burger).Saying(Voices.PutItIn).Quietly(),
                OneOf([EnoughButton]).Pressed().Leaves());
            if (taken == EnoughButton) return;
            var (slice, slot) = Supplies.Single(supply => supply.Slot.Ready == taken);
            slot.Refill();
            Game.Say(slice.Name);
            Alongside(Burger.Carry(taken, slice.Layer));
            if (Burger.Count == 3) Alongside(EnoughButton.PopUp());
            Game.Guest.OpenMouth(0.3f + 0.1f * Burger.Count);
        }
    }
}
