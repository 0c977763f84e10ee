namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other. The child tosses each of them onto the plate, past a smaller one.</summary>
sealed class Frying(PancakeGame game) : Panel<PancakeGame>(game)
{
    const int Wanted = 3;

    protected override async Task Steps()
    {
        var stove = new Stove(this, -386, -250);
        var pan = new FryingPan(stove);
        var home = pan.Position;
        var pancake = new Food(pan.Bottom, Sweets.PancakeRaw, 0, 0, 400, order: 3) { Looks = [Sweets.PancakeHalf], IsVisible = false };
        var butterDish = new Item(this, Pantry.ButterDish, 600, -250, 420);
        var butter = new Food(butterDish, Pantry.ButterPat, 0, 60, 150);
        var bowl = new Vessel(this, PancakeGame.Trampoline, 150, -275, 340);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var ladle = new Item(bowl.Inside, Vessels.LadleBatter, 55, 165, 155, Layers.Above) { HasShadow = false, Turn = -28 };
        ComeLater(pan, butterDish, bowl);
        Stand(pipkin: 190);
        await stove.TurnedOn();
        await pan.DropIn();
        await butterDish.Enter();
        await butter.DroppedOn(pan).Saying(Voices.Butter);
        butterDish.Leave();
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await bowl.Enter();
        while (Game.Pancakes.Count < Wanted)
        {
            pancake.Picture = Sweets.PancakeRaw;
            await Any(OneOf<Thing>([ladle, bowl, pan], goodMove: ladle).Pressed(), ladle.PulledOut()).Saying(Voices.PourItIn);
            await Fling(Game.Pancakes.Count + 1);
            if (Game.Pancakes.Count == Wanted - 1) bowl.Leave();
            Alongside(Game.Beggar.Hope(520, Game.Pancakes.Count));
            Alongside(Fetch(682, -310, scale: 0.7f));
            await pan.Cook(pancake);
            // A tap will do, or a swing of the hand.
            await Any(OneOf<Thing>([pan, stove, pancake]).Pressed(), pan.PulledOut(), pancake.DroppedOn(Dish).TakesBack(), pancake.RubbedOn(pan, 40).TakesBack())
                .Saying(Voices.OnThePlate);
            await Toss(Game.Pancakes.Count + 1);
            pancake.PutOn(pan.Bottom, 0, 0);
            pancake.IsVisible = false;
            Game.Pancakes.Add();                          // it looks the same, and stays there
            await Dish.Squash(0.05f);
        }
        stove.Leave();
        Stand(pipkin: -480);
        Dish.ScaleTo(1);
        await Dish.SlideTo(x: 0);
        await Next();

        // The ladle stands in the bowl like a catapult: pulled and let go, or only touched, it flings the batter over to the pan.
        async Task Fling(int turns)
        {
            var batter = new Image(this, Sweets.PancakeRaw, width: 150) { Position = ToLocal(ladle.Place), IsOnTop = true, LetsPressesThrough = true };
            ladle.GoHome(0.1f);
            ladle.Wobble(35);
            bowl.Squash(0.08f);
            Play(Effects.Twang, speed: 1.2f - 0.1f * turns);
            Game.Pipkin.Glance(new(0, 900), 0.4f);
            await batter.JumpTo(ToLocal(pan.Bottom.Place), 250 + 100 * turns, 0.4f + 0.1f * turns, turn: 360 * turns).AndGone();
            Play(Effects.ButterPlop);
            pan.Squash(0.06f);
            Alongside(pancake.Spread());
        }

        // Each flies higher than the one before, and turns over more often.
        async Task Toss(int turns)
        {
            pan.MoveTo(home, 0.3f, ease: Ease.Back);
            Play(Effects.WhooshIn, speed: 1.3f - 0.15f * turns);
            Alongside(Game.Beggar.Despair());
            Game.Pipkin.Glance(new(400, 900), 0.3f * turns);
            pancake.Picture = Sweets.PancakeBaked;
            pancake.PutOn(Dish);
            pancake.IsOnTop = true;
            await pancake.JumpTo(Game.Pancakes.Position + Game.Pancakes.Next, 850 + 200 * turns, 0.45f + 0.15f * turns, turn: -360 * turns);
            (pancake.IsOnTop, pancake.Turn) = (false, 0);
            Play(Effects.DropPlate);
            Game.Pipkin.Cheer();
        }
    }
}
