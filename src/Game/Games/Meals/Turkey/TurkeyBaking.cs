namespace Pipkin.Games.Meals.Turkey;

/// <summary>Eight seconds on the fire, and back onto its plate.</summary>
sealed class TurkeyBaking : Panel
{
    readonly Food Chicken;
    readonly Stove Stove;
    readonly FryingPan Pan;

    public TurkeyBaking(TurkeyGame game) : base(game)
    {
        Chicken = game.Chicken;
        Stove = new(this, -386, -230);
        Pan = new(Stove);
        Wait(Stove);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 130));
        await Stove.Enter();
        await Stove.TurnedOn();
        await Fetch(540, -300, scale: 0.85f);
        await Chicken.DroppedOn(Stove).Saying(Voices.CookIt);
        await Roast(seconds: 8);
        using (Stove.StaysInReach())
            await Chicken.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await Land();
        await Stove.Leave();
        Alongside(Game.Pipkin.SlideTo(x: -520));
        await Dish.SlideTo(x: 0);
        await Next();
    }

    async Task Roast(float seconds)
    {
        Chicken.PutOn(Pan.Bottom);
        Alongside(Chicken.ScaleTo(0.7f, 0.25f));
        await Chicken.MoveTo(10, 85, 0.25f);
        Game.Play(Effects.DropPlate);
        Chicken.Looks = [Mains.ChickenWholeRoasted];
        await Pan.Cook(seconds, Chicken);
    }

    async Task Land()
    {
        Chicken.PutOn(Dish);
        Alongside(Chicken.ScaleTo(1, 0.25f));
        await Chicken.MoveTo(0, 165, 0.25f);
        Game.Celebration.Burst(Chicken.Place);
    }
}
