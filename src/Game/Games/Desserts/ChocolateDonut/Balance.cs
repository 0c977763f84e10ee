namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>The plank on which the piglet jumped: now the donut stands on it like a wheel.</summary>
sealed class Balance : Thing
{
    const float Surface = 20, Wide = 760;

    public Balance(Game game) : base(game, 0, -260, order: 1)
    {
        _ = new Item(this, Pictures.PinEnd, 0, -88, 140);
        Plank = new(this, Pictures.Plank, width: Wide, order: 2);
    }

    public Image Plank { get; }
    public Image? Donut { get; private set; }

    /// <summary>Up it jumps, and there it stands.</summary>
    public Task Catch(Image donut)
    {
        Donut = donut;
        donut.PutOn(Plank);
        donut.Order = 3;
        donut.ScaleTo(0.82f, 0.7f);
        return donut.JumpTo(new(0, Surface + 0.41f * donut.Height), 300, 0.7f, turn: 360);
    }
}
