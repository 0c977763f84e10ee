namespace Pipkin.Games.Puzzles.BurgerStack;

/// <summary>
/// Toppings in sneakers wait on two stands, and the rest of the sixteen behind them, until the stands turn round. The finger draws each a lane to run on, and
/// wherever that ends, the bun runs to catch him: up to ten, and the top of the bun is its hat.
/// </summary>
sealed class Stacking(BurgerStackGame game) : Panel<BurgerStackGame>(game)
{
    internal const int Highest = 10;
    const int Seats = 4, Half = 5;                   // so many run, and the others have their turn, if the child hasn't turned the stands itself
    /// <summary>From the upper ranks, then from the lower ones, and at last from the lawn: the higher the burger, the lower the child.</summary>
    static readonly View[] ranks = [new(200, new(1, 1.65f), 0.75f), new(60, new(1, 1.25f), 1), new(-150, new(1.25f), 1)];
    /// <summary>Who is in the team: as it stands ready, how it looks from the side once it lies on the burger, and how much higher it makes that.</summary>
    internal static readonly (Picture Ready, Picture Layer, float Thick)[] Team =
    [
        (Vegetables.LettuceLeaf, Mains.LayerLettuce, 20), (Vegetables.TomatoSlice, Mains.LayerTomato, 48),
        (Vegetables.CucumberSlice, Mains.LayerCucumber, 38), (Vegetables.OnionSlice, Mains.LayerOnion, 15),
        (Vegetables.MushroomSlice, Mains.LayerMushroom, 42), (Vegetables.AvocadoHalfPitted, Mains.LayerAvocado, 30),
        (Pantry.KetchupBottle, Mains.LayerSauce, 10), (Pantry.MustardBottle, Pictures.Mustard, 34),
        (Pantry.CheeseWedge, Mains.LayerCheese, 16), (Pantry.EggFried, Mains.LayerEgg, 46),
        (Mains.PattyBeefCooked, Pictures.Patty, 56), (Mains.PattyChickenCooked, Mains.LayerPattyChicken, 50),
        (Mains.PattyVeggie, Mains.LayerPattyVeggie, 56), (Mains.HamSlice, Mains.LayerHam, 30),
        (Mains.BaconFried, Mains.LayerBacon.Recoloured(Palette.MeatRaw, Palette.MeatCooked), 34), (Pantry.MayonnaiseBottle, Mains.LayerMayo, 10),
    ];

    /// <summary>Who sits where: four on each side of both stands, and on each side something crisp, something hearty and a sauce.</summary>
    static readonly int[] seats = [0, 1, 8, 6, 9, 10, 2, 14, 3, 5, 11, 7, 4, 13, 12, 15];

    /// <summary>Who cheers for it.</summary>
    internal static readonly Picture[] Fans = [Vegetables.CucumberSlice, Vegetables.AvocadoHalfPitted, Vegetables.TomatoSlice, Vegetables.OnionSlice];

    protected internal override View View => ranks[0];

    protected override async Task Steps()
    {
        Image[] all = [.. new[] { -705, 705, -705, 705 }.Select(x => new Image(this, Pictures.Tribune, x, -60, 480))];
        var (stands, others) = (all[..2], all[2..]);
        (Picture Layer, float Thick, Supply Slot)[] supplies = [.. seats.Select((number, i) =>
            (Team[number].Layer, Team[number].Thick, new Supply(all[i / Seats], Team[number].Ready, i % 2 * 222 - 111, 142 - 424 * (i % Seats / 2), 325, Pictures.Sneakers)))];
        Image[] knobs = [.. all.Select((stand, i) => new Image(stand, Pictures.TurnKnob, i % 2 == 0 ? 185 : -185, 437, 130, order: 1))];
        var burger = new Burger(this, 0, -7);
        var hat = new Item(this, Mains.BunTop, 0, 0, 430) { HasShadow = false };
        var enoughButton = new Image(this, Interface.ButtonYes, 420, -430, 150, Layers.Controls);
        Character[] friends = [Game.Pipkin, Game.Guest];
        Game.Treat = burger;
        Game.Invite();
        var runners = friends.Select((friend, i) => BurgerStackGame.Lace(this, friend, new(700 * i - 350, 165))).ToArray();
        foreach (var runner in runners) runner.Order = 1;        // lanes are drawn behind them
        ComeLater([.. all, .. runners, burger, hat, enoughButton]);
        await Enter([.. runners, burger]);
        await Enter(stands);
        await Stack();
        Leave([enoughButton, .. stands]);
        foreach (var (i, runner) in runners.Index()) runner.SlideTo(940 * i - 470, 0.4f);         // now there is room, and nothing hides them
        var thief = Game.Guest;                      // who looks at the clouds, and has the top of the bun on his head
        (hat.Position, hat.Order, thief.Stares) = (runners[1].Rest + new Vector2(0, 205), 3, new(900, 900));
        await hat.PopUp();
        await Any(hat.DroppedOn(burger), hat.PulledOut()).OrPressed(burger).Saying(Voices.Bun);
        thief.Stares = null;
        thief.Cheer();
        await burger.PutOnHat(hat);
        await Next(burger);

        async Task Stack()
        {
            var (pointer, sent, isEnough, isTurned, turns) = (Game.Loop.Pointer, 0, false, false, false);
            Supply? taken = null, next = null;
            Allow(OneOf(supplies.Select(static supply => supply.Slot).ToArray()).Pressed().TakesBack(), slot => taken = slot);
            Allow(burger.Pressed().TakesBack(), () => taken ??= next);           // it calls for more
            Allow(OneOf(knobs).Pressed().TakesBack(), () => isTurned = turns = true);
            Allow(enoughButton.Pressed().Leaves(), () => isEnough = true);
            for (; sent < Highest; await Until(() => sent < Highest || burger.Count == sent))        // if a friend eats the last, there is another
            {
                taken = null;
                var slots = supplies.Select(static supply => supply.Slot).Where(static slot => slot.IsShown).ToArray();
                next = slots[Game.Loop.Random.Next(slots.Length)];
                var way = next.Traced(next, WayFrom(next)).Saying(Voices.PutItIn).Quietly(sent > 0).ShownAtOnce(sent == 0);
                using var showing = Allow(way, _ => taken ??= next);
                await Until(() => isEnough || turns || (taken ??= pointer is { IsDown: true, IsTap: false } ? pointer.Held as Supply : null) is not null);
                if (isEnough) break;
                if (turns)
                {
                    showing.Dispose();
                    await TurnRound();
                    turns = false;
                    continue;
                }
                if (taken != next) showing.Dispose();            // the child knows what it wants
                var (layer, thick, slot) = supplies.Single(supply => supply.Slot == taken);
                var topping = slot.Ready;
                slot.Refill();
                topping.NameAloud();
                sent++;
                Alongside(Run(topping, layer, thick));
                await Until(() => !pointer.IsDown);
                if (sent == 3) Alongside(enoughButton.PopUp());
                if (sent == Half && !isTurned) await TurnRound();
            }
            await Until(() => burger.Count == sent);

            async Task TurnRound()
            {
                var edge = new Vector2(0, 1);
                Play(Effects.WhooshOut);
                foreach (var stand in stands) stand.ScaleTo(edge, 0.14f);
                await After(0.14f);
                (stands, others) = (others, stands);
                foreach (var stand in others) stand.IsVisible = false;
                foreach (var stand in stands)
                {
                    (stand.IsVisible, stand.Scale) = (true, edge);
                    stand.ScaleTo(1, 0.25f, ease: Ease.Back);
                }
            }

            async Task Run(Image topping, Picture layer, float thick)
            {
                var lane = new Lane(this, topping);
                await Until(() => lane.IsOver);
                lane.Leave();
                if (!burger.Covers(topping.Place) && Array.Find(friends, friend => friend.Covers(topping.Place)) is { } eater)
                {
                    sent--;
                    topping.Picture = layer;
                    await eater.Eat(topping);
                    return;
                }
                Alongside(burger.Carry(topping, layer, thick));
                Alongside(InARow(supplies, 0.03f, static one => { one.Slot.Hop(30); }));          // a wave runs through the stands
                Look(ranks[burger.Count / 4]);
                foreach (var runner in runners) runner.Hop(20 * burger.Count);
                Game.Guest.OpenMouth(0.3f + 0.1f * burger.Count);
                if (burger.Count != Highest - 1) return;
                Play(Effects.DrumRoll);              // can it carry one more?
                foreach (var friend in friends) friend.HoldBreath(5);
            }
        }

        // Out of its shoes, and with a bend: nobody has to run straight.
        Vector2[] WayFrom(Thing slot)
        {
            const int steps = 10;
            return [.. Enumerable.Range(0, steps + 1).Select(i =>
            {
                var part = i / (float)steps;
                return slot.ToLocal(Vector2.Lerp(slot.Place - new Vector2(0, 40), burger.Place, part) + new Vector2(0, 150 * MathF.Sin(MathF.Tau * part)));
            })];
        }
    }
}
