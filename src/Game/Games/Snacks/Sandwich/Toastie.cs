namespace Pipkin.Games.Snacks.Sandwich;

/// <summary>Two golden slices, and between them cheese and whatever somebody has thrown in.</summary>
sealed class Toastie : Thing
{
    const float Wide = 470;

    public Toastie(Thing press, Picture filling) : base(press)
    {
        _ = new Image(this, Mains.LayerToast, 0, 55, Wide);
        _ = new Image(this, filling, 0, 128, filling.WidthIn(250), order: 1) { Scale = new(1.7f, 0.36f) };
        _ = new Image(this, Mains.LayerCheese, 0, 150, Wide, order: 2);
        _ = new Image(this, Mains.LayerToast, 0, 210, Wide, order: 3);
    }
}
