namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>Up to ten layers from three boards, and the top of the bun as a hat.</summary>
sealed class Stacking : Panel
{
    const int Highest = 10;
    const float Slot = 150;
    // As they lie ready, seen from above, and as they look from the side once they lie on the burger.
    static readonly (Picture Ready, Picture Layer)[] vegetables =
    [
        (Vegetables.LettuceLeaf, Mains.LayerLettuce), (Vegetables.TomatoSlice, Mains.LayerTomato), (Vegetables.CucumberSlice, Mains.LayerCucumber),
        (Vegetables.OnionSlice, Mains.LayerOnion), (Vegetables.MushroomSlice, Mains.LayerMushroom),
    ];
    static readonly (Picture Ready, Picture Layer)[] soft =
    [
        (Pantry.KetchupBottle, Mains.LayerSauce), (Pantry.MustardBottle, Mains.LayerMustard), (Pantry.CheeseWedge, Mains.LayerCheese),
        (Pantry.EggFried, Mains.LayerEgg), (Pantry.MayonnaiseBottle, Mains.LayerMayo), (Vegetables.AvocadoHalfPitted, Mains.LayerAvocado),
    ];
    static readonly (Picture Ready, Picture Layer)[] meat =
    [
        (Mains.PattyBeefCooked, Mains.LayerPatty), (Mains.PattyChickenCooked, Mains.LayerPattyChicken),
        (Mains.BaconFried, Mains.LayerBacon.Recoloured(Palette.MeatRaw, Palette.MeatCooked)), (Mains.HamSlice, Mains.LayerHam),
        (Mains.PattyVeggie.Recoloured(Palette.Lettuce, Palette.Crust), Mains.LayerPattyVeggie.Recoloured(Palette.Lettuce, Palette.Crust)),
    ];
    readonly Burger Burger;
    readonly Thing LeftBoard, UpperBoard, RightBoard;
    readonly (Picture Layer, Supply Slot)[] Supplies;
    readonly Image Hat, EnoughButton;

    public Stacking(BurgerStackGame game) : base(game)
    {
        (LeftBoard, UpperBoard, RightBoard) = (new(this, -850, -60), new(this, 0, 460), new(this, 850, 60));
        Supplies =
        [
            .. Fill(LeftBoard, new(0, -Slot), vegetables),
            .. Fill(UpperBoard, new(Slot, 0), soft),
            .. Fill(RightBoard, new(0, -Slot), meat),
        ];
        Burger = new(this, 0, -125);
        Hat = new(this, Mains.BunTop, 560, -300, 300, order: 1);
        EnoughButton = new(this, Interface.ButtonYes, 640, -430, 150, Layers.Controls);
        game.Treat = Burger;
        ComeLater(LeftBoard, UpperBoard, RightBoard, Burger, Hat, EnoughButton);
    }

    static (Picture, Supply)[] Fill(Thing board, Vector2 step, (Picture Ready, Picture Layer)[] slices) =>
        [.. slices.Select((slice, i) => (slice.Layer, new Supply(board, slice.Ready, step.X * (i - (slices.Length - 1) / 2f), step.Y * (i - (slices.Length - 1) / 2f), Slot - 4)))];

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
            var (layer, slot) = Supplies.Single(supply => supply.Slot.Ready == taken);
            slot.Refill();
            taken.NameAloud();
            Alongside(Burger.Carry(taken, layer));
            if (Burger.Count == 3) Alongside(EnoughButton.PopUp());
            Game.Guest.OpenMouth(0.3f + 0.1f * Burger.Count);
        }
    }
}
