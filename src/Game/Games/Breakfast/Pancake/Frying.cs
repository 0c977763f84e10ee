namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>
/// Pancakes have to be flat, and so Pipkin has come with a steamroller. Butter for the griddle, and three lumps of batter, rolled out hot one after the
/// other. Each flies onto the plate, past a smaller one.
/// </summary>
sealed class Frying(PancakeGame game) : Panel<PancakeGame>(game)
{
    const int Wanted = 3;
    const float Wide = 580;
    static readonly Vector2 spot = new(120, -372);       // on the griddle

    protected override async Task Steps()
    {
        var griddle = new Item(this, Pictures.Griddle, 0, -393, 1900, order: 0) { HasShadow = false, IsLoose = false };
        var roller = new Steamroller(this, Game.Pipkin);
        var butterDish = new Item(this, Pantry.ButterDish, 560, -190, 400);
        var butter = new Food(butterDish, Pantry.ButterPat, 0, 60, 190) { Looks = [Pantry.ButterMelting1, Pantry.ButterMelted], HasShadow = false };
        var bowl = new Vessel(this, PancakeGame.Trampoline, 20, -165, 280);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var ladle = new Item(bowl.Inside, Vessels.LadleBatter, 45, 140, 130, Layers.Above) { HasShadow = false, Turn = -28 };
        ComeLater(griddle, roller, butterDish, bowl);
        Stand(pipkin: -752);
        Alongside(Game.Beggar.Hope(520));
        await Enter(griddle, roller);
        await roller.Pressed().Saying(Voices.TurnItOn);
        roller.Light();
        await butterDish.Enter();
        await butter.DroppedOn(griddle, roller).Saying(Voices.Butter);
        butterDish.Leave();
        butter.PutOn(this);
        await butter.JumpTo(spot, 60, 0.25f);
        butter.PutOn(griddle);                       // and goes with it
        butter.Order = 1;
        await roller.Flatten(butter);
        await bowl.Enter();
        for (var number = 1; number <= Wanted; number++)
        {
            await Any(OneOf<Thing>([ladle, bowl], goodMove: ladle).Pressed(), griddle.Pressed().TakesBack(), ladle.PulledOut()).Saying(Voices.PourItIn);
            var pancake = await Fling(number);
            if (number == Wanted) bowl.Leave();
            Alongside(Game.Beggar.Hope(520, number - 1));
            Alongside(Fetch(740, -190, scale: 0.6f));
            await roller.Pushed.OrPressed(pancake, griddle).Saying(Voices.RollIt);
            await roller.Flatten(pancake, tone: 1 + 0.2f * number);
            await Toss(pancake, number);
        }
        Leave(roller, griddle);
        Stand(pipkin: -480);
        Dish.ScaleTo(1);
        await Dish.SlideTo(x: 0);
        await Next();

        // The ladle stands in the bowl like a catapult: pulled and let go, or only touched, it flings the batter over to the griddle.
        async Task<Food> Fling(int turns)
        {
            var batter = new Food(this, Sweets.PancakeRaw, 0, 0, Wide, order: 2)
                { Looks = [Sweets.PancakeHalf, Sweets.PancakeBaked], HasShadow = false, Position = ToLocal(ladle.Place), Scale = new(0.85f, 1.1f), IsOnTop = true };
            ladle.GoHome(0.1f);
            ladle.Wobble(35);
            bowl.Squash(0.08f);
            Play(Effects.Twang, speed: 1.2f - 0.1f * turns);
            Game.Pipkin.Glance(new(0, 900), 0.4f);
            await batter.JumpTo(spot, 250 + 100 * turns, 0.4f + 0.1f * turns, turn: 360 * turns);
            (batter.IsOnTop, batter.Turn) = (false, 0);
            Play(Effects.ButterPlop);
            return batter;
        }

        // The whole stack gives him hope again.
        async Task Despair(int number)
        {
            await Game.Beggar.Despair();
            if (number == Wanted) await Game.Beggar.Hope(590);
        }

        // Each flies higher than the one before, and turns over more often.
        async Task Toss(Food pancake, int turns)
        {
            Play(Effects.WhooshIn, speed: 1.3f - 0.15f * turns);
            Alongside(Despair(turns));
            Game.Pipkin.Glance(new(400, 900), 0.3f * turns);
            pancake.PutOn(Dish);
            pancake.IsOnTop = true;
            pancake.ScaleTo(PancakeStack.Wide / Wide, 0.4f);
            await pancake.JumpTo(Game.Pancakes.Position + Game.Pancakes.Next, 850 + 200 * turns, 0.45f + 0.15f * turns, turn: -360 * turns).AndGone();
            Game.Pancakes.Add();                          // it looks the same, and stays there
            Play(Effects.DropPlate);
            Game.Pipkin.Cheer();
            await Dish.Squash(0.05f);
        }
    }
}
