namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>The plank on which the piglet jumped: now the donut stands on it like a wheel.</summary>
sealed class Balance : Thing
{
    /// <summary>How high the plank is above its middle, and how large what stands there is.</summary>
    public const float Surface = 20, Great = 640;
    const float Wide = 760;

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
        var size = Great / donut.Width;
        donut.ScaleTo(size, 0.7f);
        return donut.JumpTo(new(0, Surface + 0.49f * size * donut.Height), 300, 0.7f, turn: 360);
    }
}
