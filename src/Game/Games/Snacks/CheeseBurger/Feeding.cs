namespace Pipkin.Games.Snacks.CheeseBurger;

/// <summary>
/// Dinner in the car. The penguin has never chewed in his life: one burger, one gulp, and everybody sees what shape he is. There is one more, and one more, and soon his
/// tummy lifts him higher than the car.
/// </summary>
sealed class Feeding(CheeseBurgerGame game) : Panel<CheeseBurgerGame>(game)
{
    protected override async Task Steps()
    {
        var (penguin, pipkin, burger) = (Game.Guest, Game.Pipkin, Game.Burger);
        (Game.HasCherries, Dish.IsVisible) = (false, false);
        Game.Car.Park(burger, pipkin, penguin);
        penguin.Likes = thing => thing == burger;
        await Any(burger.DroppedOn(penguin), OneOf<Thing>([penguin, pipkin, burger]).Pressed().TakesBack()).Saying(Voices.TimeToEat).ShownAtOnce();
        await Feed();
        Game.Say(Voices.Yummy);
        await using (Allow(Any(burger.DroppedOn(penguin), OneOf<Thing>([penguin, pipkin, burger]).Pressed()).TakesBack(), Feed)) await Next();
        Game.Stored.Set("Level", 1);

        async Task Feed()
        {
            const float seconds = 0.4f;
            burger.StayHere();
            burger.PutOn(Game.Car);
            burger.Order = 9;
            Play(Effects.Whee);
            penguin.OpenMouth(seconds + 0.2f);
            burger.ScaleTo(0.45f, seconds, ease: Ease.In);
            await burger.JumpTo(Game.Car.ToLocal(penguin.Mouth) - new Vector2(0, 0.3f * burger.High), 60, seconds);
            burger.IsVisible = false;
            Alongside(Game.Car.Splash(pipkin));
            await Game.Gullet.Swallow();
            Game.Car.Load(burger);
            await burger.DropIn();
        }
    }
}
