namespace Pipkin.Games.Meals.Turkey;

/// <summary>Onto the fire, and back onto its plate.</summary>
sealed class TurkeyBaking(TurkeyGame game) : Panel<TurkeyGame>(game)
{
    protected override async Task Steps()
    {
        const float size = 0.95f;                    // on the plate and in the tin
        var stove = new Stove(this, 400, -230);
        stove.Top.Order = 1;                         // the tin is wider than the fire: all flames are under it
        var tin = new Cookware(stove, Ware.RoastingTin, Loops.Sizzle, FryingPan.Fat, 0, 90, 700);
        ComeLater(stove);
        var pea = Passing(new Runaway(Game, this));
        var turkey = Game.Chicken;
        Stand(pipkin: -500, guest: -150);
        await stove.Enter();
        await stove.TurnedOn();
        Play(Effects.NoseTrumpet);
        stove.Switch.Punch(0.4f, 0.6f);
        await Fetch(-500, -300, size);
        await turkey.DroppedOn(stove).Saying(Voices.CookIt);
        var landing = turkey.JumpOnto(tin.Bottom, 10, 100, size);
        turkey.IsOnTop = true;                       // over the rim of the tin
        await landing;
        turkey.IsOnTop = false;
        Alongside(pea.Escape(turkey, tin));
        Alongside(pea.PlayBehind((tin, 230, 130), (Dish, 250, 150), (Game.Pipkin, 20, 260), (tin, -200, 130), (Game.Guest, 0, 170)));
        turkey.Looks = [Mains.ChickenWholeRoasted];
        await tin.Cook(turkey);
        tin.IsHot = false;                           // the fox will come past it
        await using (stove.StaysInReach()) await turkey.DroppedOn(Dish).Saying(Voices.OnThePlate);
        await turkey.JumpOnto(Dish, 0, 170, height: 40);
        Game.Celebration.Burst(turkey.Place);
        stove.Leave();
        Stand(pipkin: -520, guest: 520);
        await Dish.SlideTo(x: 0);
        await Next();
    }
}
