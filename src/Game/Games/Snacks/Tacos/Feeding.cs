namespace Pipkin.Games.Snacks.Tacos;

/// <summary>A spoonful for each taco. The frog opens his mouth every time, in vain.</summary>
sealed class Feeding : Panel
{
    readonly Taco[] Tacos;
    readonly Vessel Pan;
    readonly Spoon Spoon;

    public Feeding(TacosGame game) : base(game)
    {
        Tacos = game.Tacos;
        Pan = new(this, Ware.FryingPan, 500, -290, 600);
        Pan.Holds(Mains.MincedMeatCooked, 0.95f).Stand();
        Spoon = new(this, Vessels.TableSpoon, Spoon.With(Mains.MincedMeatCooked), 750, -385, 110) { From = Pan, Sound = Effects.DropSoft };
        ComeLater(Pan, Spoon);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -620, guest: 420);
        Game.Guest.Likes = thing => thing == Spoon;
        await Fetch(-340, -285, scale: 0.95f);
        await Enter(Pan, Spoon);
        var meals = new List<Task>();                // they chew while the child fills its spoon again
        while (Tacos.Any(taco => taco.IsHungry))
        {
            await Spoon.EmptiedOn(Tacos.Where(taco => taco.IsHungry), taco =>
            {
                meals.Add(Eat(taco));
                return Task.CompletedTask;
            });
            Game.Guest.ShakeHead();
        }
        Game.Guest.Likes = static _ => false;
        await Leave(Pan, Spoon);
        await Dish.MoveTo(0, -285);
        await Task.WhenAll(meals);
        await Next();
    }

    static async Task Eat(Taco taco)
    {
        await taco.Snatch();
        await taco.Chew();
    }
}
