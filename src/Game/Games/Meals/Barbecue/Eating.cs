namespace Pipkin.Games.Meals.Barbecue;

/// <summary>Nothing is too hot for the dragon. Is it? All that is green is in him before anybody can say salad, and at each touch he spits fire.</summary>
sealed class Eating(BarbecueGame game) : Panel<BarbecueGame>(game)
{
    protected internal override View View => View.Near;
    protected internal override void TidyUp() => Game.Glass.IsVisible = false;

    protected override async Task Steps()
    {
        var dragon = Game.Guest;
        const float size = 2.1f;                     // he is what there is to see
        Serve(-430, -300, scale: 0.9f);
        Game.Glass.PutOn(this, 330, -330);            // before him, and clear of the way on
        Stand(pipkin: -600);
        dragon.MoveTo(330, dragon.HeightAt(View, size), scale: size);
        dragon.Likes = static thing => thing is Breast;
        var bite = await OneOf(Game.Breasts).DroppedOn(dragon).Saying(Voices.TimeToEat);
        dragon.Likes = static _ => false;
        var (meal, heat) = (dragon.Eat(bite), new Heat(dragon));
        Alongside(Game.Pipkin.Eat(Game.Breasts.First(other => other != bite)));       // and he stays as he is
        await After(0.2f);                           // it is in him with the first bite
        using var touched = Allow(dragon.Pressed().TakesBack(), () => SpitFire(heat));
        Alongside(heat.Climb());
        var (drinking, isOver) = (Task.CompletedTask, false);
        Alongside(Quench());
        await Next();
        isOver = true;                               // if he hasn't touched it yet, he has it with him
        await Hasten(drinking);
        heat.Remove();

        async Task Quench()
        {
            await meal;
            Alongside(InARow(Dish.Children.OfType<Image>().Where(static part => part is not Breast && part.IsVisible).ToArray(), 0.07f, green => dragon.Swallow(green, 200, 0.4f)));
            Alongside(heat.Sink());
            if (!isOver) await (drinking = dragon.Drink(Game.Glass, Game.Straws[0]));         // through all of them at once
        }
    }

    async Task SpitFire(Heat heat)
    {
        Game.Pipkin.Duck();
        Alongside(heat.Puff());
        await Game.SpitFire(new(-480, 330), 2.2f);
    }
}
