namespace Pipkin.Games.Meals.Turkey;

/// <summary>Onto the fire, and back onto its plate.</summary>
sealed class TurkeyBaking : Panel<TurkeyGame>
{
    readonly Stove Stove;
    readonly RoastingTin Tin;

    Food Chicken => Game.Chicken;

    public TurkeyBaking(TurkeyGame game) : base(game)
    {
        Stove = new(this, -386, -230);
        Tin = new(Stove);
        ComeLater(Stove);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: 130);
        await Stove.Enter();
        await Stove.TurnedOn();
        await Fetch(540, -300, scale: 0.85f);
        await Chicken.DroppedOn(Stove).Saying(Voices.CookIt);
        await Roast();
        await using (Stove.StaysInReach())
            await Chicken.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await Land();
        await Stove.Leave();
        Stand(pipkin: -520);
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Roast()
    {
        Chicken.PutOn(Tin.Bottom);
        Chicken.IsOnTop = true;                      // over the rim of the tin
        Alongside(Chicken.ScaleTo(0.85f, 0.4f));
        await Chicken.JumpTo(new(10, 100), 120, 0.4f);
        Chicken.IsOnTop = false;
        Game.Play(Effects.DropPlate);
        Chicken.Looks = [Mains.ChickenWholeRoasted];
        await Tin.Cook(Chicken);
    }

    async Task Land()
    {
        Chicken.PutOn(Dish);
        Alongside(Chicken.ScaleTo(1, 0.25f));
        await Chicken.MoveTo(0, 170, 0.25f);
        Game.Celebration.Burst(Chicken.Place);
    }
}
