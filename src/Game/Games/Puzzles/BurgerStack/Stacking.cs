namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>Up to ten layers from three boards, and the top of the bun as a hat.</summary>
sealed class Stacking(BurgerStackGame game) : Panel<BurgerStackGame>(game)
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
        (Mains.PattyVeggie, Mains.LayerPattyVeggie),
    ];

    static (Picture, Supply)[] Fill(Thing board, Vector2 step, (Picture Ready, Picture Layer)[] slices) =>
        [.. slices.Select((slice, i) => (slice.Layer, new Supply(board, slice.Ready, step.X * (i - (slices.Length - 1) / 2f), step.Y * (i - (slices.Length - 1) / 2f), Slot - 4)))];

    protected override async Task Steps()
    {
        var leftBoard = new Thing(this, -850, -60);
        var upperBoard = new Thing(this, 0, 460);
        var rightBoard = new Thing(this, 850, 60);
        (Picture Layer, Supply Slot)[] supplies =
        [
            .. Fill(leftBoard, new(0, -Slot), vegetables),
            .. Fill(upperBoard, new(Slot, 0), soft),
            .. Fill(rightBoard, new(0, -Slot), meat),
        ];
        var burger = new Burger(this, 0, -125);
        var hat = new Image(this, Mains.BunTop, 560, -300, 300, order: 1);
        var enoughButton = new Image(this, Interface.ButtonYes, 640, -430, 150, Layers.Controls);
        Game.Treat = burger;
        ComeLater(leftBoard, upperBoard, rightBoard, burger, hat, enoughButton);
        Stand(pipkin: -560, guest: 560);
        Alongside(Game.Guest.Enter());
        await burger.Enter();
        await Enter(leftBoard, upperBoard, rightBoard);
        await Stack();
        Leave(enoughButton, leftBoard, upperBoard, rightBoard);
        burger.SlideTo(0);                           // the hat comes beside it
        await hat.Enter();
        await Any(hat.DroppedOn(burger), hat.PulledOut()).Saying(Voices.Bun);
        await burger.PutOnHat(hat);
        await Next(burger);

        async Task Stack()
        {
            Character[] friends = [Game.Pipkin, Game.Guest];
            var ready = OneOf(supplies.Select(static supply => supply.Slot.Ready));
            while (burger.Count < Highest)
            {
                var taken = await Any(ready.DroppedOn(burger).Saying(Voices.PutItIn).Quietly(), ready.PulledOut(), OneOf([enoughButton]).Pressed().Leaves());
                if (taken == enoughButton) return;
                var (layer, slot) = supplies.Single(supply => supply.Slot.Ready == taken);
                slot.Refill();
                if (Array.Find(friends, friend => friend.Covers(taken.Place)) is { } eater)
                {
                    taken.Picture = layer;
                    Alongside(eater.Eat(taken));
                    continue;
                }
                taken.NameAloud();
                Alongside(burger.Carry(taken, layer));
                if (burger.Count == 3) Alongside(enoughButton.PopUp());
                Game.Guest.OpenMouth(0.3f + 0.1f * burger.Count);
                if (burger.Count != Highest - 1) continue;
                Play(Effects.DrumRoll);              // can it carry one more?
                foreach (var friend in friends) friend.HoldBreath(5);
            }
        }
    }
}
