namespace Pipkin.Games.Meals.Turkey;

/// <summary>Onto the fire, and back onto its plate.</summary>
sealed class TurkeyBaking(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    protected override async Task Steps()
    {
        var stove = new Stove(this, -386, -230);
        stove.Top.Order = 1;                         // the tin is wider than the fire: all flames are under it
        var tin = new Cookware(stove, Ware.RoastingTin, Loops.Sizzle, FryingPan.Fat, 0, 90, 700);
        ComeLater(stove);
        var turkey = Game.Chicken;
        Stand(pipkin: 130);
        await stove.Enter();
        await stove.TurnedOn();
        await Fetch(540, -300, scale: 0.85f);
        await turkey.DroppedOn(stove).Saying(Voices.CookIt);
        var landing = turkey.JumpOnto(tin.Bottom, 10, 100, 0.85f);
        turkey.IsOnTop = true;                       // over the rim of the tin
        await landing;
        turkey.IsOnTop = false;
        turkey.Looks = [Mains.ChickenWholeRoasted];
        await tin.Cook(turkey);
        await using (stove.StaysInReach()) await turkey.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await turkey.JumpOnto(Dish, 0, 170, height: 40);
        Game.Celebration.Burst(turkey.Place);
        await stove.Leave();
        Stand(pipkin: -520);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
