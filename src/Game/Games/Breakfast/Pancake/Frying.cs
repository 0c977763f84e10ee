namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other.</summary>
sealed class Frying : Panel<PancakeGame>
{
    const int Wanted = 3;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item ButterDish;
    readonly Turner Turner;
    readonly Spoon Ladle;
    readonly Food Butter, Pancake;
    readonly Vessel Bowl;

    public Frying(PancakeGame game) : base(game)
    {
        Stove = new(this, -386, -250);
        Pan = new(Stove);
        Pancake = new(Pan.Bottom, Sweets.PancakeRaw, 0, 0, 400, order: 3) { Looks = [Sweets.PancakeHalf], IsVisible = false };
        ButterDish = new(this, Pantry.ButterDish, 600, -250, 420);
        Butter = new(ButterDish, Pantry.ButterPat, 0, 60, 150);
        Bowl = new(this, Ware.BowlTeal, 150, -275, 340);
        Bowl.Holds(Vessels.BowlFillBatter).Stand();
        Ladle = new(this, Vessels.Ladle, Vessels.LadleBatter, 340, -385, 115) { From = Bowl };
        Turner = new(this, 400, -95) { Order = 0 };
        ComeLater(Pan, ButterDish, Bowl, Ladle, Turner);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 190);
        await Stove.TurnedOn();
        await Pan.DropIn();
        await ButterDish.Enter();
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        Alongside(ButterDish.Leave());
        await Pan.Melt(Butter);
        Game.Celebration.Burst(Pan.Bottom.Place);
        await Enter(Bowl, Ladle);
        while (Game.Pancakes.Count < Wanted)
        {
            Pancake.Picture = Sweets.PancakeRaw;
            await Ladle.EmptiedOn([Pan], _ => Pancake.Spread(), Voices.PourItIn);
            Alongside(Fetch(682, -310, scale: 0.7f));
            Alongside(Turner.Enter());
            await Pan.Cook(Pancake);
            await Pan.Toss(Pancake, Sweets.PancakeBaked);
            Game.Pipkin.Cheer();
            await Turner.Lifts(Pan, Pancake, Dish, 0, Game.Pancakes.Position.Y + Game.Pancakes.Next.Y, Voices.OnThePlate);
            Pancake.PutOn(Pan.Bottom, 0, 0);
            Pancake.IsVisible = false;
            Game.Pancakes.Add();                          // it looks the same, and stays there
            await Dish.Squash(0.05f);
        }
        Alongside(Leave(Stove, Bowl, Ladle, Turner));
        Stand(pipkin: -480);
        Alongside(Dish.ScaleTo(1));
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
