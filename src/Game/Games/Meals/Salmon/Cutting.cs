namespace Pipkin.Games.Meals.Salmon;

/// <summary>The waiter is a conjurer. Two fish and a crab lie in his box one after the other, are sawn through, and enjoy it. He bows each time.</summary>
sealed class Cutting(SalmonGame game) : Panel<SalmonGame>(game)
{
    protected override async Task Steps()
    {
        var bow = Task.CompletedTask;
        Alongside(Fetch(0, -400, scale: 0.56f));
        foreach (var pack in new[] { Game.Fish, Game.OtherFish, Game.Crab })
        {
            var isFish = pack != Game.Crab;
            var box = isFish ? new SawingBox(this, Pictures.FishHead.Recoloured(Palette.Coral, pack.Hue), Pictures.FishTail.Recoloured(Palette.Coral, pack.Hue),
                pack.Sliced, parts: 5)
                : new SawingBox(this, Pictures.CrabClaw, Pictures.CrabClaw, pack.Sliced, parts: 2);
            ComeLater(box);
            Game.Speaker.Say(pack.Called);
            await box.SlideIn();
            var sawn = Task.CompletedTask;
            // The first is sawn from its tail on. Of the second each box goes aboard the boat as soon as it is touched, and a finger may run along them.
            var isSwept = pack == Game.OtherFish;
            box.IsLoose = !isSwept;
            for (var joints = box.Parts.Skip(1).Reverse().ToList(); joints.Count > 0;)
            {
                var touch = isSwept ? Any(OneOf(joints).Played(), OneOf(joints).MeantBy(box)) : box.Pressed();
                var cut = await touch.Saying(Voices.CutIt).Quietly(pack != Game.Fish).ShownAtOnce(isFish);
                if (!joints.Remove(cut)) joints.RemoveAt(0);
                sawn = Saw(sawn, box, isSwept ? cut : null);
            }
            box.IsLoose = true;
            await sawn;
            await box.DroppedOn(Dish).Saying(Voices.OnThePlate).Quietly(pack != Game.Fish);
            Alongside(box.Open());
            Game.Lay(pack);
            pack.IsVisible = true;
            pack.FanOut();
            Cheer(Dish);
            bow = Admire(bow, isLast: pack == Game.Crab);
        }
        Dish.MoveTo(0, -290, scale: 1);
        await Next();
        await bow;
    }

    static async Task Saw(Task before, SawingBox box, Thing? off)
    {
        await before;
        await box.Saw(off);
    }

    /// <summary>Tock, says his beak on the counter; tock; and the third time it sticks in the wood.</summary>
    async Task Admire(Task before, bool isLast)
    {
        await before;
        await Game.Bow(isLast ? Tug : null);
    }

    /// <summary>Twang! He pulls, plop, and feels whether it is still straight.</summary>
    async Task Tug()
    {
        var waiter = Game.Guest;
        Play(Effects.Twang);
        await waiter.Wobble(7, 0.35f);
        Play(Effects.Squeak);
        await waiter.Grow(0.15f, 0.3f);
        Play(Effects.Pop);
        Alongside(Feel());

        async Task Feel()
        {
            await waiter.Left.Raise(-20, -45, 0.3f);
            await After(0.4f);
            await waiter.Left.DrawBack();
        }
    }
}
