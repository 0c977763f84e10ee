namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>What somebody has thrown into the press: it comes out flat, between cheese and two golden slices.</summary>
sealed class Toastie : Thing
{
    const float Wide = 470, Room = 250;
    readonly Image filling;

    public Toastie(Thing press, Picture food) : base(press)
    {
        filling = new(this, food, width: food.WidthIn(Room), order: 1);
        filling.Position = new(0, filling.Height / 2);
    }

    public void Toast()
    {
        (filling.Position, filling.Scale) = (new(0, 128), new(1.7f, 0.36f));
        _ = new Image(this, Mains.LayerToast, 0, 55, Wide);
        _ = new Image(this, Mains.LayerCheese, 0, 150, Wide, order: 2);
        _ = new Image(this, Mains.LayerToast, 0, 210, Wide, order: 3);
    }
}
