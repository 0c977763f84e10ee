namespace Pipkin.Games.Snacks.Tacos;

/// <summary>A spoonful for each taco. The frog opens his mouth every time, in vain.</summary>
sealed class Feeding : Panel<TacosGame>
{
    readonly Vessel Pan;
    readonly Spoon Spoon;

    public Feeding(TacosGame game) : base(game)
    {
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
        while (Game.Tacos.Any(static taco => taco.IsHungry))
        {
            await Spoon.EmptiedOn(Game.Tacos.Where(static taco => taco.IsHungry), static taco => taco.Eat());
            Game.Guest.ShakeHead();
        }
        Game.Guest.Likes = static _ => false;
        await Leave(Pan, Spoon);
        await Dish.MoveTo(0, -285);
        await Dish.Done();                           // they have chewed up
        await Next();
    }
}
