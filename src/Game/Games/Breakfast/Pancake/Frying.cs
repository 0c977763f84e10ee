namespace Pipkin.Games.Breakfast.Pancake;

/// <summary>Butter melts, and three pancakes are fried one after the other.</summary>
sealed class Frying : Panel
{
    const int Wanted = 3;
    readonly PancakeStack Pancakes;
    readonly Stove Stove;
    readonly FryingPan Pan;
    readonly Item ButterDish, Turner;
    readonly Spoon Ladle;
    readonly Food Butter, Pancake;
    readonly Vessel Bowl;

    public Frying(PancakeGame game) : base(game)
    {
        Pancakes = game.Pancakes;
        Stove = new(this, -386, -250);
        Pan = new(Stove);
        Pancake = new(Pan.Bottom, Sweets.PancakeRaw, 0, 0, 400, order: 3) { Looks = [Sweets.PancakeHalf], IsVisible = false };
        ButterDish = new(this, Pantry.ButterDish, 600, -250, 420);
        Butter = new(ButterDish, Pantry.ButterPat, 0, 60, 150);
        Bowl = new(this, Ware.BowlTeal, 150, -275, 340);
        Bowl.Holds(Vessels.BowlFillBatter).Stand();
        Ladle = new(this, Vessels.Ladle, Vessels.LadleBatter, 372, -283, 120);
        Turner = new(this, Vessels.Turner, 850, -60, 130, order: 4);
        Wait(Pan, ButterDish, Bowl, Ladle, Turner);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        await Stove.TurnedOn();
        await Pan.DropIn();
        await ButterDish.Enter();
        await Butter.DroppedOn(Pan).Saying(Voices.Butter);
        Alongside(ButterDish.Leave());
        await Pan.Melt(Butter, seconds: 5);
        Game.Celebration.Burst(Pan.Bottom.Place);
        await Enter(Bowl, Ladle);
        while (Pancakes.Count < Wanted)
        {
            await Ladle.FilledFrom(Bowl, Voices.Batter);
            await Ladle.EmptiedOn([Pan], _ => Spread(), Voices.PourItIn);
            await Fry();
            await Fetch(682, -310, scale: 0.7f);
            await Turner.Enter();
            var taken = await Any(Turner.DroppedOn(Pan).Saying(Voices.OnThePlate), Pancake.DroppedOn(Dish));
            if (taken == Turner) await Lift();
            else await Pancake.MoveToPlace(Dish.ToScene(Pancakes.Next), 0.2f);
            Lay();
            await Turner.GoHome();
        }
        Alongside(Leave(Stove, Bowl, Ladle, Turner));
        Alongside(Game.Pipkin.SlideTo(x: -480));
        Alongside(Dish.ScaleTo(1));
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Spread()
    {
        (Pancake.Picture, Pancake.Scale, Pancake.IsVisible) = (Sweets.PancakeRaw, new(0.1f), true);
        await Pancake.ScaleTo(1, 1);
    }

    async Task Fry()
    {
        await Pan.Cook(3, Pancake);
        await Pan.Toss(Pancake, Sweets.PancakeBaked);
        Game.Pipkin.Cheer();
        await After(1);
    }

    async Task Lift()
    {
        var blade = new Vector2(0, -0.29f * Turner.Height);
        await Turner.Reach(Pancake.Place, blade, turn: -50);
        Game.Play(Effects.WhooshIn);
        Pancake.PutOn(Turner);
        await Turner.Reach(Pan.Bottom.ToScene(0, 280), blade, turn: -50);
        await Turner.Reach(Dish.ToScene(Pancakes.Next + new Vector2(0, 90)), blade, turn: -50, seconds: 0.5f);
        Alongside(Turner.TurnTo(0));
    }

    void Lay()
    {
        Pancake.PutOn(Pan.Bottom, 0, 0);
        (Pancake.IsVisible, Pancake.Turn) = (false, 0);
        Pancakes.Add();
        Game.Play(Effects.DropPlate);
        Alongside(Dish.Squash(0.05f));
    }
}
