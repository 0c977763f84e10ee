namespace Pipkin.Games.Snacks.Tacos;

/// <summary>A spoonful for each taco. The frog opens his mouth every time, in vain.</summary>
sealed class Feeding(TacosGame game) : Panel<TacosGame>(game)
{
    /// <summary>So that nobody overlooks his mouth.</summary>
    protected internal override View View => View.Near;

    protected override async Task Steps()
    {
        var pan = new Vessel(this, TacosGame.Pan, 570, -285, 570);
        pan.Heap(Mains.MincedMeatCooked, 0.95f).Stand();
        var spoon = new Spoon(this, Vessels.TableSpoon, Spoon.With(Mains.MincedMeatCooked), 750, -385, 110) { From = pan, Sound = Effects.DropSoft };
        ComeLater(pan, spoon);
        Stand(pipkin: -560, guest: 330);
        Game.Guest.Likes = thing => thing == spoon;
        await Fetch(-320, -290, scale: 1.08f);
        await Enter(pan, spoon);
        List<Task> meals = [];
        while (Game.Tacos.Any(static taco => taco.IsHungry))
        {
            await spoon.EmptiedOn(Game.Tacos.Where(static taco => taco.IsHungry), taco =>
            {
                meals.Add(taco.Eat());               // the spoon needn't wait
                return Task.CompletedTask;
            });
            Game.Guest.ShakeHead();
        }
        Game.Guest.Likes = static _ => false;
        Leave(pan, spoon);
        await Dish.MoveTo(0, -285);
        await Task.WhenAll(meals);
        await Next();
    }
}
