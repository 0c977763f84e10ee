namespace Pipkin.Games.PizzaPasta.CheesePizza;

/// <summary>Four slices for the rabbit, who is round already. With each one her tummy grows.</summary>
sealed class Eating(CheesePizzaGame game) : Panel(game)
{
    protected override async Task Steps()
    {
        var rabbit = Game.Guest;
        Alongside(Game.Pipkin.SlideTo(x: -560));
        Alongside(rabbit.SlideTo(x: 0));
        Serve(0, -280, scale: 1.1f);
        _ = new Item(this, Dish.Picture, 0, -280, 1.1f * Dish.Width) { IsLoose = false };
        var slices = Enumerable.Range(0, 4).Select(number => new Quarter(this, game.Pie, PizzaPie.Wide, number)).ToList();
        Dish.IsVisible = false;
        rabbit.Likes = static thing => thing is Quarter;
        while (slices.Count > 0)
        {
            var slice = await OneOf(slices).DroppedOn(rabbit).Saying(slices.Count == 4 ? Voices.IAmHungry : Voices.MorePlease);
            slices.Remove(slice);
            await rabbit.Eat(slice);
            await rabbit.ScaleTo(new Vector2(rabbit.Scale.X + 0.05f, rabbit.Scale.Y), 0.3f, ease: Ease.Back);
        }
        await Next();
    }
}
