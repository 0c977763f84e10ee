namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>Up to ten layers from three boards, and the top of the bun as a hat.</summary>
sealed class Stacking(BurgerStackGame game) : Panel<BurgerStackGame>(game)
{
    const int Highest = 10;
    const float Slot = 150;
    /// <summary>What is on the boards: as it lies ready, seen from above, and as it looks from the side once it lies on the burger.</summary>
    static readonly (Vector2 Place, Vector2 Step, (Picture Ready, Picture Layer)[] Slices)[] all =
    [
        (new(-850, -60), new(0, -Slot),
        [
            (Vegetables.LettuceLeaf, Mains.LayerLettuce), (Vegetables.TomatoSlice, Mains.LayerTomato), (Vegetables.CucumberSlice, Mains.LayerCucumber),
            (Vegetables.OnionSlice, Mains.LayerOnion), (Vegetables.MushroomSlice, Mains.LayerMushroom),
        ]),
        (new(0, 460), new(Slot, 0),
        [
            (Pantry.KetchupBottle, Mains.LayerSauce), (Pantry.MustardBottle, Mains.LayerMustard), (Pantry.CheeseWedge, Mains.LayerCheese),
            (Pantry.EggFried, Mains.LayerEgg), (Pantry.MayonnaiseBottle, Mains.LayerMayo), (Vegetables.AvocadoHalfPitted, Mains.LayerAvocado),
        ]),
        (new(850, 60), new(0, -Slot),
        [
            (Mains.PattyBeefCooked, Mains.LayerPatty), (Mains.PattyChickenCooked, Mains.LayerPattyChicken), (Mains.PattyVeggie, Mains.LayerPattyVeggie),
            (Mains.BaconFried, Mains.LayerBacon.Recoloured(Palette.MeatRaw, Palette.MeatCooked)), (Mains.HamSlice, Mains.LayerHam),
        ]),
    ];

    protected override async Task Steps()
    {
        var boards = Array.ConvertAll(all, one => new Thing(this, one.Place.X, one.Place.Y));
        (Picture Layer, Supply Slot)[] supplies = [.. all.Zip(boards).SelectMany(static one => one.First.Slices.Select((slice, i) =>
        {
            var place = (i - (one.First.Slices.Length - 1) / 2f) * one.First.Step;
            return (slice.Layer, new Supply(one.Second, slice.Ready, place.X, place.Y, Slot - 4));
        }))];
        var burger = new Burger(this, 0, -125);
        var hat = new Image(this, Mains.BunTop, 560, -300, 300, order: 1);
        var enoughButton = new Image(this, Interface.ButtonYes, 640, -430, 150, Layers.Controls);
        Game.Treat = burger;
        ComeLater([.. boards, burger, hat, enoughButton]);
        Stand(pipkin: -560, guest: 560);
        Alongside(Game.Guest.Enter());
        await burger.Enter();
        await Enter(boards);
        await Stack();
        Leave([enoughButton, .. boards]);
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
