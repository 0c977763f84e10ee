namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>
/// Sixteen toppings in sneakers wait on two stands.
/// Wherever the child lets one fall over the track, the bun runs to catch it: up to ten, and the top of the bun is its hat.
/// </summary>
sealed class Stacking(BurgerStackGame game) : Panel<BurgerStackGame>(game)
{
    const int Highest = 10, Seats = 8;
    /// <summary>From the upper ranks, then from the lower ones, and at last from the lawn: the higher the burger, the lower the child.</summary>
    static readonly View[] ranks = [new(200, new(1, 1.65f), 0.75f), new(60, new(1, 1.25f), 1), new(-150, new(1.25f), 1)];
    /// <summary>Who is in the team: as it stands ready, how it looks from the side once it lies on the burger, and how much higher it makes that.</summary>
    internal static readonly (Picture Ready, Picture Layer, float Thick)[] Team =
    [
        (Vegetables.LettuceLeaf, Mains.LayerLettuce, 20), (Vegetables.TomatoSlice, Mains.LayerTomato, 48),
        (Vegetables.CucumberSlice, Mains.LayerCucumber, 38), (Vegetables.OnionSlice, Mains.LayerOnion, 15),
        (Vegetables.MushroomSlice, Mains.LayerMushroom, 42), (Vegetables.AvocadoHalfPitted, Mains.LayerAvocado, 30),
        (Pantry.KetchupBottle, Mains.LayerSauce, 10), (Pantry.MustardBottle, Mains.LayerMustard, 10),
        (Pantry.CheeseWedge, Mains.LayerCheese, 16), (Pantry.EggFried, Mains.LayerEgg, 46),
        (Mains.PattyBeefCooked, Mains.LayerPatty, 56), (Mains.PattyChickenCooked, Mains.LayerPattyChicken, 50),
        (Mains.PattyVeggie, Mains.LayerPattyVeggie, 56), (Mains.HamSlice, Mains.LayerHam, 30),
        (Mains.BaconFried, Mains.LayerBacon.Recoloured(Palette.MeatRaw, Palette.MeatCooked), 34), (Pantry.MayonnaiseBottle, Mains.LayerMayo, 10),
    ];

    /// <summary>With whom it wins, from below, and who cheers for them.</summary>
    internal static readonly (Picture Ready, Picture Layer, float Thick)[] Champions = [Team[0], Team[10], Team[8], Team[1], Team[9]];
    internal static readonly Picture[] Fans = [Vegetables.CucumberSlice, Vegetables.AvocadoHalfPitted, Vegetables.TomatoSlice, Vegetables.OnionSlice];

    protected internal override View View => ranks[0];

    protected override async Task Steps()
    {
        Image[] stands = [new(this, Pictures.Tribune, -750, -60, 480), new(this, Pictures.Tribune, 750, -60, 480)];
        (Picture Layer, float Thick, Supply Slot)[] supplies = [.. Team.Select((one, i) =>
            (one.Layer, one.Thick, new Supply(stands[i / Seats], one.Ready, i % 2 * 196 - 98, 324 - 212 * (i % Seats / 2), 240, Pictures.Sneakers)))];
        var burger = new Burger(this, 0, -7);
        var hat = new Item(this, Mains.BunTop, 730, -330, 340);
        var enoughButton = new Image(this, Interface.ButtonYes, 420, -430, 150, Layers.Controls);
        Game.Treat = burger;
        Game.Invite();
        var runners = new[] { Game.Pipkin, Game.Guest }.Select((friend, i) => BurgerStackGame.Lace(this, friend, new(740 * i - 370, 80))).ToArray();
        ComeLater([.. stands, .. runners, burger, hat, enoughButton]);
        await Enter([.. runners, burger]);
        await Enter(stands);
        await Stack();
        Leave([enoughButton, .. stands]);
        await hat.Enter();
        await Any(hat.DroppedOn(burger), hat.PulledOut()).Saying(Voices.Bun);
        await burger.PutOnHat(hat);
        await Next(burger);

        async Task Stack()
        {
            Character[] friends = [Game.Pipkin, Game.Guest];
            var ready = supplies.Select(static supply => supply.Slot.Ready);
            var thrown = Any(OneOf(ready).PulledOut().TakesBack(), OneOf(ready).Pressed().TakesBack());        // wherever it comes down, the bun is there
            while (burger.Count < Highest)
            {
                var taken = await Any(OneOf(ready).DroppedOn(burger).Saying(Voices.PutItIn).Quietly(burger.Count > 0), thrown, OneOf([enoughButton]).Pressed().Leaves());
                if (taken == enoughButton) return;
                var (layer, thick, slot) = supplies.Single(supply => supply.Slot.Ready == taken);
                slot.Refill();
                if (Array.Find(friends, friend => friend.Covers(taken.Place)) is { } eater)
                {
                    taken.Picture = layer;
                    Alongside(eater.Eat(taken));
                    continue;
                }
                taken.NameAloud();
                Alongside(burger.Carry(taken, layer, thick));
                Alongside(InARow(supplies, 0.03f, static one => { one.Slot.Hop(30); }));          // a wave runs through the stands
                if (burger.Count == 3) Alongside(enoughButton.PopUp());
                Look(ranks[burger.Count / 4]);
                foreach (var runner in runners) runner.Hop(20 * burger.Count);
                Game.Guest.OpenMouth(0.3f + 0.1f * burger.Count);
                if (burger.Count != Highest - 1) continue;
                Play(Effects.DrumRoll);              // can it carry one more?
                foreach (var friend in friends) friend.HoldBreath(5);
            }
        }
    }
}
