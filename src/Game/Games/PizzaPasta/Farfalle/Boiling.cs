namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Into the boiling water with them. Then the child takes the whole pot, and out they rush.</summary>
sealed class Boiling : Panel<FarfalleGame>
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water;
    readonly Food Pasta;

    public Boiling(FarfalleGame game) : base(game)
    {
        Stove = new(this, -420, -225);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 40, -300);
        Pasta = new(this, Mains.PastaBowHeap, 450, -235, 420, order: 4);
        ComeLater(Stove, Water);
    }

    protected override async Task Steps()
    {
        Stand(pipkin: -70, guest: 800);             // the pot is emptied between them
        foreach (var butterfly in Dish.Children.OfType<Butterfly>().ToArray()) butterfly.Remove();
        Serve(450, -320, scale: 0.8f);
        await Enter(Stove, Water);
        await Stove.HeatsUp(Water);
        await Pasta.DroppedOn(Pot).Saying(Voices.Pasta);
        await Pasta.JumpOnto(Pot.Bottom, 0, 10, scale: 0.8f, height: 200);
        Alongside(BoilAway());
        await Pot.Cook(Pasta);
        await Stove.TurnedOff();
        await Pot.EmptiedOnto(Dish, Game.Pasta, Mains.PastaBow);
        Cheer(Dish);
        await Next();
    }

    /// <summary>Nothing but pasta is left in it when it is emptied.</summary>
    async Task BoilAway()
    {
        await Pot.Done();
        await Water.Placed.FadeTo(0, 1.2f);
    }
}
