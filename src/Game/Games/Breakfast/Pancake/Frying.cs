namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other.</summary>
sealed class Frying(PancakeGame game) : Panel<PancakeGame>(game)
{
    const int Wanted = 3;

    protected override async Task Steps()
    {
        var stove = new Stove(this, -386, -250);
        var pan = new FryingPan(stove);
        var pancake = new Food(pan.Bottom, Sweets.PancakeRaw, 0, 0, 400, order: 3) { Looks = [Sweets.PancakeHalf], IsVisible = false };
        var butterDish = new Item(this, Pantry.ButterDish, 600, -250, 420);
        var butter = new Food(butterDish, Pantry.ButterPat, 0, 60, 150);
        var bowl = new Vessel(this, Ware.Bowl(Palette.Sky), 150, -275, 340);
        bowl.Fill(Vessels.BowlFillBatter).Stand();
        var ladle = new Spoon(this, Vessels.Ladle, Vessels.LadleBatter, 395, -430, 105) { From = bowl };
        var turner = new Turner(this, 472, -140) { Order = 0 };
        ComeLater(pan, butterDish, bowl, ladle, turner);
        Stand(pipkin: 190);
        await stove.TurnedOn();
        await pan.DropIn();
        await butterDish.Enter();
        await butter.DroppedOn(pan).Saying(Voices.Butter);
        butterDish.Leave();
        await pan.Melt(butter);
        Game.Celebration.Burst(pan.Bottom.Place);
        await Enter(bowl, ladle);
        while (Game.Pancakes.Count < Wanted)
        {
            pancake.Picture = Sweets.PancakeRaw;
            await ladle.EmptiedOn([pan], _ => pancake.Spread(), Voices.PourItIn);
            if (Game.Pancakes.Count == Wanted - 1) Leave(bowl, ladle);
            Alongside(Game.Beggar.Hope(520));
            Alongside(Fetch(682, -310, scale: 0.7f));
            Alongside(turner.Enter());
            await pan.Cook(pancake);
            Alongside(Game.Beggar.Despair());
            await pan.Toss(pancake, Sweets.PancakeBaked);
            Game.Pipkin.Cheer();
            await turner.Lifts(pan, pancake, Dish, 0, Game.Pancakes.Position.Y + Game.Pancakes.Next.Y, Voices.OnThePlate);
            pancake.PutOn(pan.Bottom, 0, 0);
            pancake.IsVisible = false;
            Game.Pancakes.Add();                          // it looks the same, and stays there
            await Dish.Squash(0.05f);
        }
        Leave(stove, turner);
        Stand(pipkin: -480);
        Dish.ScaleTo(1);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
