namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Into the boiling water with them. Then the child takes the whole pot, and out they rush.</summary>
sealed class Boiling(FarfalleGame game) : Panel<FarfalleGame>(game)
{
    protected override async Task Steps()
    {
        var stove = new Stove(this, -420, -225);
        var pot = new Pot(stove);
        var water = new Portion(this, Ingredient.Water, pot, 10, -300);
        var pasta = new Food(this, Mains.PastaBowHeap, 450, -235, 420, order: 4);
        ComeLater(stove, water);
        Stand(pipkin: -70, guest: 800);             // the pot is emptied between them
        foreach (var butterfly in Dish.Children.OfType<Butterfly>().ToArray()) butterfly.Remove();
        Serve(450, -320, scale: 0.8f);
        await Enter(stove, water);
        await Task.WhenAll(Steams(Portion.GoIn(water)), Steams(stove.TurnedOn()));
        await pasta.DroppedOn(pot).Saying(Voices.Pasta);
        await pasta.JumpOnto(pot.Bottom, 0, 10, scale: 0.8f, height: 200);
        Game.Tie.SmellSteam();
        Alongside(BoilAway());
        Alongside(PutAnEndToIt());
        await pot.Cook(pasta);
        await stove.TurnedOff();
        await pot.EmptiedOnto(Dish, Game.Pasta, Mains.PastaBow);
        await Next(Dish);

        async Task Steams(Task step)
        {
            await step;
            Game.Tie.SmellSteam();
        }

        async Task PutAnEndToIt()
        {
            await Until(() => Vector2.Distance(pot.Place, stove.Top.Place) > 250);
            Game.Tie.LetGo();
        }

        // Nothing but pasta is left in it when it is emptied.
        async Task BoilAway()
        {
            await pot.Done();
            await water.Placed.FadeTo(0, 1.2f);
        }
    }
}
