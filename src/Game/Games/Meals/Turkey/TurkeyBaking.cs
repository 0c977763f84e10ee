namespace Pipkin.Games.Meals.Turkey;

/// <summary>Onto the fire, and back onto its plate.</summary>
sealed class TurkeyBaking : Panel<TurkeyGame>
{
    readonly Stove Stove;
    readonly Cookware Tin;

    public TurkeyBaking(TurkeyGame game) : base(game)
    {
        Stove = new(this, -386, -230);
        Stove.Top.Order = 1;                         // the tin is wider than the fire: all flames are under it
        Tin = new(Stove, Ware.RoastingTin, Loops.Sizzle, FryingPan.Fat, 0, 90, 700);
        ComeLater(Stove);
    }

    protected override async Task Steps()
    {
        var turkey = Game.Chicken;
        Stand(pipkin: 130);
        await Stove.Enter();
        await Stove.TurnedOn();
        await Fetch(540, -300, scale: 0.85f);
        await turkey.DroppedOn(Stove).Saying(Voices.CookIt);
        var landing = turkey.JumpOnto(Tin.Bottom, 10, 100, 0.85f);
        turkey.IsOnTop = true;                       // over the rim of the tin
        await landing;
        turkey.IsOnTop = false;
        turkey.Looks = [Mains.ChickenWholeRoasted];
        await Tin.Cook(turkey);
        await using (Stove.StaysInReach()) await turkey.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await turkey.JumpOnto(Dish, 0, 170, height: 40);
        Game.Celebration.Burst(turkey.Place);
        await Stove.Leave();
        Stand(pipkin: -520);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
