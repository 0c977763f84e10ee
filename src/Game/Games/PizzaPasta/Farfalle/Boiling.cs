namespace Pipkin.Games.PizzaPasta.Farfalle;

/// <summary>Into the boiling water with them. Then the child takes the whole pot, and out they rush.</summary>
sealed class Boiling : Panel
{
    readonly Stove Stove;
    readonly Pot Pot;
    readonly Portion Water;
    readonly Item RawPlate;
    readonly Food Pasta;
    readonly Image Heap;

    public Boiling(FarfalleGame game) : base(game)
    {
        Stove = new(this, -420, -225);
        Pot = new(Stove);
        Water = new(this, Ingredient.Water, Pot, 300, -200);
        RawPlate = new(this, Vessels.PlateBlue, 640, -310, 480);
        Pasta = new(RawPlate, Mains.PastaBowHeap, 0, 80, 330);
        Heap = new(Dish, Mains.PastaBowHeap, 0, 96, 470, order: 30) { IsVisible = false };
        Wait(Stove, Water, RawPlate);
    }

    protected override async Task Steps()
    {
        Alongside(Game.Pipkin.SlideTo(x: 80));
        foreach (var butterfly in Dish.Children.OfType<Butterfly>().ToArray()) butterfly.Remove();
        await Enter(Stove, Water);
        await Stove.TurnedOn();
        await Water.GoesIn();
        await RawPlate.Enter();
        await Pasta.DroppedOn(Pot).Saying(Voices.Pasta);
        await Pasta.JumpOnto(Pot.Bottom, 0, 10, scale: 0.8f, height: 200);
        Alongside(RawPlate.Leave());
        await Pot.Cook(5, Pasta);
        await Stove.TurnedOff();
        await Fetch(520, -310, scale: 0.8f);
        await Pot.DroppedOn(Dish).Saying(Voices.OnThePlate);
        Pot.PutOn(this);
        Pasta.IsVisible = false;
        await Pot.TipOnto(Heap, Mains.PastaBow);
        await Leave(Pot, Stove);
        Cheer(Dish);
        await Next();
    }
}
