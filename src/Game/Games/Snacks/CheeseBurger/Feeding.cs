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
        Dish.IsVisible = false;
        Game.Car.Park(burger, pipkin, penguin);
        penguin.Likes = thing => thing == burger;
        for (Character? fed = null; fed != penguin;) await Feed(fed = await Fed().Saying(Voices.TimeToEat).ShownAtOnce());
        Game.Say(Voices.Yummy);
        await using (Allow(Fed().TakesBack(), Feed)) await Next();
        Game.Stored.Set("Level", 1);

        // Pipkin has some, too, but it is the penguin who can't wait.
        Invitation<Character> Fed() => Any(burger.DroppedOn(OneOf([penguin])), burger.DroppedOn(OneOf([pipkin])).TakesBack(),
            pipkin.PressedFor(() => pipkin).TakesBack(), penguin.PressedFor(() => penguin).TakesBack(), burger.PressedFor(() => penguin).TakesBack());

        async Task Feed(Character friend)
        {
            const float seconds = 0.4f;
            burger.StayHere();
            burger.PutOn(Game.Car);
            burger.Order = 9;
            Play(Effects.Whee);
            friend.OpenMouth(seconds + 0.2f);
            burger.ScaleTo(0.45f, seconds, ease: Ease.In);
            await burger.JumpTo(Game.Car.ToLocal(friend.Mouth) - new Vector2(0, 0.3f * burger.High), 60, seconds);
            burger.IsVisible = false;
            Alongside(Game.Car.Splash(friend == pipkin ? penguin : pipkin));
            await (friend == pipkin ? Chew() : Game.Gullet.Swallow());
            Game.Car.Load(burger);
            await burger.DropIn();
        }

        // With cheeks as wide as that.
        async Task Chew()
        {
            var size = pipkin.Scale;
            pipkin.ScaleTo(size * new Vector2(1.35f, 0.92f), 0.2f, ease: Ease.Back);
            for (var bite = 0; bite < 4; bite++)
            {
                Play(Effects.BiteSoft, speed: 0.9f + 0.08f * bite);
                await pipkin.Squash(0.1f, 0.22f);
            }
            Play(Effects.Gulp);
            pipkin.ScaleTo(size, 0.3f, ease: Ease.Back);
            pipkin.Cheer();
        }
    }
}
