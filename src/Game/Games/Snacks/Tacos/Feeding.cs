namespace Pipkin.Games.Snacks.Tacos;

/// <summary>A spoonful for each taco. The toucan opens his beak every time, it shuts on nothing, and he comes nearer, until there is hardly anything but beak.</summary>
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
        Stand(pipkin: 620, guest: -320);
        Game.Guest.Likes = thing => thing == spoon;
        await Fetch(-320, -290, scale: 1.08f);
        var near = 1.5f;
        Game.Guest.GrowTo(near);
        await Enter(pan, spoon);
        List<Task> meals = [];
        while (Game.Tacos.Any(static taco => taco.IsHungry))
        {
            await spoon.EmptiedOn(Game.Tacos.Where(static taco => taco.IsHungry), taco =>
            {
                meals.Add(taco.Eat());               // the spoon needn't wait
                return Task.CompletedTask;
            });
            Play(Effects.Castanet);                  // shut, on nothing
            Game.Guest.ShakeHead();
            Game.Guest.GrowTo(near += 0.42f);
        }
        Game.Guest.Likes = static _ => false;
        Leave(pan, spoon);
        Game.Guest.GrowTo(View.Friend);
        await Dish.MoveTo(-120, -285);
        await Task.WhenAll(meals);
        await Next();
    }
}
