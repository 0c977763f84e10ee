namespace Pipkin.Games.Desserts.ChocolateDonut;

/// <summary>The plank on which the piglet jumped: now the donut stands on it like a wheel.</summary>
sealed class Balance : Thing
{
    /// <summary>How large what stands there is, and how high its middle is above that of the plank: a star on two of its corners doesn't reach as low as a ring.</summary>
    public const float Great = 640, Middle = 290;
    const float Wide = 760;

    public Balance(Game game) : base(game, 0, -260, order: 1)
    {
        _ = new Item(this, Pictures.Stand, 0, -84, 170);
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
        donut.ScaleTo(Great / donut.Width, 0.7f);
        return donut.JumpTo(new(0, Middle), 300, 0.7f, turn: 360);
    }
}
